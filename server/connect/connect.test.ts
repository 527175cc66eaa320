/*
 * Drives the volunteering routes on one running server: people sign in, propose opportunities,
 * apply, answer, give feedback and block each other, while the tests check status codes, bodies
 * and recorded push notifications. Throughout, ilya proposes and coordinates, maria decides for
 * the team, and the others read or help. Server and database are shared, so opportunities, blocks
 * and roles outlive the test that made them. Tests therefore lift their blocks and role changes
 * again before they end.
 */
import type { ConnectApplication, ConnectFeed, ConnectOpportunity } from "features/connect";
import { type RunningServer, startServer } from "../index";
import { signIn } from "../testing/visitor";

let server: RunningServer;
/**
 * Reads `server` when called, not when defined, so it works inside tests and only after beforeAll
 * has filled the variable.
 */
const as = (person: Parameters<typeof signIn>[1]) => signIn(server, person);

beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

/**
 * The base that `propose` merges overrides into. A test names just the fields it is about, such as
 * `{ title: "Soup" }`, and the rest still passes the route's checks.
 */
const evening = {
  title: "An evening with the dishes",
  description: "Two hours, warm water and good company.",
  city: "Perm",
  category: "prasadam",
  entryLevel: "intro",
  participationFormat: "offline",
  newcomerFriendly: true,
  mentorAvailable: false,
  participationModes: ["social"],
};

/**
 * Ilya proposes and, unless `isApproved` is false, maria approves at once, which puts the
 * opportunity in the feed. The id comes from the first response, so it is returned in both cases.
 */
async function propose(opportunity: Partial<typeof evening> = {}, isApproved = true): Promise<number> {
  const { id } = (await as("ilya").post("/connect/opportunities", { ...evening, ...opportunity })).body;
  if (isApproved) await as("maria").post(`/admin/connect/opportunities/${id}/approve`, { reason: "" });
  return id;
}

/**
 * The query goes into the address as it stands, so callers must encode it themselves:
 * `city=%20SAMARA` carries a leading space.
 */
const titlesFor = async (person: Parameters<typeof signIn>[1], query: string): Promise<string[]> => {
  const { opportunities }: ConnectFeed = (await as(person).get(`/connect/feed?${query}`)).body;
  return opportunities.map(({ title }) => title);
};

test("only the team and its creator see an opportunity until the team approves it", async () => {
  const id = await propose({ title: "Soup" }, false);
  const page = `/connect/opportunities/${id}`;
  // Outsiders get 404 rather than 403, so the answer doesn't reveal that an unapproved opportunity
  // exists. Applying to it is answered the same way.
  expect((await as("grace").get(page)).status).toBe(404);
  expect((await as("grace").post(`${page}/apply`, { message: "" })).status).toBe(404);
  expect((await as("ilya").get(page)).body.opportunity).toMatchObject({
    status: "moderation",
    title: "Soup",
  });
  // Being the creator doesn't help here: the admin routes ask for a team member.
  expect((await as("ilya").post(`/admin/connect/opportunities/${id}/approve`)).status).toBe(403);

  const { opportunities } = (await as("maria").get("/admin/connect/opportunities?status=moderation")).body;
  const waiting = opportunities.find((opportunity: ConnectOpportunity) => opportunity.id === id);
  expect(waiting.createdByUser).toEqual({ spiritualName: "", karmicName: "Илья Ветров", email: "" });
  const reject = () => as("maria").post(`/admin/connect/opportunities/${id}/reject`, { reason: "Where?" });
  expect((await reject()).status).toBe(200);
  // The first rejection has already paused the opportunity, so the second has nothing left to
  // decide and conflicts.
  expect((await reject()).status).toBe(409);
  expect(await titlesFor("grace", "city=Perm")).not.toContain("Soup");
  const sentBack = (await as("maria").get("/admin/connect/opportunities?status=paused")).body.opportunities;
  // Expects the opportunity in first place, so another paused one that sorted ahead of it would
  // fail this check.
  expect(sentBack[0]).toMatchObject({ id, moderationNote: "Where?", moderatedByUserId: as("maria").user.ID });
});

