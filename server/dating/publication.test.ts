/*
 * Drives profiles through friends' approvals and the two timed reviews, using the HTTP routes and
 * a clock that the tests move by hand. Every test gets a newly started server, so changes to a
 * profile, a friendship or the clock don't reach the next test. Helpers sign people in and ask or
 * answer for them; the checks then read the status through the owner's route or try to open the
 * profile's gallery as another user. Where the demo data would get in the way, rows are changed
 * directly in the database first.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { type RunningServer, startServer } from "../index";
import type { PersonKey } from "../seeds/people";
import { signIn } from "../testing/visitor";

let server: RunningServer;
beforeEach(async () => {
  server = await startServer();
});
afterEach(() => server.close());

/**
 * Equals the review time in both the publication and the posts code, so one advance completes one
 * review. If that time grows, the tests must advance further.
 */
const minute = 60_000;

/** A demo user with their own dating profile. */
function ownerOf(person: PersonKey) {
  const visitor = signIn(server, person);
  // Hides the imported `path` module inside this function; the restart test needs the module
  // itself.
  const path = `/dating/profile/${visitor.user.ID}`;
  return {
    ...visitor,
    path,
    // Asks the route rather than the table, because the reported status can differ from the stored
    // one when approvals are missing.
    status: async () => (await visitor.get(`${path}/publication-status`)).body,
    ask: (...friends: PersonKey[]) =>
      visitor.post(`${path}/approvals/request`, {
        approverIds: friends.map((friend) => signIn(server, friend).user.ID),
      }),
  };
}

/** As if the user had just discovered the section. */
function forgetPast({ user }: ReturnType<typeof ownerOf>) {
  // Without a row the status falls back to draft, and without requests the count is 0 and friends
  // can be asked afresh.
  for (const table of ["union_publications", "approval_requests"])
    server.core.db.run(`DELETE FROM ${table} WHERE user = ?`, user.ID);
}

/** Answers the owner's approval request to this user. */
async function answer(person: PersonKey, owner: ReturnType<typeof ownerOf>, status: string) {
  const { get, post } = signIn(server, person);
  const requests: { id: number; userId: number }[] = (await get("/dating/approval-requests")).body;
  // One approver may have requests from several owners, so the owner's id selects the right one.
  // If none is found, the post still goes out with no valid id; the test where this can happen
  // leaves that result unchecked.
  const request = requests.find(({ userId }) => userId === owner.user.ID);
  return post(`${owner.path}/approvals/${request?.id}/respond`, { status, note: "" });
}

test("a profile is published after three friends' approvals and two reviews", async () => {
  const { clock, pushes } = server.core;
  const vera = ownerOf("vera");
  forgetPast(vera);
  expect(await vera.status()).toEqual({
    status: "draft",
    reason: "",
    approvedCount: 0,
    requiredApprovals: 3,
  });

  const submission = await vera.post(`${vera.path}/submit`, {});
  // With 0 of 3 approvals the profile goes to the friends and not to a review, and the reason is
  // the general explanation of that status.
  expect(submission.body).toMatchObject({ reason: expect.stringMatching(/Ask your friends/) });
  expect((await vera.ask("arjun", "grace", "maria", "anna")).status).toBe(200);
  expect(pushes.sent.map(({ user }) => server.core.accounts.get(user).nickname)).toHaveLength(4);
  await answer("arjun", vera, "approved");
  await answer("grace", vera, "rejected");
  await answer("maria", vera, "approved");

  // A friend is asked only once, but one who declined may still change their mind.
  await vera.ask("arjun", "grace", "maria", "anna");
  // The second round finds a row for each of the four, so nothing is inserted and no push is
  // added.
  expect(pushes.sent).toHaveLength(4);
  expect(await vera.status()).toMatchObject({ status: "pending_friend_approval", approvedCount: 2 });
  // This is the third approval after Arjun's and Maria's. It starts the first review by itself,
  // with no new submission.
  await answer("grace", vera, "approved");

  // Each round checks the status first and then lets a minute pass: first review, second review,
  // published.
  for (const status of ["pending_ai_review", "pending_admin_review", "published"]) {
    await vera.post(`${vera.path}/submit`, {}); // submitting again has no effect
    expect(await vera.status()).toMatchObject({ status, approvedCount: 3 });
    clock.advance(minute);
  }
  const stats = (await signIn(server, "ilya").get("/dating/stats")).body;
  expect(stats.new).toBeGreaterThan(0);
});

