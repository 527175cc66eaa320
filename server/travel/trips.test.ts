/*
 * Takes trips through their life over a running server: draft, publishing, daily fees, join
 * requests, new dates, cancellation and reviews. Each test starts its own server and advances its
 * clock by hand, which also sets off the planned charges. People act through the API, while
 * wallet, clock and sent pushes are reached through `server.core`. The same seeded person
 * organises the trips throughout, and `create` and `publish` act as that person.
 */
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

const day = 24 * 3_600_000;
let server: RunningServer;

beforeEach(async () => {
  server = await startServer();
});
afterEach(() => server.close());

/** Signs in for each request, because sessions would expire within the days of a test. */
const as = (person: PersonKey) => signIn(server, person);
/**
 * Counts from the server's clock, so the same call gives a later day once a test has advanced it.
 */
const inDays = (days: number) => new Date(server.core.clock.now() + days * day).toISOString().slice(0, 10);
const balanceOf = (person: PersonKey) => server.core.wallet.balance(as(person).user.ID).balance;
/**
 * The types of one person's pushes about one trip, in the order of sending. Push data holds the
 * trip's id as text, hence the `String`.
 */
const pushesTo = (person: PersonKey, yatra: number) =>
  server.core.pushes.sent
    .filter(({ user, data }) => user === as(person).user.ID && data.yatraId === String(yatra))
    .map(({ data }) => data.type);

/**
 * Three days with a single seat. The tests below rely on these numbers: the trip begins on day 10,
 * ends on day 12 and is full after one approval. `status` is sent although the server doesn't read
 * it.
 */
const plan = () => ({
  title: "To the lake",
  startDate: inDays(10),
  endDate: inDays(12),
  description: "Three quiet days",
  maxParticipants: 1,
  routePoints: '[{"id":1,"name":"Moscow"},{"id":2,"name":"Valdai","description":"An island"}]',
  status: "open",
});

async function create(more: object = {}): Promise<number> {
  return (await as("daniel").post("/yatra", { ...plan(), ...more })).body.id;
}

const publish = (id: number) => as("daniel").post(`/yatra/${id}/publish`, { billingConsent: true });

const read = async (id: number, person: PersonKey = "daniel") => (await as(person).get(`/yatra/${id}`)).body;

test("a trip stays a draft until its organiser pays for the first day, once", async () => {
  const id = await create();
  // Sent as open, but stored as a draft. Both cities come from the first and last point of the
  // route.
  expect(await read(id)).toMatchObject({
    status: "draft",
    startCity: "Moscow",
    endCity: "Valdai",
    dailyFeeQmx: 25,
  });
  // A stranger gets 404 rather than 403, so the answer doesn't reveal that the draft exists.
  expect((await as("anna").get(`/yatra/${id}`)).status).toBe(404);
  expect((await as("daniel").get("/yatra/my")).body.organized).toMatchObject([{ id }]);
  expect((await as("daniel").post(`/yatra/${id}/publish`, {})).body.code).toBe("BILLING_CONSENT_REQUIRED");

  const before = balanceOf("daniel");
  expect((await publish(id)).status).toBe(200);
  expect((await publish(id)).status).toBe(409);
  // One fee of 25, although publishing was tried three times.
  expect(balanceOf("daniel")).toBe(before - 25);
  const { yatras } = (await as("anna").get("/yatra?search=lake")).body;
  expect(yatras).toMatchObject([{ id, status: "open", billingState: "active" }]);
});