test("the feed applies its filters and ranks what suits the reader first", async () => {
  await propose({ title: "Dishes", city: "Samara" });
  await propose({ title: "Flags", city: "Samara", category: "festival", newcomerFriendly: false });
  await propose({ title: "Letters", city: "", participationFormat: "online", entryLevel: "regular" });
  const find = (query: string) => titlesFor("rohan", query);
  // The city is compared without regard to case or outer spaces. Letters must turn up as well
  // because it takes place online.
  expect(await find("city=%20SAMARA")).toEqual(expect.arrayContaining(["Dishes", "Flags", "Letters"]));
  // Part of a category is enough, in any case: "Fest" finds "festival".
  expect(await find("city=Samara&category=Fest")).toEqual(["Flags"]);
  expect(await find("city=Samara&newcomerOnly=true")).not.toContain("Flags");
  expect(await find("city=Samara&entryLevel=regular&participationFormat=online")).toContain("Letters");
  // A blank city and `nearbyOnly=false` must not narrow the feed, so the count equals that of a
  // request with no query at all.
  expect((await find("city=&nearbyOnly=false")).length).toBe((await find("")).length);

  const rohan = as("rohan");
  // `onboardingMode` is not among the fields that the server checks. Getting it back shows that
  // unknown fields survive saving.
  const wishes = { city: "Samara", interests: ["flags"], wantsCompany: true, onboardingMode: "later" };
  expect((await rohan.call("PUT", "/connect/profile", wishes)).body.profile).toMatchObject(wishes);
  // Without a query the order can depend only on the saved profile. Flags comes first even though
  // it is not newcomer friendly; the interest "flags" occurs in its title, not in its category or
  // description.
  const { opportunities, profile }: ConnectFeed = (await rohan.get("/connect/feed")).body;
  expect(profile?.city).toBe("Samara");
  expect(opportunities[0]).toMatchObject({
    title: "Flags",
    score: 95,
    why: ["In your city", "Close to your heart: flags", "You won't be alone"],
  });
});

test("only the coordinator processes an application, and an accepted one allows feedback", async () => {
  const page = `/connect/opportunities/${await propose()}`;
  const [coordinator, helper] = [as("ilya"), as("grace")];
  const opinion = { rating: 3, comment: "", feltSafe: true, newcomerFriendly: true, wouldReturn: false };
  // Coordinators can't apply to their own opportunity, and a helper can apply only once, whatever
  // the second message says.
  expect((await coordinator.post(`${page}/apply`, { message: "" })).status).toBe(409);
  expect((await helper.post(`${page}/apply`, { message: "" })).status).toBe(200);
  expect((await helper.post(`${page}/apply`, { message: "Again" })).status).toBe(409);
  // The application is still pending, and feedback needs an accepted one.
  expect((await helper.post(`${page}/feedback`, opinion)).status).toBe(403);

  expect((await helper.get(`${page}/applications`)).status).toBe(403);
  const { applications } = (await coordinator.get(`${page}/applications?status=pending`)).body;
  // The opportunity is new and only grace has applied, so the first entry is hers.
  const [{ id }]: [ConnectApplication] = applications;
  const move = (person: typeof helper, status: string) =>
    person.post(`/connect/applications/${id}/status`, { status, note: "See you" });
  expect((await move(helper, "approved")).status).toBe(403);
  // A pending application can't jump to "completed". It has to be approved first.
  expect((await move(coordinator, "completed")).status).toBe(409);
  expect((await move(coordinator, "approved")).status).toBe(200);

  // The second opinion replaces the first instead of adding to it. The averages below show this:
  // one review with rating 5, where two would give 2 reviews and an average of 4.
  for (const rating of [3, 5]) await helper.post(`${page}/feedback`, { ...opinion, rating });
  expect((await helper.get(page)).body).toMatchObject({
    viewerFeedback: { rating: 5, comment: "", feltSafe: true, wouldReturn: false },
    canSubmitFeedback: true,
    canManageApplications: false,
    viewerApplication: { status: "approved", reviewNote: "See you" },
    feedback: [{ authorLabel: "Grace Miller", rating: 5, wouldReturn: false }],
    trustSummary: { averageRating: 5, reviewsCount: 1, feltSafePercent: 100, wouldReturnPercent: 0 },
  });
});

