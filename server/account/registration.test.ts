/*
 * Tests signing up by email: the two forms sent to the same route, their repetition, and the cases
 * that must not create or take over an account. All tests share one server, so each uses email
 * addresses of its own and compares the number of accounts before and after.
 */
import { type RunningServer, startServer } from "../index";
import { visit } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer();
});
afterAll(() => server.close());

/**
 * The spaces are deliberate: those around the email address are dropped, but those in the password
 * belong to it.
 */
const account = { email: " Nina@Example.com ", password: " long enough " };
/**
 * The two forms name the invite code differently, and both spellings have to work.
 */
const firstForm = { ...account, invite_code: "", role: "user", godModeEnabled: false, deviceId: "phone" };
const secondForm = { ...account, karmicName: "Nina", city: "", dob: "", role: "yogi", inviteCode: "" };
const taken = { status: 409, body: { error: "This email address already has an account" } };

const register = (form: object, token?: string) => visit(server, token).post("/register", form);
const countPeople = () => server.core.accounts.count();

test("sign-up takes two steps, and each can be repeated until the user is signed in", async () => {
  const people = countPeople();
  // Sent at the same time, as by a double tap. Both must end up with the same account instead of
  // one failing.
  const [first, twin] = await Promise.all([register(firstForm), register(firstForm)]);
  expect(first.body.user).toMatchObject({ email: "nina@example.com", isProfileComplete: false });
  expect(first.body.user.nickname).toMatch(/^\w+$/);
  expect(twin.body.user.ID).toBe(first.body.user.ID);
  // Without its spaces the password is a different one, and there is no token to prove ownership
  // otherwise.
  expect(await register({ ...firstForm, password: "long enough" })).toEqual(taken);

  // The second response is lost, so the form is sent again, with a change.
  await register(secondForm, first.body.accessToken);
  const { body } = await register({ ...secondForm, role: "devotee" }, first.body.accessToken);
  expect(body.user).toMatchObject({ karmicName: "Nina", role: "devotee", isProfileComplete: true });
  // Going from yogi to devotee during the sign-up starts no waiting time for the next change of
  // role.
  expect(body.user).not.toHaveProperty("roleChangeCooldownUntil");

  // This first use of the latest token proves that the response arrived and closes the sign-up.
  // From here on neither the token nor the right password can repeat it.
  expect((await visit(server, body.accessToken).get("/contacts/me")).body).toEqual(body.user);
  expect(await register(secondForm, body.accessToken)).toEqual(taken);
  expect(await register(firstForm)).toEqual(taken);
  expect(countPeople()).toBe(people + 1);
  expect((await visit(server).post("/login", account)).body.user.role).toBe("devotee");
});

test("a user can't complete another user's sign-up", async () => {
  const { body } = await register({ ...firstForm, email: "olga@example.com" });
  const stranger = (await register({ ...firstForm, email: "stranger@example.com" })).body;
  const attempt = { ...secondForm, email: "olga@example.com", password: "a guess" };
  // The token is valid but belongs to another account, and the password is wrong, so nothing shows
  // that the sender owns this one.
  expect(await register(attempt, stranger.accessToken)).toEqual(taken);
  // A bad token is refused as such, although the route also works without one.
  expect((await register(attempt, "a token that ran out")).status).toBe(401);
  // With the account's own token the sign-up goes on despite the different password.
  expect((await register(attempt, body.accessToken)).body.user.ID).toBe(body.user.ID);
});

// The role and the invite code are checked only after the account was inserted, so these cases
// also show that the transaction is undone.
test.each([{ email: "no address" }, { password: "" }, { role: "admin" }, { invite_code: "NOBODY" }])(
  "sign-up with %j is rejected and creates no account",
  async (wrong) => {
    const people = countPeople();
    const answer = await register({ ...firstForm, email: "new@example.com", ...wrong });
    expect(answer).toMatchObject({ status: 400, body: { error: expect.stringMatching(/\w/) } });
    expect(countPeople()).toBe(people);
  },
);

test("an invite code counts once, even if its owner leaves during the sign-up", async () => {
  const { accounts, db, invites } = server.core;
  const inviter = accounts.create({ karmicName: "Inviter" }).ID;
  const invited = () => db.all("SELECT user FROM invitations WHERE inviter = ?", inviter);
  const code = invites.codeOf(inviter);
  const form = { email: "guest@example.com", password: "p" };
  // The code is sent in lower case with a space in front, as people type it, and must still be
  // recognized.
  const { body } = await register({ ...form, invite_code: ` ${code.toLowerCase()}` });
  await register({ ...form, inviteCode: code });
  // Both requests carried the code, but only one invitation is stored.
  expect(invited()).toEqual([{ user: body.user.ID }]);
  accounts.remove(inviter);
  // The code no longer has an owner. An unknown code stops a new sign-up with 400, but must not
  // block one that is already under way.
  expect((await register({ ...form, karmicName: "Guest", inviteCode: code })).status).toBe(200);
});