test("each day costs a fee, and an empty wallet closes the trip to requests until it is topped up", async () => {
  const id = await create();
  await publish(id);
  const { wallet, clock } = server.core;
  const daniel = as("daniel").user.ID;
  const before = balanceOf("daniel");
  // Publishing paid for the first day, so the next two charges fall due after one and two days: 2
  // * 25 = 50.
  clock.advance(2 * day);
  expect(balanceOf("daniel")).toBe(before - 50);

  const rest = balanceOf("daniel");
  // Leaves 10, less than the fee of 25, so the next charge must fail.
  wallet.spend(daniel, { deed: "shoes", description: "Top-up", amount: rest - 10 });
  clock.advance(day);
  expect(await read(id)).toMatchObject({ billingState: "paused_insufficient", billingPaused: true });
  expect((await as("anna").post(`/yatra/${id}/join`, {})).status).toBe(409);
  // A failed charge takes nothing, not even the part that was there.
  expect(balanceOf("daniel")).toBe(10);

  wallet.credit(daniel, { deed: "gift", description: "Top-up", amount: 100 });
  // One hour, the interval of the retries. 10 + 100 - 25 leaves 85.
  clock.advance(day / 24);
  expect(await read(id, "anna")).toMatchObject({ billingState: "active", billingPauseReason: "none" });

  // Leaves 5, so the charge a day later fails and pauses the trip again.
  wallet.spend(daniel, { deed: "coat", description: "Top-up", amount: 80 });
  clock.advance(day);
  // 5 + 1000 = 1005. The visit below pays 25 of it.
  wallet.credit(daniel, { deed: "present", description: "Top-up", amount: 1000 });
  expect(await read(id)).toMatchObject({ billingState: "active" }); // viewing the trip reactivates it at once
  clock.advance(day / 24);
  // Still 1005 - 25. The retry planned for this hour found the day already paid and charged
  // nothing.
  expect(balanceOf("daniel")).toBe(980);
  clock.advance(20 * day);
  // More than 20 days have passed and the trip ended on day 12. Nobody had to close it, as the
  // status follows from the date.
  expect(await read(id)).toMatchObject({ status: "completed", billingState: "stopped" });
  const left = balanceOf("daniel");
  clock.advance(5 * day);
  // The chain of charges has ended with the trip.
  expect(balanceOf("daniel")).toBe(left);
});

test("a trip that can't be paid for isn't listed", async () => {
  const id = await create();
  const { wallet } = server.core;
  // Leaves 24, one short of the fee.
  wallet.spend(as("daniel").user.ID, {
    deed: "shoes",
    description: "Top-up",
    amount: balanceOf("daniel") - 24,
  });
  expect((await publish(id)).body.code).toBe("INSUFFICIENT_QMX");
  // The failed payment has undone the change to open as well.
  expect(await read(id)).toMatchObject({ status: "draft" });
  expect(balanceOf("daniel")).toBe(24);
});

test("users request to join once, the organiser decides, and approved ones can enter the room", async () => {
  const id = await create();
  await publish(id);
  const ask = (person: PersonKey) => as(person).post(`/yatra/${id}/join`, { message: "May I?" });
  // Organisers can't ask to join their own trip.
  expect((await ask("daniel")).status).toBe(409);
  expect([(await ask("anna")).status, (await ask("anna")).status]).toEqual([200, 409]);
  await ask("ilya");
  await ask("rohan");
  // Three pushes for three accepted requests; the repeated one was refused and sent none.
  expect(pushesTo("daniel", id)).toEqual(Array(3).fill("yatra_join_requested"));

  expect((await as("anna").get(`/yatra/${id}/participants/pending`)).status).toBe(403);
  // Pending requests come in the order in which they were made, so they can be unpacked by
  // position.
  const [anna, ilya, rohan] = (await as("daniel").get(`/yatra/${id}/participants/pending`)).body;
  const decide = (who: { id: number }, move: string) =>
    as("daniel").post(`/yatra/${id}/participants/${who.id}/${move}`, {});
  const { chatRoomId } = await read(id);
  const enter = async (person: PersonKey) => (await as(person).get(`/rooms/${chatRoomId}`)).status;
  // Asking alone doesn't open the room; the approval below does.
  expect(await enter("anna")).toBe(403);
  await decide(anna, "approve");
  expect([await enter("anna"), await enter("ilya"), await enter("maria")]).toEqual([200, 403, 200]);
  expect((await decide(ilya, "approve")).status).toBe(409); // the only seat is taken
  // A request can be turned down even though the trip is full.
  expect((await decide(rohan, "reject")).status).toBe(200);
  expect(await read(id)).toMatchObject({ participantCount: 1 });
  expect(pushesTo("rohan", id)).toEqual(["yatra_join_rejected"]);

  const change = (more: object) => as("daniel").call("PUT", `/yatra/${id}`, more);
  // Changes neither dates nor start, so it must send no push. The complete list of the traveller's
  // pushes further down confirms that.
  await change({ description: "Four quiet days" });
  await change({ startDate: inDays(9) });
  // The approved traveller and the one still waiting hear of the move. For the rejected one, the
  // rejection stays the last news.
  expect(["anna", "ilya", "rohan"].map((person) => pushesTo(person as PersonKey, id).at(-1))).toEqual([
    "yatra_moved",
    "yatra_moved",
    "yatra_join_rejected",
  ]);

  expect((await as("anna").post(`/yatra/${id}/stop`, {})).status).toBe(403);
  // Makes room, so that the refused approval below can't be due to a full trip.
  await as("daniel").call("PUT", `/yatra/${id}`, { maxParticipants: 5 });
  await as("daniel").post(`/yatra/${id}/stop`, {});
  expect(pushesTo("anna", id)).toEqual(["yatra_join_approved", "yatra_moved", "yatra_cancelled"]);
  expect((await decide(ilya, "approve")).status).toBe(409); // the organiser's other device still shows the request
  const findOwn = async (person: PersonKey, list: "organized" | "participating") =>
    (await as(person).get("/yatra/my")).body[list].find((yatra: { id: number }) => yatra.id === id)?.status;
  // For those who missed the push.
  expect(await findOwn("anna", "participating")).toBe("cancelled");
  expect(await findOwn("daniel", "organized")).toBe("cancelled");
  const left = balanceOf("daniel");
  server.core.clock.advance(3 * day);
  // No charges after the cancellation, although three days have passed.
  expect(balanceOf("daniel")).toBe(left);
  server.core.clock.advance(10 * day);
  // 13 days have passed and the last day was day 12, so the cancelled trip has left the list.
  expect(await findOwn("anna", "participating")).toBeUndefined();
});