test("notifications reach the right users and link to the opportunity, and an approved one can be taken down", async () => {
  const { pushes } = server.core;
  const [coordinator, helper, team] = [as("ilya"), as("grace"), as("maria")];
  /** The notifications since the last call: recipient, target screen and text. */
  const listNews = () => {
    const news = pushes.sent.map(({ user, notification: { title, body }, data }) => {
      // `params` travels as a JSON string. A notification without it yields an undefined id
      // instead of a parse error.
      const { opportunityId } = JSON.parse(data.params ?? "{}");
      return [user, data.screen, opportunityId, `${title}: ${body}`];
    });
    pushes.clear();
    return news;
  };
  // Drops what earlier tests left behind, so that the first list starts with this opportunity.
  pushes.clear();
  const id = await propose({ title: "Soup" });
  const [page, details] = [`/connect/opportunities/${id}`, "ConnectOpportunityDetails"];
  // Exactly one entry: the approval is announced to the coordinator, while the proposal itself
  // sends nothing.
  expect(listNews()).toEqual([[coordinator.user.ID, details, id, expect.stringContaining("«Soup»")]]);

  await helper.post(`${page}/apply`, { message: "" });
  // The coordinator is led to the screen for handling applications, whereas the helper's answer
  // below opens the opportunity itself.
  const applied = [coordinator.user.ID, "ConnectModeration", id, "Grace Miller хочет помочь: Soup"];
  expect(listNews()).toEqual([applied]);
  const [application] = (await coordinator.get(`${page}/applications`)).body.applications;
  const answer = { status: "approved", note: "At six" };
  await coordinator.post(`/connect/applications/${application.id}/status`, answer);
  const approved = "Soup: Your application was approved\nAt six";
  expect(listNews()).toEqual([[helper.user.ID, details, id, approved]]);

  const take = (note: string) => team.post(`/admin/connect/opportunities/${id}/reject`, { reason: note });
  expect((await take("No kitchen there")).status).toBe(200);
  // The refused second attempt must not notify anyone either: the list below holds one notice for
  // each person, and none with "Again".
  expect((await take("Again")).status).toBe(409);
  expect(listNews()).toEqual([
    [coordinator.user.ID, details, id, expect.stringContaining("No kitchen there")],
    [helper.user.ID, details, id, expect.stringContaining("taken this service out")],
  ]);
  // The first test's Soup was rejected as well, so no opportunity with this title may remain in
  // the feed.
  expect(await titlesFor("vera", "")).not.toContain("Soup");
  // The helper can still open the page after the takedown, but the team's note is shown to the
  // coordinator alone.
  const readNote = async (person: typeof helper) => (await person.get(page)).body.opportunity.moderationNote;
  expect([await readNote(coordinator), await readNote(helper)]).toEqual(["No kitchen there", ""]);

  // The block doesn't stop the coordinator from recording attendance on an accepted application.
  // It does change the notice: neither the title "Soup" nor the note "Call me" may reach the
  // helper.
  await helper.post("/blocks/add", { blockedId: coordinator.user.ID });
  await coordinator.post(`/connect/applications/${application.id}/status`, {
    status: "attended",
    note: "Call me",
  });
  const recorded = "Your application: Your participation was recorded. How was it?"; // nothing that he wrote
  expect(listNews()).toEqual([[helper.user.ID, details, id, recorded]]);
  // Later tests need grace to apply to ilya's opportunities again, so the block has to go.
  await helper.post("/blocks/remove", { blockedId: coordinator.user.ID });
});