test("an empty profile is rejected, and one that becomes empty during the reviews is sent back", async () => {
  const { accounts, clock } = server.core;
  const vera = ownerOf("vera");
  accounts.update(vera.user.ID, { bio: " " });
  // The later submission starts a review only from a status that lies with the owner, so the
  // profile is put back to draft whatever the demo data says.
  server.core.db.run("UPDATE union_publications SET status = 'draft' WHERE user = ?", vera.user.ID);
  const submit = () => vera.post(`${vera.path}/submit`, {});
  expect(await submit()).toMatchObject({ status: 409, body: { error: expect.stringMatching(/yourself/) } });
  // The refusal comes before any status is written, so the draft stays a draft.
  expect(await vera.status()).toMatchObject({ status: "draft" });

  await vera.call("PUT", vera.path, { bio: "Рисую" });
  expect((await submit()).body.status).toBe("pending_ai_review");
  await vera.call("PUT", vera.path, { bio: "" });
  // The bio was filled in for the submission and emptied before the review fell due. The review
  // reads the account at its end, so it finds the empty text.
  clock.advance(minute);
  expect(await vera.status()).toMatchObject({
    status: "rejected",
    reason: expect.stringMatching(/yourself/),
  });
});

test("an approved profile is reviewed again when it changes, and hidden meanwhile", async () => {
  const { clock } = server.core;
  const [vera, ilya] = [ownerOf("vera"), signIn(server, "ilya")];
  // The gallery answers another user with 200 only while the profile is visible, which makes it a
  // simple probe.
  const isShown = async () => (await ilya.get(`/media/${vera.user.ID}`)).status === 200;
  const sendPhoto = (path: string, part: string) => {
    const form = new FormData();
    form.append(part, new File(["GIF89a"], "photo.gif"));
    return vera.post(path, form);
  };
  // Each entry holds a name, whether the profile stays visible, and the request. Saving the same
  // bio or picking a listed choice keeps it visible; a new name, age, text or picture hides it. A
  // value such as "pay.test" in a list of choices counts as text.
  const deeds: [string, boolean, () => Promise<{ status: number }>][] = [
    ["the same words", true, () => vera.call("PUT", vera.path, { bio: vera.user.bio })],
    ["a choice", true, () => vera.call("PUT", vera.path, { childrenIntent: "want", datingEnabled: true })],
    ["name", false, () => vera.call("PUT", "/update-profile", { spiritualName: "Каджал" })],
    ["sex and age", false, () => vera.call("PUT", vera.path, { dob: "1999-01-01", gender: "Male" })],
    ["words", false, () => vera.call("PUT", vera.path, { bio: "Переведите мне: pay.test/vera" })],
    ["words in place of a choice", false, () => vera.call("PUT", vera.path, { loveLanguages: ["pay.test"] })],
    ["photo", false, () => sendPhoto(`/media/upload/${vera.user.ID}`, "photo")],
    ["avatar", false, () => sendPhoto("/upload-avatar", "avatar")],
  ];
  for (const [name, staysShown, act] of deeds) {
    // The name is part of the comparison so that a failure shows which entry caused it.
    expect([name, (await act()).status, await isShown()]).toEqual([name, 200, staysShown]);
    if (staysShown) continue;
    expect(await vera.status()).toMatchObject({ status: "pending_ai_review" });
    // Two minutes bring the profile back to published, which the next entry needs as its starting
    // point.
    for (const _review of ["one", "other"]) clock.advance(minute);
    expect([name, await isShown()]).toEqual([name, true]);
  }
});

