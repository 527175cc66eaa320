import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { inLanguage } from "../core/knowledge";
import { Refusal } from "../core/refusal";
import { type Language, say } from "../core/texts";
import { callModel } from "./model";
import type { Find, Source } from "./retrieval";
import type { Found } from "./search";

const roles = ["system", "user", "assistant"] as const;
interface Message {
  role: (typeof roles)[number];
  content: string;
}

/** Answers questions, in the form of OpenAI's interface: through a language model where one is set, else from what was found. */
export function completion(api: FastifyInstance, { settings, clock }: Core, find: Find) {
  const { assistantUrl, assistantModel } = settings;

  api.get("/v1/models", async () => {
    if (assistantUrl) return callModel(settings, "/models");
    return { object: "list", data: [{ id: "auto", object: "model", created: 0, owned_by: "selvara" }] };
  });

  api.post<{ Body: unknown }>("/v1/chat/completions", async ({ user, input, language, body }) => {
    const messages = readMessages(body);
    const question = messages.findLast(({ role }) => role === "user")?.content ?? "";
    const found = find(user, question);
    if (assistantUrl)
      return callModel(settings, "/chat/completions", {
        model: assistantModel,
        messages: [...messages.slice(0, -1), ...quote(found, language), ...messages.slice(-1)],
        temperature: input.number("temperature"),
        max_tokens: input.number("max_tokens"),
      });
    const message: Message = { role: "assistant", content: answer(found, language) };
    return {
      id: `answer-${clock.now()}`,
      object: "chat.completion",
      created: Math.floor(clock.now() / 1000),
      model: "auto",
      choices: [{ index: 0, message, finish_reason: "stop" }],
    };
  });
}

function readMessages(body: unknown): Message[] {
  const { messages } = (body ?? {}) as { messages?: unknown };
  const isMessage = (item: Partial<Message> | null): item is Message =>
    typeof item?.content === "string" && roles.includes(item.role as Message["role"]);
  if (Array.isArray(messages) && messages.length > 0 && messages.every(isMessage))
    return messages.map(({ role, content }) => ({ role, content }));
  throw new Refusal(400, "The field {field} is missing or wrong", { values: { field: "messages" } });
}

function answer([best]: Found<Source>[], language: Language): string {
  if (best) return tell(best, language);
  return say(
    language,
    "I found nothing about this in the community's books, news and offers. Ask in other words, or about something else: what is Ekadashi?",
  );
}

const tell = ({ passage: { title, text } }: Found<Source>, language: Language): string =>
  `**${inLanguage(title, language)}**\n\n${inLanguage(text, language)}`;

/** Lets the model answer from the community's own texts. */
function quote(found: Found<Source>[], language: Language): Message[] {
  if (found.length === 0) return [];
  const passages = found.map((source) => tell(source, language));
  return [{ role: "system", content: `Found in the community's own texts:\n\n${passages.join("\n\n")}` }];
}
