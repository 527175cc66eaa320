/*
 * Answers learners' questions from the course lessons and the library's verses. Each turn settles
 * what to search for, gathers matching passages, and reads the learner's weak topics from the exam
 * results. With a model configured, passages and topics become a system message in front of the
 * conversation; without one, the best passage is quoted and followed by an exam question. Both
 * ways return the same response shape. The lessons are also added to the shared knowledge, where
 * they can be searched and opened like other sources.
 */
import type { FastifyInstance } from "fastify";
import { callModel } from "../assistant/model";
import { describeSource, type Source } from "../assistant/retrieval";
import { findKeywords, search } from "../assistant/search";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { inLanguage, type Passage } from "../core/knowledge";
import { Refusal } from "../core/refusal";
import { type Language, say } from "../core/texts";
import { modules } from "./courses";
import type { Memory } from "./memory";

/**
 * One turn of a chat as the completions endpoint takes it. The system role is used only for the
 * instructions built here; history from the client is read with the other two.
 */
interface Message {
  role: "user" | "assistant" | "system";
  content: string;
}

/** In ms. The app's timeout is 15 seconds. */
const timeout = 13_000;
const languageNames: Record<Language, string> = { en: "English", ru: "Russian", hi: "Hindi" };

/** Explains the courses: through a language model if one is configured, else with the text of the lessons. */
export function tutor(api: FastifyInstance, core: Core, memory: Memory) {
  const { settings, knowledge } = core;
  // Registered under "library", the same group that a turn lists below, so lessons and verses come
  // back together.
  knowledge.add("library", () => lessons);

  api.get("/education/tutor/status", async () => ({ enabled: settings.isTutorOn }));

  api.get("/education/tutor/weak-topics", async ({ user, language }) => ({
    items: memory.listWeakTopics(user.ID, language),
  }));

  // Removes the user's stored exam results. Weak topics are then empty, and the tutor's follow-up
  // questions start again from the first one of a module.
  api.delete("/education/tutor/memory", async ({ user }) => {
    memory.forget(user.ID);
    return { ok: true };
  });

  api.post("/education/tutor/turn", async ({ user, input, language }) => {
    // Checked before the input is read, so a tutor that is switched off refuses every turn in the
    // same way.
    if (!settings.isTutorOn) throw new Refusal(403, "The tutor is having a rest. Please come back later.");
    const message = input.requiredText("message").trim();
    const history = readHistory(input);
    // "And why?" refers to the previous question.
    const before = history.findLast(
      ({ role, content }) => role === "user" && findKeywords(content).length > 0,
    );
    // Used for the search only. A message with keywords stands for itself; otherwise the latest
    // user message with keywords is taken, and if there is none, the message as it is. The model
    // still gets the learner's own words.
    const question = findKeywords(message).length > 0 ? message : (before?.content ?? message);
    // The list is asked for on behalf of this user, and narrowed to lessons and verses below.
    const texts = knowledge.list(user, ["library"]);
    // Lessons come first: among equal matches they explain more than a verse.
    const matter = ["lesson", "verse"].flatMap((wanted) => texts.filter(({ kind }) => kind === wanted));
    const sources = search(question, matter, 3).map(({ passage }) => passage);
    // Sorted weakest first, an order that the answer without a model depends on when it suggests a
    // topic.
    const weakTopics = memory.listWeakTopics(user.ID, language);
    const topics = weakTopics.map(({ topicLabel }) => topicLabel);
    // The system message comes first, then the history, then the new message, so that the model
    // sees the conversation in order.
    const reply = settings.assistantUrl
      ? await askModel([
          ...instruct(sources, topics, language),
          ...history,
          { role: "user", content: message },
        ])
      : answer(user.ID, sources, topics, language);
    // Sources are returned in both modes, so the reader can open the passages behind a reply. The
    // model field says "lessons" when no language model took part.
    return {
      reply,
      assistant_context: { sources: sources.map((source) => describeSource(source, language)) },
      weak_topics: weakTopics,
      model: settings.assistantUrl ? settings.assistantModel : "lessons",
    };
  });

  // Sends the turns to the configured model and returns the text of its first choice. A reply with
  // no text counts as a failure.
  async function askModel(messages: Message[]): Promise<string> {
    const { assistantModel: model } = settings;
    // Turns are joined here, at the last step, so the callers needn't care whether roles
    // alternate.
    const body = { model, messages: joinTurns(messages) };
    const answer = (await callModel(settings, "/chat/completions", body, timeout)) as {
      choices?: { message?: { content?: string } }[];
    };
    // The cast above checks nothing at run time, hence the optional steps. Missing choices, a
    // missing message and empty content all end in the 502 below.
    const reply = answer.choices?.[0]?.message?.content;
    if (reply) return reply;
    throw new Refusal(502, "The assistant can't answer now. Please try again later.");
  }

  // The reply without a model. It takes only the first source and the first topic: the best match
  // and the weakest module.
  function answer(user: number, [best]: Source[], [weakest]: string[], language: Language): string {
    if (!best) {
      // Suggests the weakest topic, or the first module's title for a learner without weak topics,
      // so that the reply always leads somewhere.
      const topic = weakest ?? modules[0]?.title[language] ?? "";
      return say(
        language,
        "I found nothing about this in the courses. Ask me about “{topic}”, or about a word from a lesson.",
        { topic },
      );
    }
    const text = `${inLanguage(best.title, language)}\n\n${inLanguage(best.text, language)}`;
    // The best match may be a verse, which belongs to no module. Nothing is found then, and the
    // reply ends after the quoted text.
    const module = modules.find(({ id }) => idOfLesson(id) === best.id);
    // Prefers the first question of the module not yet answered correctly, counting those never
    // answered; if all are right, the first question is asked again.
    const question = module && memory.chooseQuestion(user, module)?.text[language];
    return question ? `${text}\n\n${say(language, "And what do you say? {question}", { question })}` : text;
  }
}

