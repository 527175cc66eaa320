import { type RunningServer, startServer } from "../index";
import { books } from "../library/books";
import { openLanguageModel } from "../testing/languageModel";
import { signIn } from "../testing/visitor";
import { modules } from "./courses";

/**
 * Assigned in beforeAll, so it may be read inside tests and hooks but not while the file is being
 * loaded.
 */
let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

/**
 * The first module of the whole list serves as the exam under test. The expected total of 4 and
 * the topic "What never dies" below both belong to it, so putting another course first would break
 * those expectations.
 */
const [lesson] = modules;
const exam = `/education/modules/${lesson?.id}`;

/**
 * The part of an exam question that the server sends to the learner and that these tests read. It
 * carries no hint as to which option is right, so the helper below has to look that up in the
 * course data.
 */
interface ExamQuestion {
  ID: number;
  options: { ID: number; text: string }[];
}

/** Answers the given number of questions correctly, in English, and the others wrongly. */
function answer(questions: ExamQuestion[], rightOnes: number) {
  // Relies on the exam listing its questions in the same order as the module, since the two are
  // paired by index.
  const chosen = questions.map(({ ID, options }, index) => {
    // The first option in the course data is the right one. It is compared by its English text, so
    // the questions must have been fetched in English.
    const right = lesson?.questions[index]?.options[0].en;
    // The double comparison picks either kind of answer. With rightOnes = 1, index 0 looks for an
    // option whose text equals the right one; index 1 makes the right side false, so the first
    // option with a different text is taken.
    return [ID, options.find(({ text }) => (text === right) === index < rightOnes)?.ID];
  });
  // Gives an object keyed by question ID with the chosen option ID as value, the shape that the
  // submit route reads.
  return { answers: Object.fromEntries(chosen) };
}

test("courses come in the reader's language, and can be filtered by organisation", async () => {
  const vera = signIn(server, "vera");
  // The language is chosen by the request header, so this call uses the general form that accepts
  // headers.
  const { body } = await vera.call("GET", "/education/courses", undefined, { "accept-language": "ru" });
  expect(body[0]).toMatchObject({ ID: 1, title: "Гита в трёх беседах", organization: "ISKCON" });
  const { body: some } = await vera.get("/education/courses?organization=Brahma-Madhva-Gaudiya");
  expect(some.map(({ ID }: { ID: number }) => ID)).toEqual([2, 4]);
  const { body: course } = await vera.get("/education/courses/1");
  expect(course).toMatchObject({
    scripture_book: { code: "bg" },
    modules: [{ ID: 11 }, { ID: 12 }, { ID: 13 }],
  });
  // A course that isn't tied to a scripture leaves the field out altogether, unlike course 1
  // above.
  expect((await vera.get("/education/courses/3")).body.scripture_book).toBeUndefined();
  expect((await vera.get("/education/courses/99")).status).toBe(404);
});

// Sources are plain strings in the course data, so the type checker can't catch a mistyped one.
// This compares them with the verses that the library really holds.
test("every source that a question names exists in the library", () => {
  const verses = modules.flatMap(({ questions }) => questions.flatMap(({ verse }) => verse ?? []));
  // Builds references in the form "code chapter.verse", with "canto." before the chapter for books
  // that have cantos. Questions must spell their sources in exactly this way.
  const known = books.flatMap(({ code, chapters }) =>
    chapters.flatMap(({ canto, chapter, verses }) =>
      verses.map(({ verse }) => `${code} ${canto ? `${canto}.` : ""}${chapter}.${verse}`),
    ),
  );
  // Comparing the unknown ones with an empty list makes a failure print the wrong references
  // themselves.
  expect(verses.filter((verse) => !known.includes(verse))).toEqual([]);
});

