/*
 * Two tests share one server, started with test controls so that the clock can be moved by a
 * request. The first compares the circle list with the merged feed and then moves the clock past
 * the circles' expiry, which stays in effect for the second. That one therefore reads only posts,
 * which it creates, publishes and alters itself.
 */
import type { User } from "core/session/user";
import type { VideoCircle } from "features/multimedia";
import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ testControls: true });
});
afterAll(() => server.close());

test("the newest circles come first, optionally from friends only, until they expire", async () => {
  const vera = signIn(server, "vera");
  const read = async (query: string) =>
    (await vera.get(`/video-circles?status=active&${query}`)).body.circles;
  const all = await read("limit=20&scope=all");
  const friends = await read("limit=20&scope=friends");
  const times = all.map(({ createdAt }: VideoCircle) => createdAt);
  // With a single circle the check of the order below would prove nothing.
  expect(times.length).toBeGreaterThan(1);
  expect(times).toEqual(times.toSorted().reverse());
  expect(all[0]).toMatchObject({ thumbnailUrl: "/uploads/circle-garden.png", premiumBoostActive: false });
  expect(all.map(({ premiumBoostActive }: VideoCircle) => premiumBoostActive)).toContain(true);
  const known = (await vera.get("/friends")).body.map(({ ID }: User) => ID);
  const isKnown = ({ authorId }: VideoCircle) => known.includes(authorId);
  expect(friends).toEqual(all.filter(isKnown));
  // At least one circle must come from a stranger, or the friends filter could pass by doing
  // nothing.
  expect(all.every(isKnown)).toBe(false);

  // The limit counts the merged list, so three items are shared between both kinds by time.
  const { items } = (await vera.get("/v2/feed?limit=3&include=posts,circles&mode=auto")).body;
  expect(items.map(({ type }: { type: string }) => type)).toEqual(["circle", "post", "circle"]);
  expect((await vera.get("/v2/feed?limit=3&include=circles")).body.items[0]).toEqual(items[0]);

  await server.app.inject({ method: "POST", url: "/test/clock", payload: { advance: 61 * 60_000 } });
  expect((await signIn(server, "vera").get("/v2/feed?include=circles")).body.items).toEqual([]);
});

test("a post with unreadable media doesn't break the feed", async () => {
  const vera = signIn(server, "vera");
  const { ID } = (await vera.post("/channels", { title: "News", isPublic: true })).body;
  const add = (mediaJson: string) =>
    vera.post(`/channels/${ID}/posts`, { type: "media", content: "Kirtan", mediaJson });
  expect((await add("x")).status).toBe(400);
  // The JSON escape stands for half of a surrogate pair. It parses, but has no UTF-8 form, so the
  // answer carries U+FFFD in its place.
  const post = (await add('{"images":[{"url":"/uploads/\\ud83d.png"}]}')).body;
  await vera.post(`/channels/${ID}/posts/${post.ID}/publish`);
  const readNewest = async () => (await vera.get("/v2/feed?include=posts")).body.items[0].preview;
  expect(await readNewest()).toEqual({ text: "Kirtan", image: "/uploads/\ufffd.png" });

  // The route refuses this media with 400, so the row is written directly to reach the fallback to
  // an empty image.
  const older = JSON.stringify({ content: "Kirtan", mediaJson: "x" });
  server.core.db.run("UPDATE channel_posts SET content = ? WHERE id = ?", older, post.ID);
  expect(await readNewest()).toEqual({ text: "Kirtan", image: "" });
});
