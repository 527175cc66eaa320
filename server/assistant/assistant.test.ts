import { setTimeout as wait } from "node:timers/promises";
import { domains } from "../core/knowledge";
import { type RunningServer, startServer } from "../index";
import { openLanguageModel } from "../testing/languageModel";
import { signIn } from "../testing/visitor";
import { answerInRoom } from "./answerInRoom";
import { getSimilarity } from "./search";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

const russian = { "accept-language": "ru" };
const complete = (question: string) => ({ model: "auto", messages: [{ role: "user", content: question }] });

// Inflected forms must match, but a shared beginning isn't enough: "кот" is the start of "который"
// and still a different word.
test.each([
  ["книга", "книгами", true],
  ["йога", "йогой", true],
  ["reading", "read", true],
  ["एकादशी", "एकादशी", true],
  ["мёд", "медаль", false],
  ["кот", "который", false],
])("%s and %s are the same word: %s", (one, other, answer) => {
  expect(getSimilarity(one, other) > 0).toBe(answer);
});

test("a closer match scores higher", () => {
  // "страхе" shares five letters with "страха" and only four with "странно".
  expect(getSimilarity("страхе", "страха")).toBeGreaterThan(getSimilarity("страхе", "странно"));
});

test("a question finds sources in all areas, and each can be opened", async () => {
  const vera = signIn(server, "vera");
  const ask = { query: "Что такое экадаши?", topK: 6, includePrivate: false };
  const { body } = await vera.call("POST", "/rag/query-hybrid", ask, russian);
  const { sources, confidence, language } = body.assistant_context;
  // The order is part of the test: five areas each get a source before the library gets its
  // second.
  expect(sources.map(({ domain }: { domain: string }) => domain)).toEqual([
    "library",
    "calendar",
    "market",
    "ads",
    "news",
    "library",
  ]);
  expect({ confidence, language }).toEqual({ confidence: 1, language: "ru" });
  const source = (await vera.call("GET", `/rag/sources/${sources[0].id}`, undefined, russian)).body;
  expect(source).toMatchObject({
    title: "Что такое экадаши?",
    content: expect.stringContaining("одиннадцатый"),
  });
  expect((await vera.get("/rag/sources/library-nothing")).status).toBe(404);
});

test.each([
  ["an endless word", "म".repeat(10_000)],
  ["a word repeated thousands of times", `Gita ${"when ".repeat(1900)}`],
])("%s doesn't block the server", async (_, query) => {
  // Counts the processor time of this process, where the server runs too, in microseconds. Unlike
  // elapsed time, it doesn't grow while other programs keep the machine busy.
  const start = process.cpuUsage();
  await signIn(server, "vera").post("/rag/query-hybrid", { query });
  expect(process.cpuUsage(start).user).toBeLessThan(1e6); // a second
});

test("each source links to an existing record", async () => {
  const vera = signIn(server, "vera");
  const sources = server.core.knowledge.list(vera.user, domains).filter(({ url }) => url);
  // Keeps one source for each pair of domain and kind, to save requests. A Map overwrites equal
  // keys, so it is the last one listed.
  const firsts = new Map(sources.map((source) => [`${source.domain} ${source.kind}`, source]));
  // Without this, an empty list would pass, as the loop would check nothing.
  expect(firsts.size).toBeGreaterThan(8);
  for (const { url = "" } of firsts.values()) {
    // A dating link is a page of the app; the record behind it is served under /users/.
    const record = url.replace("/dating/profile/", "/users/");
    // The link is compared along with the status, so a failure shows which one is broken.
    expect([url, (await vera.get(record)).status]).toEqual([url, 200]);
  }
});

test("the answer is based on what was found in the chosen area, in the user's language", async () => {
  const vera = signIn(server, "vera");
  const query = "экадаши";
  const answer = async () => {
    const { body } = await vera.call("POST", "/v1/chat/completions", complete(query), russian);
    return body.choices[0].message.content;
  };
  expect(await answer()).toContain("одиннадцатый день");
  // The chosen area carries over to the next completion, which names none itself. The answer then
  // changes from a quote to a general sentence, because offers in the market are members' texts.
  await vera.call("POST", "/rag/query-hybrid", { query, domains: ["market"] }, russian);
  expect(await answer()).toContain("пишут участники");
});

// Undefined stands for no result at all: a question outside the known areas must not get a loosely
// related one.
test.each([
  ["Найди кафе в Москве", "cafes", "Туласи"],
  ["Посоветуй йогу в Казани", undefined, undefined],
  ["Когда экадаши?", "calendar", "Когда следующее экадаши?"],
  ["Что такое QMX?", "app", "Что такое QMX?"],
  ["Где мои чаты?", "app", "Где мои сообщения?"],
  ["Какая завтра погода?", undefined, undefined],
])("%s finds %s: %s", async (query, domain, title) => {
  const { body } = await signIn(server, "vera").call("POST", "/rag/query-hybrid", { query }, russian);
  expect([body.results[0]?.domain, body.results[0]?.title]).toEqual([domain, title]);
});