test("a block ends a pending application", async () => {
  const page = `/connect/opportunities/${await propose()}`;
  const [coordinator, helper] = [as("ilya"), as("grace")];
  await helper.post(`${page}/apply`, { message: "My address is ..." });
  await helper.post("/blocks/add", { blockedId: coordinator.user.ID });
  // The block removes the request while it is still pending, so the coordinator can no longer read
  // the helper's message.
  expect((await coordinator.get(`${page}/applications`)).body.applications).toEqual([]);
  await helper.post("/blocks/remove", { blockedId: coordinator.user.ID });
});

test("only the team learns who felt unsafe, also after a block, and is notified once", async () => {
  const { accounts, db, pushes } = server.core;
  const page = `/connect/opportunities/${await propose({ title: "Night shift" })}`;
  const [helper, coordinator, team] = [as("grace"), as("ilya"), as("maria")];
  await helper.post(`${page}/apply`, { message: "" });
  // Writes the status directly instead of taking the route's steps. It covers all of grace's
  // applications, including those from earlier tests.
  db.run("UPDATE connect_applications SET status = 'attended' WHERE user = ?", helper.user.ID);
  // Clears the notice about the application itself, so that only notices caused by the feedback
  // are counted.
  pushes.clear();
  await helper.post("/blocks/add", { blockedId: coordinator.user.ID });
  const opinion = { rating: 1, comment: "He locked the door", feltSafe: false };
  // Feedback is still accepted after the block, since she attended. Sending it twice must alert
  // the team once.
  for (const _again of ["first", "repeat"]) await helper.post(`${page}/feedback`, opinion);
  expect(pushes.sent.map(({ user }) => user)).toEqual([team.user.ID]);
  await helper.post("/blocks/remove", { blockedId: coordinator.user.ID });

  // `get` is taken off the client and called alone, so it must work without its object.
  const readAuthor = async ({ get }: typeof helper) => (await get(page)).body.feedback[0].authorLabel;
  expect(await readAuthor(team)).toBe("Grace Miller");
  expect(await readAuthor(as("vera"))).not.toContain("Grace");
  expect(await readAuthor(coordinator)).not.toContain("Grace");
  // Even as an admin, the coordinator must not learn who wrote about his own opportunity.
  accounts.update(coordinator.user.ID, { role: "admin" });
  expect(await readAuthor(coordinator)).not.toContain("Grace");
  accounts.update(coordinator.user.ID, { role: "user" });
});

test("helpers are notified when the coordinator deletes their account", async () => {
  const page = `/connect/opportunities/${await propose({ title: "Flowers" })}`;
  for (const helper of ["grace", "vera"] as const) await as(helper).post(`${page}/apply`, { message: "" });
  const { applications } = (await as("ilya").get(`${page}/applications`)).body;
  const vera = as("vera").user.ID;
  // Vera's application is rejected below, while grace's stays pending. Only grace still expects
  // something, so only she is told.
  const refused = applications.find(({ userId }: { userId: number }) => userId === vera)?.id;
  await as("ilya").post(`/connect/applications/${refused}/status`, { status: "rejected", note: "" });
  server.core.pushes.clear();
  // This removes ilya from the shared server, so tests that rely on him belong above this one.
  await as("ilya").call("DELETE", "/account");
  // Ilya's other opportunities may send notices too, hence the filter by title.
  const news = server.core.pushes.sent.filter(({ notification }) => notification.title === "Flowers");
  expect(news).toMatchObject([
    { user: as("grace").user.ID, notification: { body: expect.stringContaining("called off") } },
  ]);
});