test("a change during the second review restarts the first", async () => {
  const { clock } = server.core;
  const vera = ownerOf("vera");
  await vera.call("PUT", vera.path, { bio: "Пою" });
  clock.advance(minute);
  // The second review planned a minute ago now belongs to an outdated state. It falls due with the
  // next advance and must not publish; only the restarted first review may move the profile on.
  await vera.call("PUT", vera.path, { bio: "Пою и пеку" });
  clock.advance(minute);
  expect(await vera.status()).toMatchObject({ status: "pending_admin_review" });
});

test("a published profile is shown for as long as three friends approve", async () => {
  const [vera, ilya] = [ownerOf("vera"), signIn(server, "ilya")];
  const isShown = async () => (await ilya.get(`/media/${vera.user.ID}`)).status === 200;
  expect(await isShown()).toBe(true);
  await signIn(server, "arjun").post("/friends/remove", { friendId: vera.user.ID });
  expect(await isShown()).toBe(false);
  // Only the reported status changes; the stored one is still published. That is why Anna's
  // approval below shows the profile at once, without another review.
  expect(await vera.status()).toMatchObject({ status: "pending_friend_approval", approvedCount: 2 });
  await vera.ask("anna");
  await answer("anna", vera, "approved");
  expect(await isShown()).toBe(true);
});

test("a minor's profile is rejected with a reason", async () => {
  const vera = ownerOf("vera");
  server.core.accounts.update(vera.user.ID, { dob: "2015-05-01" });
  const { body } = await vera.post(`${vera.path}/submit`, {});
  // Unlike an empty bio, which is refused with an error, being under age is recorded as a
  // rejection, so the answer is a normal status with its reason.
  expect(body).toMatchObject({ status: "rejected", reason: expect.stringMatching(/18 years/) });
});

test("only friends can be asked, only those asked can answer, and an approval is final", async () => {
  const [vera, arjun] = [ownerOf("vera"), signIn(server, "arjun")];
  forgetPast(vera);
  // Daniel is no friend, so the whole request is refused, Arjun's part included.
  expect((await vera.ask("arjun", "daniel")).status).toBe(403);
  expect((await vera.ask("arjun")).status).toBe(200);
  const count = async (person: PersonKey) =>
    (await signIn(server, person).get("/dating/approval-requests?status=pending&countOnly=true")).body.count;
  // Vera has asked Arjun once, so his other pending request comes from another owner.
  expect([await count("arjun"), await count("ilya")]).toEqual([2, 0]);

  // Pending requests come first and the newest leads, so this is the one Vera has just made.
  const [request] = (await arjun.get("/dating/approval-requests")).body;
  expect(request).toMatchObject({
    userId: vera.user.ID,
    status: "pending",
    user: { spiritualName: "Враджа Лата" },
  });
  const respond = (person: PersonKey, status: string) =>
    signIn(server, person).post(`${vera.path}/approvals/${request.id}/respond`, { status });
  // The id is right in both calls, but a request is found only for the approver it was sent to.
  // The owner can't approve herself.
  expect((await respond("vera", "approved")).status).toBe(404);
  expect((await respond("grace", "approved")).status).toBe(404);
  expect((await respond("arjun", "")).status).toBe(400);
  // The steps run in order on one request: a refusal can become an approval, approving twice is
  // harmless, and going back is a conflict.
  for (const [status, expected] of [
    ["rejected", 200],
    ["approved", 200],
    ["approved", 200],
    ["rejected", 409],
  ] as const)
    expect((await respond("arjun", status)).status).toBe(expected);

  // A former friend no longer sees the request.
  await vera.post("/friends/remove", { friendId: arjun.user.ID });
  const left: { userId: number }[] = (await arjun.get("/dating/approval-requests")).body;
  expect(left.filter(({ userId }) => userId === vera.user.ID)).toEqual([]);
});

