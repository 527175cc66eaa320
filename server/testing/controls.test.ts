import { type RunningServer, startServer } from "../index";
import { signIn, visit } from "./visitor";

let server: RunningServer;
beforeAll(async () => {
  server = await startServer({ testControls: true });
});
afterAll(() => server.close());

async function control(name: string, payload: object) {
  return (await server.app.inject({ method: "POST", url: `/test/${name}`, payload })).json();
}

test("a reset deletes everything and loads the scene", async () => {
  const { tokens } = signIn(server, "vera");
  await control("clock", { advance: 60_000 });
  await control("reset", { scene: "empty" });
  expect(server.core.accounts.count()).toBe(0);
  expect((await visit(server, tokens.accessToken).get("/friends")).status).toBe(401);
  expect(server.core.clock.now() - Date.now()).toBeLessThan(1000);
  await control("reset", {});
  expect((await signIn(server, "vera").get("/friends")).body).toHaveLength(5);
  expect((await control("reset", { scene: "nowhere" })).error).toBeDefined();
});

test("an account is created with its tokens and balance", async () => {
  const wanted = { karmicName: "Tester", role: "admin", balance: 250, bonusBalance: 50 };
  const { user, accessToken, refreshToken } = await control("account", wanted);
  expect(user).toMatchObject({ karmicName: "Tester", role: "admin", isProfileComplete: true });
  expect(server.core.wallet.balance(user.ID)).toMatchObject({ balance: 250, bonusBalance: 50 });

  const { get, post } = visit(server, accessToken);
  await control("session", { userId: user.ID, end: "access" });
  expect((await get("/friends")).status).toBe(401);
  expect((await post("/auth/refresh", { refreshToken })).status).toBe(200);
  await control("session", { userId: user.ID, end: "session" });
  expect((await post("/auth/refresh", { refreshToken })).status).toBe(401);
});

test("the next responses of a path are rejected or lost", async () => {
  const vera = signIn(server, "vera");
  const rename = (nickname: string) =>
    fetch(`${server.url}/api/profile/nickname?x=1`, {
      method: "PATCH",
      body: JSON.stringify({ nickname }),
      headers: { Authorization: `Bearer ${vera.tokens.accessToken}`, "Content-Type": "application/json" },
    });
  const nickname = () => server.core.accounts.get(vera.user.ID).nickname;
  const path = "/api/profile/nickname";
  await control("fault", { path, kind: "refuse", status: 503, times: 2 });
  for (const status of [503, 503, 200]) expect((await rename("first")).status).toBe(status);

  await control("fault", { path, kind: "cut" });
  await expect(rename("second")).rejects.toThrow();
  expect(nickname()).toBe("second"); // done, although the response was lost
});
