/*
 * Follows an invitation from sign-up to reward through the HTTP routes, and reads the results from
 * the wallet, the inviter's overview and the pushes sent. Both tests use one server, but different
 * inviters, so Maria's statistics still start at zero in the second. The gift stays pending until
 * the invited user writes a first message.
 */
import type { ReferralOverview } from "features/referral";
import { type RunningServer, startServer } from "./index";
import { signIn, visit } from "./testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

test("a sign-up that is completed later still brings the invitation's gift", async () => {
  const inviteCode = server.core.invites.codeOf(signIn(server, "grace").user.ID);
  const form = { email: "late@example.com", password: "p", inviteCode };
  const { user, accessToken } = (await visit(server).post("/register", form)).body;
  const save = (fields: object) => visit(server, accessToken).call("PUT", "/update-profile", fields);
  // A city alone doesn't complete the profile, so nothing is pending yet.
  await save({ city: "Казань" });
  expect(server.core.wallet.balance(user.ID).pendingBalance).toBe(0);
  // The first name completes the sign-up and the second merely changes it. The gift must stay at
  // 50 and not become 100.
  for (const karmicName of ["Ольга", "Оля"]) await save({ karmicName });
  expect(server.core.wallet.balance(user.ID).pendingBalance).toBe(50);
});

test("an invited user gets a gift, and their first message pays it out and rewards the inviter", async () => {
  const { pushes, wallet } = server.core;
  const maria = signIn(server, "maria");
  const overview = async (): Promise<ReferralOverview> =>
    (await maria.get("/referral/overview?limit=50")).body;
  const { invite, stats } = await overview();
  expect(stats).toEqual({ totalInvited: 0, activeInvited: 0, totalEarned: 0 });
  expect(invite?.webLink).toMatch(new RegExp(`/register/${invite?.inviteCode}$`));
  // The inviter may own a bonus already, so the reward is checked as a difference.
  const before = wallet.balance(maria.user.ID).bonusBalance;

  const form = { email: "olga@example.com", password: "p" };
  // Without a name the sign-up remains incomplete. The code is sent as invite_code here and as
  // inviteCode below.
  await visit(server).post("/register", { ...form, invite_code: invite?.inviteCode });
  expect((await overview()).referrals).toEqual([]); // the sign-up isn't complete yet
  const profile = { ...form, karmicName: "Ольга", inviteCode: invite?.inviteCode };
  // The completed form is sent twice, and the friend must still be counted once, with a single
  // gift of 50.
  await visit(server).post("/register", profile);
  const { user, accessToken } = (await visit(server).post("/register", profile)).body;
  expect(await overview()).toMatchObject({
    stats: { totalInvited: 1, activeInvited: 0, totalEarned: 0 },
    referrals: [{ name: "Ольга", status: "pending", joinedAt: expect.stringMatching(/\d{4}/) }],
  });
  expect(wallet.balance(user.ID)).toMatchObject({ balance: 0, pendingBalance: 50 });

  const write = () =>
    visit(server, accessToken).post("/messages", {
      recipientId: maria.user.ID,
      type: "text",
      content: "Здравствуйте!",
    });
  // The second message must change nothing: the gift is paid out once and the inviter gets 100,
  // not 200.
  for (const _ of [1, 2]) expect((await write()).status).toBe(200);
  expect(wallet.balance(user.ID)).toMatchObject({ balance: 50, pendingBalance: 0 });
  expect(wallet.balance(maria.user.ID).bonusBalance).toBe(before + 100);
  expect(await overview()).toMatchObject({
    stats: { totalInvited: 1, activeInvited: 1, totalEarned: 100 },
    referrals: [{ status: "active" }],
  });
  // Keeps the pushes to Maria only. The exact list also proves that neither event was announced
  // twice.
  const told = pushes.sent.filter(({ user }) => user === maria.user.ID).map(({ data }) => data.type);
  expect(told.filter((type) => type.startsWith("referral"))).toEqual([
    "referral_joined",
    "referral_activated",
  ]);
});