/**
 * Used both to build the lessons and to find the module behind a match, so the two can't drift
 * apart: module 11 becomes "lesson-11". It has to stay above the list of lessons, which calls it
 * as soon as the file is loaded.
 */
const idOfLesson = (module: number) => `lesson-${module}`;

/** The assistant searches the lessons too. */
const lessons = modules.map(
  ({ id, course, title, lesson }): Passage => ({
    id: idOfLesson(id),
    kind: "lesson",
    title,
    text: lesson,
    url: `/education/courses/${course}`,
  }),
);

/**
 * Reads the earlier turns that the client sends along; the server doesn't store the conversation
 * here. "system" isn't among the roles offered, which keeps the instructions in the server's
 * hands.
 */
const readHistory = (input: Input): Message[] =>
  input.list("history", 12).map((message) => ({
    role: message.choice("role", ["user", "assistant"]),
    content: message.text("content", 50_000),
  }));

/**
 * Builds the single system message: the tutor's rules, then the weak topics, then the passages
 * found, each in the learner's language.
 */
function instruct(sources: Source[], weakTopics: string[], language: Language): Message[] {
  const matter = sources.map(
    ({ title, text }) => `${inLanguage(title, language)}\n${inLanguage(text, language)}`,
  );
  // An empty list leaves false in its place, which is filtered out below. With no topics and no
  // passages only the rules remain, and they tell the model to say when the matter doesn't cover
  // the question.
  const parts = [
    `You are a patient tutor. Answer in ${languageNames[language]}, in plain text and a few sentences, from the course matter below. If it says nothing about the question, say so. Never give away the answer to an exam question: lead the learner to it.`,
    weakTopics.length > 0 && `The learner still finds these topics hard: ${weakTopics.join(", ")}.`,
    matter.length > 0 && `Course matter:\n\n${matter.join("\n\n")}`,
  ];
  return [{ role: "system", content: parts.filter(Boolean).join("\n\n") }];
}

/** Language models expect alternating turns. After a failed answer, the learner has two messages in a row. */
function joinTurns(messages: Message[]): Message[] {
  // Filled with new objects, so that adding text to a turn doesn't alter the messages passed in.
  const turns: Message[] = [];
  for (const { role, content } of messages) {
    // Undefined for the first message, which therefore opens a turn.
    const last = turns.at(-1);
    if (last?.role === role) last.content += `\n\n${content}`;
    else turns.push({ role, content });
  }
  // For example, system, user "Are you there?" and user "What is japa?" come out as two turns: the
  // system message unchanged, and one user turn with both texts parted by a blank line.
  return turns;
}
