import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeEach(async () => {
  server = await startServer();
});
afterEach(() => server.close());

const everybody = {
  mode: "friendship",
  city: "",
  minAge: "",
  maxAge: "",
  madh: "",
  skills: "",
  industry: "",
};

async function find(person: PersonKey, filters: object = {}): Promise<string[]> {
  const query = new URLSearchParams({ isNew: "false", ...everybody, ...filters });
  const { body } = await signIn(server, person).get(`/dating/candidates?${query}`);
  return body.map(({ ID }: { ID: number }) => keyOf(ID));
}
const keyOf = (id: number) => server.core.accounts.get(id).email?.split("@")[0];

test("a profile is shown while its owner wants it, it is published and neither user has blocked the other", async () => {
  const { accounts, db } = server.core;
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  const listed = async () => {
    const { total } = (await grace.get("/dating/stats")).body;
    const reading = await grace.post(`/dating/compatibility/${grace.user.ID}/${vera.user.ID}`, {});
    const hits = await grace.post("/rag/query-hybrid", { query: "акварель", domains: ["dating"] });
    const isFound = (await find("grace")).includes("vera");
    const remembers = (await grace.get("/dating/favorites")).body.length > 0;
    const photos = await grace.get(`/media/${vera.user.ID}`);
    return [isFound, total, reading.status, hits.body.results.length, remembers, photos.status];
  };
  const favorite = { candidateId: vera.user.ID, compatibilityScore: "" };
  expect((await grace.post("/dating/favorites", favorite)).status).toBe(200);
  expect(await listed()).toEqual([true, 9, 200, 1, true, 200]);
  const hidden = [false, 8, 404, 0, false, 404];

  accounts.update(vera.user.ID, { datingEnabled: false });
  expect(await listed()).toEqual(hidden);
  accounts.update(vera.user.ID, { datingEnabled: true });
  const setStatus = (status: string) =>
    db.run("UPDATE union_publications SET status = ? WHERE user = ?", status, vera.user.ID);
  for (const status of ["draft", "pending_admin_review", "rejected", "flagged_after_publish"]) {
    setStatus(status);
    expect(await listed()).toEqual(hidden);
  }
  setStatus("published");
  await vera.post("/blocks/add", { blockedId: grace.user.ID });
  expect(await listed()).toEqual(hidden);
  await vera.post("/blocks/remove", { blockedId: grace.user.ID });
  await grace.post("/blocks/add", { blockedId: vera.user.ID });
  expect(await listed()).toEqual(hidden);
  expect((await grace.post("/dating/favorites", favorite)).status).toBe(404);
});

test("the filters find matching profiles", async () => {
  server.core.accounts.update(signIn(server, "ilya").user.ID, { city: "kazan, Tatarstan, Russia" });
  const cases: [object, string[]][] = [
    [{ mode: "business" }, ["ilya", "mikhail"]],
    [{ mode: "family" }, ["anna", "ilya", "priya", "grace", "arjun", "rohan"]],
    [{ city: "Kazan" }, ["anna", "ilya"]],
    [{ minAge: "60" }, ["leela"]],
    [{ minAge: "25", maxAge: "30" }, ["anna", "priya", "rohan"]],
    [{ isNew: "true" }, ["anna", "priya"]],
    [{ madh: "ISKCON", identity: "Yogi" }, ["emily"]],
    [{ mode: "business", skills: "резьба, танцы" }, ["ilya"]],
    [{ mode: "business", industry: "хозяйство" }, ["mikhail"]],
  ];
  for (const [filters, found] of cases)
    expect([filters, await find("vera", filters)]).toEqual([filters, found]);

  const vera = signIn(server, "vera");
  const { body: cities } = await vera.get("/dating/cities?isOfUnion=true");
  expect(cities).toContain("Kazan");
  for (const city of cities) {
    const { body } = await vera.get(`/dating/stats?city=${encodeURIComponent(city)}`);
    expect([city, body.city]).not.toEqual([city, 0]);
  }
  expect((await vera.get("/dating/stats?city=KAZAN")).body).toEqual({ total: 9, city: 2, new: 2 });
});

test("a card shows the main photo first and approved posts, but no birthday", async () => {
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  const { db } = server.core;
  db.run("UPDATE union_photos SET isProfile = url LIKE '%-2.png' WHERE user = ?", grace.user.ID);
  db.insert("union_posts", { user: grace.user.ID, body: "Not read yet", createdAt: 1 });
  const { body } = await vera.get("/dating/candidates?mode=family");
  const card = body.find(({ ID }: { ID: number }) => ID === grace.user.ID);
  expect(card.photos.map(({ url }: { url: string }) => url.slice(-11))).toEqual([
    "grace-2.png",
    "grace-1.png",
  ]);
  expect(card.datingPosts).toHaveLength(1);
  expect(card.age).toBeGreaterThan(30);
  expect(JSON.stringify(card)).not.toMatch(/1994|11:05|@/);
});

test("saving a favourite again keeps its compatibility text, and only its owner sees it", async () => {
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  const list = async () => (await vera.get("/dating/favorites")).body;
  const save = (compatibilityScore: string) =>
    vera.post("/dating/favorites", { userId: vera.user.ID, candidateId: grace.user.ID, compatibilityScore });
  for (const reading of ["", "You fit", ""]) await save(reading);
  const [favorite, ...others] = await list();
  expect(favorite).toMatchObject({
    candidateId: grace.user.ID,
    candidate: { spiritualName: "Grace Miller", madh: "", city: "New York" },
    compatibilityScore: "You fit",
  });
  expect(others).toHaveLength(1);

  await grace.call("DELETE", `/dating/favorites/${favorite.ID}`);
  expect(await list()).toHaveLength(2);
  for (const path of ["favorites", `is-favorited?candidateId=${grace.user.ID}`, "candidates"]) {
    const other = `${path}${path.includes("?") ? "&" : "?"}userId=${vera.user.ID}`;
    expect((await grace.get(`/dating/${other}`)).status).toBe(403);
  }
  await vera.call("DELETE", `/dating/favorites/${favorite.ID}`);
  expect(await list()).toHaveLength(1);
});

test("only users who may see a profile can send its owner an invitation", async () => {
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  const invite = (inviteeId: number, placeType = "event") =>
    vera.post("/dating/meeting-invites", { inviteeId, placeType, message: "Let us meet" });
  expect((await invite(grace.user.ID, "public_place")).status).toBe(400);
  expect((await invite(grace.user.ID)).status).toBe(200);
  const { body } = await grace.get(`/messages/history?peerUserId=${vera.user.ID}`);
  const texts = JSON.stringify(body);
  expect(texts.split("Let us meet")).toHaveLength(2);
  expect((await invite(signIn(server, "maria").user.ID)).status).toBe(404);
  expect((await invite(vera.user.ID)).status).toBe(404);
});
