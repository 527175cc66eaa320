import type { MediaTrack, VideoCircle } from "features/multimedia";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
let vera: ReturnType<typeof signIn>;
let grace: ReturnType<typeof signIn>;

beforeAll(async () => {
  server = await startServer({ circleMinutes: 10 });
  [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
});
afterAll(() => server.close());

const titles = async (query: string, who = vera): Promise<string[]> =>
  (await who.get(`/multimedia/tracks?${query}`)).body.tracks.map(({ title }: MediaTrack) => title);
const circlesOf = async (path: string, who = vera): Promise<VideoCircle[]> =>
  (await who.get(path)).body.circles;

test("the catalogue can be filtered, and god mode selects one tradition", async () => {
  expect((await titles("")).length).toBeGreaterThan(10);
  expect(await titles("type=audio&madh=iskcon")).toEqual(["Kirtan by the river"]);
  expect(await titles(`search=${encodeURIComponent("реки КИРТАН")}`)).toEqual(["Kirtan by the river"]);
  expect(await titles("sourceContext=sadhu_live_archive&page=1&limit=1")).toHaveLength(1);
  expect(await titles("math=ISKCON&type=audio", signIn(server, "maria"))).toEqual(["Kirtan by the river"]);
  expect(await titles("math=Nobody's", signIn(server, "maria"))).toEqual([]);
  const russian = await vera.call("GET", "/multimedia/series", undefined, { "accept-language": "ru" });
  expect(russian.body.series[0]).toMatchObject({
    title: "Год у реки",
    seasons: [{ number: 1 }, { number: 2 }],
  });
});

test("every file of the catalogue can be played, also from the middle", async () => {
  const { tracks } = (await vera.get("/multimedia/tracks")).body;
  const { series } = (await vera.get("/multimedia/series")).body;
  const addresses = [
    ...JSON.stringify([tracks, series, await circlesOf("/video-circles")]).matchAll(/\/uploads\/[\w.-]+/g),
  ];
  for (const [url] of new Set(addresses)) {
    const { statusCode, headers } = await server.app.inject({ url, headers: { range: "bytes=100-199" } });
    expect([url, statusCode, headers["content-length"]]).toEqual([url, 206, "100"]);
  }
  const playlist = await server.app.inject("/api/multimedia/tv/18/live.m3u8");
  const pieces = new Set(playlist.body.match(/\/uploads[\w./-]+/g));
  expect(pieces.size).toBe(4);
  for (const piece of pieces) expect((await server.app.inject(piece)).statusCode).toBe(200);
});

test("a radio stream doesn't end, and counts its listeners", async () => {
  const read = async () => (await vera.get("/multimedia/radio")).body[0];
  const { streamUrl, status } = await read();
  expect(status).toBe("online");
  const listening = new AbortController();
  const answer = await fetch(server.url + streamUrl, { signal: listening.signal });
  const reader = answer.body?.getReader();
  let heard = 0;
  while (heard < 48_000) heard += (await reader?.read())?.value?.length ?? 0;
  expect((await read()).viewerCount).toBe(1);
  listening.abort();
  for (let tries = 0; tries < 30 && (await read()).viewerCount > 0; tries++)
    await new Promise((resolve) => setTimeout(resolve, 100));
  expect((await read()).viewerCount).toBe(0);
});

test("favourites and playlists are private, and repeated requests change nothing", async () => {
  const anna = signIn(server, "anna");
  for (const id of [2, 1, 2]) await anna.post(`/multimedia/tracks/${id}/favorite`);
  const favorites = (await anna.get("/multimedia/favorites?limit=1")).body;
  expect(favorites).toMatchObject({ total: 2, tracks: [{ ID: 1 }] });
  for (const _ of "twice")
    expect((await anna.call("DELETE", "/multimedia/tracks/1/favorite")).status).toBe(200);
  expect((await anna.get("/multimedia/favorites")).body.total).toBe(1);

  const { ID } = (await anna.post("/multimedia/playlists", { name: "Mine" })).body;
  for (const trackId of [3, 3]) await anna.post(`/multimedia/playlists/${ID}/items`, { trackId });
  expect((await anna.get(`/multimedia/playlists/${ID}`)).body.items).toMatchObject([{ mediaTrackId: 3 }]);
  expect((await vera.get(`/multimedia/playlists/${ID}`)).status).toBe(404);
  expect((await vera.post(`/multimedia/playlists/${ID}/items`, { trackId: 1 })).status).toBe(404);
});

describe("circles", () => {
  async function publish(fields: Record<string, string>, who = vera, content = "\0\0\0 ftypisom") {
    const form = new FormData();
    form.append("video", new File([content], "circle.mp4", { type: "video/mp4" }));
    for (const [name, value] of Object.entries(fields)) form.append(name, value);
    return who.post("/video-circles/upload", form);
  }
  const labels = { category: "yoga", matha: "ISKCON", city: "Москва", durationSec: "60" };

  test("a circle is visible until it expires, to those who search for it, and only its author can change it", async () => {
    const { id } = (await publish(labels)).body;
    expect(server.core.pushes.sent.at(-1)).toMatchObject({ data: { status: "success" }, user: vera.user.ID });
    const find = async (query: string) =>
      (await circlesOf(`/video-circles?${query}`, grace)).some((circle) => circle.id === id);
    expect(await find(`city=${encodeURIComponent("МОСК")}&matha=isk&role_scope=yogi,devotee`)).toBe(true);
    expect(await find("role_scope=user")).toBe(false);
    expect((await grace.call("PATCH", `/video-circles/${id}`, { city: "Omsk" })).status).toBe(403);
    expect((await vera.call("PATCH", `/video-circles/${id}`, {})).body).toMatchObject({ city: "Москва" });
    // Free text, in any language and with a typo.
    const typed = { matha: "исккн", category: "Лекция" };
    expect((await vera.call("PATCH", `/video-circles/${id}`, typed)).body).toMatchObject({
      matha: "ISKCON",
      category: "lecture",
    });
    for (const matha of ["ISKCON", "ИСККОН"])
      expect(await find(`matha=${encodeURIComponent(matha)}&category=lecture`)).toBe(true);

    server.core.clock.advance(10 * 60_000);
    expect(await find("")).toBe(false);
    expect(await find("status=expired")).toBe(true);
    const renewed = await vera.post(`/video-circles/${id}/republish`, { durationMinutes: 60 });
    expect(renewed.body).toMatchObject({ status: "active", remainingSec: 3600 });
    expect((await circlesOf("/video-circles"))[0]?.id).toBe(id);

    for (const _ of "twice") expect((await vera.call("DELETE", `/video-circles/${id}`)).status).toBe(200);
    expect(await find("status=deleted")).toBe(false);
    expect((await circlesOf("/video-circles?status=deleted"))[0]?.id).toBe(id);
    expect((await circlesOf("/video-circles/my")).map((circle) => circle.id)).not.toContain(id);
  });

  test("circles by the team are listed among those of plain users", async () => {
    const { id } = (await publish(labels, signIn(server, "maria"))).body;
    const found = await circlesOf("/video-circles?role_scope=user", grace);
    expect(found.map((circle) => circle.id)).toContain(id);
  });

  test.each([
    [{ ...labels, category: "" }, 400, "category is required"],
    [{ ...labels, matha: " " }, 400, "matha is required"],
    [{ ...labels, channelId: "5" }, 403, "Only the channel's team can publish here"],
  ])("rejects %j", async (fields, status, error) => {
    expect(await publish(fields)).toMatchObject({ status, body: { error } });
  });

  test("reactions are counted, and a like can be toggled", async () => {
    const [{ id = 0, likeCount = 0, commentCount = 0 } = {}] = await circlesOf("/video-circles");
    const react = async (body: object) => (await grace.post(`/video-circles/${id}/interactions`, body)).body;
    const like = { type: "like", action: "toggle" };
    const before = await react(like);
    expect(await react(like)).toMatchObject({ likeCount, likedByUser: !before.likedByUser });
    const comment = { type: "comment", action: "add" };
    expect(await react(comment)).toMatchObject({ commentCount: commentCount + 1 });
  });

  test("a paid boost stops when the circle expires, and goes on when it is published again", async () => {
    const { id } = (await publish(labels)).body;
    await vera.post(`/video-circles/${id}/boost`, { boostType: "premium" });
    const isBoostedAfter = async (minutes: number) => {
      server.core.clock.advance(minutes * 60_000);
      vera = signIn(server, "vera"); // sessions expire after an hour
      const own = await circlesOf("/video-circles/my");
      return own.find((circle) => circle.id === id)?.premiumBoostActive;
    };
    expect(await isBoostedAfter(90)).toBe(false); // the boost lasts for 60 minutes, the circle only for 10
    await vera.post(`/video-circles/${id}/republish`, { durationMinutes: 60 });
    expect([await isBoostedAfter(49), await isBoostedAfter(2)]).toEqual([true, false]);
  });

  test("a boost is charged by the first active tariff, or not done at all", async () => {
    const { clock, wallet } = server.core;
    const maria = signIn(server, "maria");
    const { id } = (await publish(labels)).body;
    const boost = (circle = id) => vera.post(`/video-circles/${circle}/boost`, { boostType: "premium" });
    const tariff = { code: "premium_boost", priceQmx: 1e6, durationMinutes: 5, isActive: true };
    expect((await vera.post("/admin/video-tariffs", tariff)).status).toBe(403);

    const money = wallet.balance(vera.user.ID).balance;
    expect((await boost()).status).toBe(200);
    expect(wallet.balance(vera.user.ID).balance).toBe(money - 25);
    expect((await circlesOf("/video-circles"))[0]).toMatchObject({ id, premiumBoostActive: true });

    const [over] = await circlesOf("/video-circles?status=expired");
    const lateBoost = await vera.post(`/video-circles/${over?.id}/boost`, { boostType: "premium" });
    expect(lateBoost.status).toBe(409);
    expect(wallet.balance(vera.user.ID).balance).toBe(money - 25);

    // It is already boosted until it expires.
    expect((await boost()).status).toBe(409);
    clock.advance(1);
    const { id: next } = (await publish(labels)).body;
    const [first] = (await maria.get("/video-tariffs")).body.tariffs;
    await maria.call("PUT", `/admin/video-tariffs/${first.ID}`, tariff);
    expect(await boost(next)).toMatchObject({
      status: 402,
      body: { code: "INSUFFICIENT_QMX", missing: 1e6 - money + 25 },
    });
    await maria.call("PUT", `/admin/video-tariffs/${first.ID}`, { ...tariff, isActive: false });
    expect((await boost(next)).status).toBe(409);
    expect(wallet.balance(vera.user.ID).balance).toBe(money - 25);
  });
});