test("only approved travellers can review a trip and its organiser, once it is over", async () => {
  const id = await create();
  await publish(id);
  await as("anna").post(`/yatra/${id}/join`, {});
  const [{ id: asking }] = (await as("daniel").get(`/yatra/${id}/participants/pending`)).body;
  await as("daniel").post(`/yatra/${id}/participants/${asking}/approve`, {});
  const review = {
    overallRating: 5,
    organizerRating: 4,
    routeRating: 3,
    comment: "Quiet",
    recommendation: true,
  };
  const write = (person: PersonKey) => as(person).post(`/yatra/${id}/reviews`, review);
  // An approved traveller has to wait until the trip is over.
  expect((await write("anna")).status).toBe(403);
  // Day 11 lies between the first and the last day: the trip has begun but isn't over.
  server.core.clock.advance(11 * day);
  expect((await as("ilya").post(`/yatra/${id}/join`, {})).status).toBe(409); // it has begun
  // Day 14, two days after the end.
  server.core.clock.advance(3 * day);
  // The traveller's first review, a second one by the same person, and one by somebody who didn't
  // come along.
  expect([(await write("anna")).status, (await write("anna")).status, (await write("ilya")).status]).toEqual([
    200, 409, 403,
  ]);
  expect((await as("ilya").get(`/yatra/${id}/reviews`)).body).toMatchObject({
    total: 1,
    averageRating: 5,
    reviews: [{ comment: "Quiet", recommendation: true, author: { karmicName: "Анна Белова" } }],
  });
  // The average here is the organiser's rating of 4, while the trip's own reviews above average
  // the overall rating of 5.
  expect((await as("anna").get(`/yatra/organizer/${as("daniel").user.ID}/stats`)).body).toEqual({
    organizedCount: 1,
    averageRating: 4,
    totalParticipants: 1,
    recommendations: 1,
  });
  // A trip that is over can't be cancelled afterwards.
  expect((await as("daniel").post(`/yatra/${id}/stop`, {})).status).toBe(409);
});

// In turn: text that isn't a date, a day that doesn't exist, an end before the start, broken JSON
// and a blank title.
test.each([
  [{ startDate: "soon" }],
  [{ endDate: "2027-02-31" }],
  [{ endDate: "2020-01-01" }],
  [{ routePoints: "{" }],
  [{ title: "  " }],
])("rejects a trip with %j", async (more) => {
  expect((await as("daniel").post("/yatra", { ...plan(), ...more })).status).toBe(400);
});

test("an update keeps the fields that weren't sent, and strangers can't change a trip", async () => {
  const id = await create();
  const before = await read(id);
  // 404 because the trip is still a draft; for a published one a stranger would get 403.
  expect((await as("anna").call("PUT", `/yatra/${id}`, { title: "Mine" })).status).toBe(404);
  // `status` and `organizerId` are sent as well, and the comparison below shows that neither has
  // an effect.
  await as("daniel").call("PUT", `/yatra/${id}`, { title: "To the sea", status: "open", organizerId: 3 });
  expect(await read(id)).toEqual({ ...before, title: "To the sea" });

  await publish(id);
  const past = { startDate: inDays(-9), endDate: inDays(-8) };
  expect((await as("daniel").call("PUT", `/yatra/${id}`, past)).status).toBe(409); // it would count as a completed trip
});

