/*
 * Starts one server for the whole file and drives its news routes as signed-in users. The tests
 * share that server and the marks and views stored in it, so a test that changes a user's
 * subscriptions has to undo this before the next one counts items. The expected numbers come from
 * the item list: 25 open items, plus one for a single tradition.
 */
import type { NewsFeedPage } from "features/news";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";
import { type Item, items } from "./items";

/**
 * The cast drops the undefined that find may return. Without an item for this tradition, the last
 * test would fail on reading its title.
 */
const own = items.find(({ tradition }) => tradition === "ISKCON") as Item;

let server: RunningServer;
let grace: ReturnType<typeof signIn>;
beforeAll(async () => {
  server = await startServer();
  grace = signIn(server, "grace");
});
afterAll(() => server.close());

const read = async (query: string): Promise<NewsFeedPage> => (await grace.get(`/news?${query}`)).body;

test("the feed has pages and filters, in the reader's language", async () => {
  // With 25 items and a limit of 10, the pages hold 10, 10 and 5 items. Page 4 starts at offset
  // 30, past the end, and gives an empty list instead of an error.
  const pages = await Promise.all([1, 2, 3, 4].map((page) => read(`lang=en&page=${page}&limit=10`)));
  expect(pages.map(({ news, totalPages }) => [news.length, totalPages])).toEqual([
    [10, 3],
    [10, 3],
    [5, 3],
    [0, 3],
  ]);
  const { news } = await read("lang=ru&category=education");
  expect(news.map(({ title }) => title)).toContain("Санскрит за десять вечеров");
  expect(new Set(news.map(({ category }) => category))).toEqual(new Set(["education"]));
});

test("the personal feed contains followed sources, and everything for users who follow none", async () => {
  const count = async () => (await read("personalized=true&limit=100")).news.length;
  expect(await count()).toBe(25);
  // The second identical request has to succeed too and leave a single mark, so the list below is
  // [4] and not [4, 4].
  for (let press = 0; press < 2; press++)
    expect((await grace.post("/news/sources/4/subscribe", {})).status).toBe(200);
  expect((await grace.get("/news/subscriptions")).body).toEqual({ subscriptions: [4] });
  expect((await grace.get("/news/favorites")).body).toEqual({ favorites: [] });
  expect(await count()).toBeLessThan(10);
  expect((await read("personalized=false&limit=100")).news).toHaveLength(25);
  // Without this mark grace follows nothing again, which brings back the full feed of 25.
  await grace.call("DELETE", "/news/sources/4/subscribe");
  expect(await count()).toBe(25);
  expect((await grace.post("/news/sources/99/subscribe", {})).status).toBe(404);
});

test("an item counts each reader once a day", async () => {
  const look = async () => (await grace.get("/news/12?lang=en")).body;
  const { title, viewsCount } = await look();
  expect(title).toBe("Gauri has a calf");
  // The first look already counted grace, so her second one changes nothing, while vera's visit
  // adds exactly one.
  expect((await look()).viewsCount).toBe(viewsCount);
  await signIn(server, "vera").get("/news/12");
  expect((await look()).viewsCount).toBe(viewsCount + 1);
  expect((await grace.get("/news/999")).status).toBe(404);
});

test("news for one tradition can only be read by its members", async () => {
  const vera = signIn(server, "vera");
  const read = async ({ get, post }: typeof vera) => {
    // Both readers name the tradition in the query, but that alone doesn't open its news: grace
    // still gets 25 items, and vera 26.
    const { news } = (await get("/news?madh=ISKCON&limit=100")).body;
    const { results } = (await post("/rag/query-hybrid", { query: own.title.en, domains: ["news"] })).body;
    const isTold = results.some(({ title }: { title: string }) => title === own.title.en);
    return [news.length, (await get(`/news/${own.id}`)).status, isTold];
  };
  expect(await read(grace)).toEqual([25, 404, false]);
  expect(await read(vera)).toEqual([26, 200, true]);
});