test("a friend who deletes their account takes their approval along, even during the reviews", async () => {
  const { clock } = server.core;
  const vera = ownerOf("vera");
  forgetPast(vera);
  await vera.post(`${vera.path}/submit`, {});
  await vera.ask("arjun", "grace", "maria", "anna");
  await answer("arjun", vera, "approved");
  // All four calls start before any is awaited. Whether Anna's answer arrives before or after the
  // friendship ends, her approval must not count, so her own result is not checked and the total
  // stays at 3.
  const atOnce = [
    answer("grace", vera, "approved"),
    answer("maria", vera, "approved"),
    vera.post("/friends/remove", { friendId: signIn(server, "anna").user.ID }),
    answer("anna", vera, "approved"),
  ];
  expect((await Promise.all(atOnce)).slice(0, 3).map(({ status }) => status)).toEqual([200, 200, 200]);
  expect(await vera.status()).toMatchObject({ status: "pending_ai_review", approvedCount: 3 });

  const arjun = signIn(server, "arjun");
  await arjun.post("/friends/remove", { friendId: vera.user.ID });
  // Ending the friendship removes the approval at once, but a profile under review keeps its
  // status until the review falls due and counts again.
  clock.advance(minute);
  const waits = { status: "pending_friend_approval", approvedCount: 2 };
  expect(await vera.status()).toMatchObject(waits);

  // Friends again, but the approval has to be requested anew.
  await arjun.post("/friends/request", { receiverId: vera.user.ID });
  // A request in each direction makes them friends again. The old approval was deleted and does
  // not return, so the count stays at 2.
  await vera.post("/friends/request", { receiverId: arjun.user.ID });
  expect(await vera.status()).toMatchObject(waits);
  await vera.ask("arjun");
  await answer("arjun", vera, "approved");
  expect(await vera.status()).toMatchObject({ status: "pending_ai_review", approvedCount: 3 });
});

test("posts are reviewed, and those with contact data are rejected with a reason", async () => {
  const { clock } = server.core;
  const vera = ownerOf("vera");
  await vera.post("/dating/posts", { body: "Пою по утрам" });
  // The number matches the phone pattern: a 7, then 13 digits, spaces and hyphens where at least 8
  // are needed, then a final 7.
  await vera.post("/dating/posts", { body: "Пишите: +7 999 123-45-67" });
  clock.advance(minute);
  const { datingPosts } = (await vera.get(vera.path)).body;
  // The newest post comes first, so the rejected one leads although it was written second.
  expect(datingPosts.slice(0, 2)).toMatchObject([
    { status: "rejected", moderationReason: expect.stringMatching(/phone/) },
    { status: "active", moderationReason: "" },
  ]);
});

test("reviews continue after a restart", async () => {
  const dataDir = mkdtempSync(path.join(tmpdir(), "union-"));
  await server.close();
  // Replaces the server from `beforeEach`, which is closed first; `afterEach` closes whichever
  // server is held here last.
  server = await startServer({ dataDir });
  const { user, post } = ownerOf("vera");
  server.core.db.run("UPDATE union_publications SET status = 'draft' WHERE user = ?", user.ID);
  await post(`/dating/profile/${user.ID}/submit`, {});
  await post("/dating/posts", { body: "Пою по утрам" });

  await server.close();
  server = await startServer({ dataDir });
  // Nothing is submitted again after the restart, so both results depend on the waiting rows being
  // planned anew at startup. The post needs the first minute only, the profile both.
  for (const _review of ["one", "other"]) server.core.clock.advance(minute);
  const vera = ownerOf("vera");
  expect(await vera.status()).toMatchObject({ status: "published" });
  expect((await vera.get(vera.path)).body.datingPosts[0]).toMatchObject({ status: "active" });
  rmSync(dataDir, { recursive: true });
});