test("travellers who have blocked the organiser are notified of new dates, without the organiser's own texts", async () => {
  const id = await create({ maxParticipants: 5 });
  await publish(id);
  await as("anna").post(`/yatra/${id}/join`, {});
  const [{ id: request }] = (await as("daniel").get(`/yatra/${id}/participants/pending`)).body;
  await as("daniel").post(`/yatra/${id}/participants/${request}/approve`, {});
  await as("anna").post("/blocks/add", { blockedId: as("daniel").user.ID });
  // Goes into the title and into the only route point, which makes it the start city too. These
  // are the two places from which it could reach the push.
  const words = "I know where you live";
  await as("daniel").call("PUT", `/yatra/${id}`, {
    title: words,
    startDate: inDays(9),
    routePoints: JSON.stringify([{ id: 1, name: words }]),
  });
  const { user, notification } = server.core.pushes.sent.at(-1) ?? {};
  // The neutral title "Your trip" in Russian takes the place of the organiser's.
  expect([user, notification?.title]).toEqual([as("anna").user.ID, "Ваша поездка"]);
  // A start city would follow after a comma, so the pattern allows none.
  expect(notification?.body).toMatch(/^Поездка перенесена: [^,]+$/);

  const { chatRoomId: roomId } = await read(id);
  const write = async (person: PersonKey) =>
    (await as(person).post("/messages", { roomId, type: "text", content: words })).status;
  // While the trip is open, both can write in its room in spite of the block.
  expect([await write("daniel"), await write("anna")]).toEqual([200, 200]);
  // The trip is over now, and with it the reason to let the blocked pair talk.
  server.core.clock.advance(13 * day);
  server.core.pushes.clear();
  expect([await write("daniel"), await write("anna")]).toEqual([200, 403]);
  expect((await read(id, "anna")).organizer).toMatchObject({ city: "" });
  // The organiser's message was accepted but pushed to nobody.
  expect(server.core.pushes.sent).toEqual([]);
});

test("travellers can read that a trip is cancelled, even if its organiser has deleted the account", async () => {
  // One trip gets an approved traveller, one a pending request and one nobody. The account's
  // deletion treats the last differently.
  const [id, asked, lonely] = [await create(), await create(), await create()];
  for (const trip of [id, asked, lonely]) await publish(trip);
  await as("grace").post(`/yatra/${asked}/join`, {});
  await as("anna").post(`/yatra/${id}/join`, {});
  const [{ id: asking }] = (await as("daniel").get(`/yatra/${id}/participants/pending`)).body;
  await as("daniel").post(`/yatra/${id}/participants/${asking}/approve`, {});
  const anna = as("anna");
  expect((await as("daniel").call("DELETE", "/account")).status).toBe(200);

  // Title and dates stay for the traveller, while the description has been emptied.
  expect((await anna.get("/yatra/my")).body.participating).toContainEqual(
    expect.objectContaining({ id, title: "To the lake", status: "cancelled", description: "" }),
  );
  expect((await anna.get(`/yatra/${id}`)).body.organizer).toMatchObject({ karmicName: "" });
  expect((await as("grace").get(`/yatra/${asked}`)).body.status).toBe("cancelled");
  // Nobody was waiting for news of this trip, so it has been deleted.
  expect((await anna.get(`/yatra/${lonely}`)).status).toBe(404);
});

// The block deletes a pending request, whereas a rejected one stays stored. Neither may lead to a
// push.
test.each(["pending", "rejected"])(
  "after a block, a user whose request is %s gets no more news of the trip",
  async (state) => {
    const id = await create();
    await publish(id);
    await as("anna").post(`/yatra/${id}/join`, {});
    const [{ id: asking }] = (await as("daniel").get(`/yatra/${id}/participants/pending`)).body;
    if (state === "rejected") await as("daniel").post(`/yatra/${id}/participants/${asking}/reject`, {});
    await as("daniel").post("/blocks/add", { blockedId: as("anna").user.ID });
    // Drops the pushes sent so far, such as the one about the rejection, so that the check below
    // sees later ones only.
    server.core.pushes.clear();
    await as("daniel").call("PUT", `/yatra/${id}`, { startDate: inDays(9) });
    expect(pushesTo("anna", id)).toEqual([]);
    expect((await as("anna").get(`/yatra/${id}`)).status).toBe(404);
  },
);