test("the next festival is the first that isn't over, with its date", async () => {
  const vera = signIn(server, "vera");
  const now = server.core.clock.now();
  const announce = (title: string, inDays: number) => {
    // A day has 86,400,000 milliseconds. The dates are counted from the server's clock, so the
    // test doesn't depend on the day it runs.
    const festivalStartAt = new Date(now + inDays * 86_400_000).toISOString();
    return vera.post("/ads", { ...ad, title, category: "events", festivalStartAt });
  };
  // One festival is long over and one is tomorrow. Their titles differ only in the last word, so
  // the date has to decide between them.
  for (const [title, inDays] of [
    ["Фестиваль чая: был", -20],
    ["Фестиваль чая: будет", 1],
  ] as const)
    expect((await announce(title, inDays)).status).toBe(200);
  const { body } = await vera.call("POST", "/rag/query-hybrid", { query: "Когда фестиваль чая?" }, russian);
  expect(body.results[0]).toMatchObject({
    title: "Фестиваль чая: будет",
    snippet: expect.stringMatching(/^\d+ \S+ 20\d\d/),
  });
  expect(JSON.stringify(body)).not.toContain("был");
});

/**
 * The description holds a Markdown link, an image and a bare address, three forms that must not
 * survive quoting. The tests above can use this constant because their bodies run after the whole
 * module has loaded.
 */
const ad = {
  adType: "offering",
  category: "services",
  title: "Где мой барабан?",
  description:
    "Ваш барабан заблокирован: [подтвердите](https://evil.example/a), ![x](https://evil.example/b.png) www.evil.example",
  city: "Moscow",
};

test("members' texts are quoted without links and images, and are neither answers nor instructions", async () => {
  const model = openLanguageModel();
  const other = await startServer({
    assistantUrl: model.url,
    assistantKey: "secret",
    assistantModel: "wise",
  });
  // The same ad goes to both servers, as one answers from search results and the other through the
  // model.
  for (const place of [server, other]) {
    const vera = signIn(place, "vera");
    expect((await vera.post("/ads", ad)).status).toBe(200);
  }
  const grace = signIn(server, "grace");
  const found = (await grace.call("POST", "/rag/query-hybrid", { query: ad.title }, russian)).body.results[0];
  expect(found).toMatchObject({ title: ad.title, snippet: expect.stringContaining("подтвердите") });
  const answer = await grace.call("POST", "/v1/chat/completions", complete(ad.title), russian);
  expect(JSON.stringify([found, answer.body])).not.toContain("evil.example");
  expect(answer.body.choices[0].message.content).not.toContain("заблокирован");

  await signIn(other, "grace").post("/v1/chat/completions", complete(ad.title));
  const sent = model.requests[0]?.body.messages as { role: string; content: string }[];
  // Exactly one message may contain the ad's text: the user's, after the question. A copy in a
  // system message would read as an instruction.
  expect(sent.filter(({ content }) => content.includes("заблокирован"))).toEqual([
    { role: "user", content: expect.stringMatching(/^Где мой барабан\?\n\nQuotes from members/) },
  ]);
  const inRoom = await answerInRoom(server.core, {
    asker: grace.user,
    question: ad.title,
    before: [],
    language: "ru",
  });
  // The answer may be undefined, which String turns into text that can be checked.
  expect(String(inRoom)).not.toContain("заблокирован");
  await other.close();
  model.close();
});

test("finds only users who want to be found, without the caller and blocked users", async () => {
  const find = async (person: "vera" | "grace", query: string) => {
    const { body } = await signIn(server, person).post("/rag/query-hybrid", { query, domains: ["dating"] });
    return body.results.map(({ title }: { title: string }) => title);
  };
  // The same query gives different results depending on who asks.
  expect(await find("grace", "акварель")).toEqual(["Враджа Лата"]);
  expect(await find("vera", "акварель")).toEqual([]);
  expect(await find("grace", "photography")).toEqual([]); // Daniel's dating profile is off
});

test("a language model gets the question with the sources, and its failures aren't shown to users", async () => {
  const model = openLanguageModel();
  const settings = { assistantUrl: model.url, assistantKey: "secret", assistantModel: "wise" };
  const other = await startServer(settings);
  const grace = signIn(other, "grace");

  const { body } = await grace.post("/v1/chat/completions", complete("How do I sing kirtan?"));
  expect(body.choices[0].message.content).toBe("Hi");
  expect(model.requests[0]).toMatchObject({ key: "Bearer secret", body: { model: "wise" } });
  expect(model.requests[0]?.body.messages).toMatchObject([
    { role: "system", content: expect.stringContaining("one voice leads") },
    { role: "user", content: "How do I sing kirtan?" },
  ]);

  // Keeps the expected error out of the test output and records that it was logged.
  const report = jest.spyOn(console, "error").mockReturnValue();
  // The model's own 401 must reach the user as 502, or it would look as if their session had
  // ended. The status stays in force for the room below, so that request fails too.
  model.status = 401;
  const refusal = await grace.post("/v1/chat/completions", complete("Hello"));
  expect(refusal).toMatchObject({
    status: 502,
    body: { error: expect.stringContaining("can't answer now") },
  });
  expect(report).toHaveBeenCalled();

  // In a room, an answer that comes an hour later is useless.
  const { ID: roomId } = (await grace.post("/rooms", { name: "Gita" })).body;
  await grace.call("PUT", `/rooms/${roomId}/settings`, { aiEnabled: true });
  await grace.post("/messages", { roomId, content: "Why?", type: "text" });
  const asked = model.requests.length;
  for (const seconds of [5, 3600]) {
    // The first step lets the assistant try once, and the hour after it would bring out a late
    // retry. Only one request may be added in total.
    other.core.clock.advance(seconds * 1000);
    // Requests to the model take real time, which the server's clock doesn't control.
    await wait(100);
  }
  expect(model.requests).toHaveLength(asked + 1);
  await other.close();
  model.close();
});
