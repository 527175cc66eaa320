import { type RunningServer, startServer } from "./index";
import { signIn } from "./testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ testControls: true });
});
afterAll(() => server.close());

test("the newest circles come first, from friends alone where that is wanted, and only while they last", async () => {
  const vera = signIn(server, "vera");
  const read = async (query: string) =>
    (await vera.get(`/video-circles?status=active&${query}`)).body.circles;
  const all = await read("limit=5&scope=all");
  const friends = await read("limit=5&scope=friends");
  expect(all).toHaveLength(5);
  expect(all[0]).toEqual({
    id: expect.any(Number),
    thumbnailUrl: "/uploads/circle-garden.png",
    matha: "",
    premiumBoostActive: false,
  });
  expect(all[1]).toMatchObject({ matha: "ISKCON", premiumBoostActive: true });
  // Leela and Ilya are no friends of Vera's.
  expect(friends).toEqual([all[0], all[3], all[4]]);

  const { items } = (await vera.get("/v2/feed?limit=3&include=posts,circles&mode=auto")).body;
  expect(items.map(({ type }: { type: string }) => type)).toEqual(["post", "circle", "post"]);
  expect((await vera.get("/v2/feed?limit=3&include=circles")).body.items[0]).toEqual(items[1]);

  const days = 61 * 24 * 60 * 60_000;
  await server.app.inject({ method: "POST", url: "/test/clock", payload: { advance: days } });
  expect((await signIn(server, "vera").get("/video-circles")).body.circles).toEqual([]);
});