// The steps build on each other: every submission replaces the stored results of the one before,
// so their order matters.
test("the server scores an exam, and wrong answers stay a weak topic until they are right", async () => {
  const grace = signIn(server, "grace");
  const weakTopics = async () => (await grace.get("/education/tutor/weak-topics")).body.items;
  const { body: questions } = await grace.get(`${exam}/exams`);
  // The exact key list makes sure that nothing else, such as a mark on the right option, reaches
  // the learner.
  expect(Object.keys(questions[0].options[0])).toEqual(["ID", "text"]);

  const failed = await grace.post(`${exam}/submit`, answer(questions, 1));
  expect(failed.body).toEqual({ passed: false, score: 1, total_points: 4 });
  // One right answer of four gives a mastery of 1/4 = 0.25.
  expect(await weakTopics()).toEqual([{ topicLabel: "What never dies", mastery: 0.25 }]);
  await grace.call("DELETE", "/education/tutor/memory?scope=all");
  expect(await weakTopics()).toEqual([]);

  // Three of four is 0.75, which is above the pass mark of 0.6. The topic stays weak all the same,
  // because it leaves the list only at a mastery of 1.
  const passed = await grace.post(`${exam}/submit`, answer(questions, 3));
  expect(passed.body).toEqual({ passed: true, score: 3, total_points: 4 });
  expect(await weakTopics()).toHaveLength(1);
  await grace.post(`${exam}/submit`, answer(questions, 4));
  expect(await weakTopics()).toEqual([]);
  // An option ID that isn't a number must be refused as bad input, rather than counted as a wrong
  // answer.
  const nonsense = { answers: { [questions[0].ID]: "__proto__" } };
  expect((await grace.post(`${exam}/submit`, nonsense)).status).toBe(400);
});

test("the tutor explains a lesson, asks a question back, and names sources that can be opened", async () => {
  const vera = signIn(server, "vera");
  const ask = async (message: string, history: object[] = []) =>
    (await vera.post("/education/tutor/turn", { message, history })).body;
  const question = "Why is buckwheat allowed on Ekadashi?";
  const { reply, assistant_context, weak_topics } = await ask(question);
  // The s flag lets the dots run across line breaks. The pattern checks the three parts of a reply
  // without a model: lesson title, lesson text, and a question from the same module.
  expect(reply).toMatch(/^The eleventh day\n\nEkadashi is.*\n\nAnd what do you say\? .*\?$/s);
  expect(weak_topics).toEqual([]);
  // The ID that the tutor hands out has to work in the source route as well, so that the reader
  // can open what was quoted.
  const { id } = assistant_context.sources[0];
  expect((await vera.get(`/rag/sources/${id}`)).body).toMatchObject({
    title: "The eleventh day",
    sourceUrl: "/education/courses/3",
  });
  const before = [{ role: "user", content: question }];
  // "And why?" has no keywords of its own, so the search falls back on the earlier question and
  // finds the same lesson.
  expect((await ask("And why?", before)).reply).toBe(reply);
  // This message does have keywords, so the history isn't used. Nothing matches, and as this
  // visitor has no weak topics, the first module's title is suggested.
  expect((await ask("Quantum physics", before)).reply).toContain("Ask me about “What never dies”");
});

test("a language model gets the lesson and alternating turns; when it is switched off, the tutor is silent", async () => {
  const model = openLanguageModel();
  // A second server, since the model's address is a setting given at the start.
  const wise = await startServer({ assistantUrl: model.url });
  const history = [{ role: "user", content: "Are you there?" }];
  const turn = { message: "What is japa?", history };
  expect((await signIn(wise, "grace").post("/education/tutor/turn", turn)).body.reply).toBe("Hi");
  // The history ends with a user message and the new one is also from the user, so the two arrive
  // as a single turn, parted by a blank line.
  expect(model.requests[0]?.body.messages).toEqual([
    { role: "system", content: expect.stringContaining("108 beads") },
    { role: "user", content: "Are you there?\n\nWhat is japa?" },
  ]);
  await wise.close();
  model.close();

  const quiet = await startServer({ isTutorOn: false });
  const grace = signIn(quiet, "grace");
  expect((await grace.get("/education/tutor/status")).body).toEqual({ enabled: false });
  // The same turn that got an answer above is refused here, so only the setting makes the
  // difference.
  expect((await grace.post("/education/tutor/turn", turn)).status).toBe(403);
  await quiet.close();
});
