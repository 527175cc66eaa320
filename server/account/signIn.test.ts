/*
 * Checks password login, token renewal and sign-out by sending requests to a running server. The
 * tests share that server and its clock, which only moves forward, so a test that needs valid
 * tokens opens sessions of its own first. Access tokens last 15 minutes here, and the tests
 * advance the clock by exactly that much to expire them.
 */
import { type RunningServer, startServer } from "../index";
import { demoPassword } from "../seeds/community";
import { signIn, visit } from "../testing/visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ accessTokenMinutes: 15 });
});
afterAll(() => server.close());

const refresh = (refreshToken?: string) =>
  visit(server).post("/auth/refresh", { refreshToken, deviceId: "" });
const canCall = async (token: string) => (await visit(server, token).get("/contacts")).status === 200;

test("an account opens only with its password, and the email's case doesn't matter", async () => {
  const login = (email: string, password: string) => visit(server).post("/login", { email, password });
  expect((await login(" Vera@Selvara.local ", demoPassword)).body.user.nickname).toBe("vera_lata");
  const wrong = { status: 401, body: { error: "Wrong email address or password" } };
  // A trailing space makes the password wrong: unlike the email, it isn't trimmed.
  expect(await login("vera@selvara.local", `${demoPassword} `)).toEqual(wrong);
  // An unknown address must get the same answer as a wrong password, or the reply would tell who
  // has an account.
  expect(await login("nobody@selvara.local", "")).toEqual(wrong);
});

test("password guessing is rate-limited, and other users behind the same address can still sign in", async () => {
  const login = (email: string, password = "guess") => visit(server).post("/login", { email, password });
  const openCodes = async () => {
    const authorization = `Basic ${Buffer.from("leela@selvara.local:guess").toString("base64")}`;
    return (await server.app.inject({ url: "/table-codes", headers: { authorization } })).statusCode;
  };
  // Each round fails once at the login and once through Basic authorization. Ten rounds still
  // answer 401, and in the eleventh both routes answer 429.
  for (let attempt = 0; attempt < 10; attempt++)
    expect([(await login("leela@selvara.local")).status, await openCodes()]).toEqual([401, 401]);
  // The space and the capital letter must not open a new count for the same account.
  expect([(await login(" Leela@selvara.local")).status, await openCodes()]).toEqual([429, 429]);
  expect((await login("grace@selvara.local", demoPassword)).status).toBe(200);
});

test("a refresh token is replaced at each use, and a lost response can be requested again", async () => {
  const { tokens } = signIn(server, "vera");
  const first = (await refresh(tokens.refreshToken)).body;
  expect(first).toEqual({
    accessToken: expect.any(String),
    refreshToken: expect.any(String),
    accessTokenExpiresAt: expect.any(String),
    refreshTokenExpiresAt: expect.any(String),
    sessionId: tokens.sessionId,
  });
  expect(first.refreshToken).not.toBe(tokens.refreshToken);

  // Neither new token has been used yet, so the old one still works and returns the same pair
  // instead of a third.
  const again = (await refresh(tokens.refreshToken)).body;
  expect(again).toMatchObject({ accessToken: first.accessToken, refreshToken: first.refreshToken });

  // The new pair has arrived as soon as either of its tokens is used.
  expect(await canCall(first.accessToken)).toBe(true);
  expect((await refresh(tokens.refreshToken)).status).toBe(401);
  const second = (await refresh(first.refreshToken)).body;
  // Here the refresh token, not the access token, confirms the pair, which retires the token
  // before it.
  expect((await refresh(second.refreshToken)).status).toBe(200);
  expect((await refresh(first.refreshToken)).status).toBe(401);
});

test("the access token expires soon, the refresh token after two months without use", async () => {
  const { tokens } = signIn(server, "arjun");
  // Exactly the configured lifetime: a token is already invalid at the moment it ends.
  server.core.clock.advance(15 * 60_000);
  expect(await canCall(tokens.accessToken)).toBe(false);
  const renewed = (await refresh(tokens.refreshToken)).body;
  expect(await canCall(renewed.accessToken)).toBe(true);
  server.core.clock.advance(60 * 24 * 3_600_000);
  expect((await refresh(renewed.refreshToken)).status).toBe(401);
});

test("signing out ends one session, works with expired tokens, and can be repeated", async () => {
  const [phone, tablet] = [signIn(server, "grace"), signIn(server, "grace")];
  server.core.clock.advance(15 * 60_000);
  const renewed = (await refresh(tablet.tokens.refreshToken)).body;
  const { sessionId, refreshToken } = phone.tokens;
  // The second pass finds the session gone and must still answer 200.
  for (const _ of [1, 2]) {
    expect((await phone.post("/auth/logout", { sessionId, refreshToken })).status).toBe(200);
  }
  expect((await refresh(refreshToken)).status).toBe(401);
  expect(await canCall(renewed.accessToken)).toBe(true);
});

test("the token of the developers' offline session is rejected everywhere, even on open routes", async () => {
  const offline = visit(server, "tst-unplugged-ident-mark");
  // Without a token this route answers, so the 401 below can only come from the token.
  expect((await visit(server).get("/legal/config")).body.retentionDays.account).toBe(30);
  for (const path of ["/legal/config", "/contacts/me"]) expect((await offline.get(path)).status).toBe(401);
  const account = { email: "vera@selvara.local", password: demoPassword };
  expect((await offline.post("/login", account)).status).toBe(401);
});
