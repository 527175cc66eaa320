/*
 * Starts servers with various settings and checks what concerns the server as a whole: restarts,
 * demo data, failing writes, malformed requests, the web page, other origins and settings.
 * withServer runs one piece of work on a fresh server and closes it before returning, so two calls
 * with the same `dataDir` act as a restart. The tests share one temporary folder, and those that
 * need a database of their own use a subfolder of it.
 */
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import path from "node:path";
import { type RunningServer, startServer } from "./index";
import { readSettings } from "./settings";
import { listen } from "./testing/listen";
import { signIn, visit } from "./testing/visitor";

const root = path.join(__dirname, "..");
const folder = mkdtempSync(path.join(tmpdir(), "selvara-test-"));
afterAll(() => rmSync(folder, { recursive: true }));

async function withServer(
  settings: Parameters<typeof startServer>[0],
  work: (server: RunningServer) => unknown,
) {
  const server = await startServer(settings);
  // Work may return a promise or nothing. If the promise rejects, the server is still closed
  // before the test fails, and awaiting this keeps two servers from using one `dataDir` at once.
  await Promise.resolve(work(server)).finally(server.close);
}

test("data and sessions survive a restart", async () => {
  // Declared outside both runs, because the second server must accept the token that the first one
  // issued.
  let token = "";
  await withServer({ dataDir: folder }, async (server) => {
    const grace = signIn(server, "grace");
    token = grace.tokens.accessToken;
    await grace.call("PATCH", "/profile/nickname", { nickname: "gracious" });
  });
  await withServer({ dataDir: folder }, async (server) => {
    const { items } = (await visit(server, token).get("/contacts?q=gracious")).body;
    expect(items).toMatchObject([{ nickname: "gracious", avatarUrl: "/uploads/portrait-grace.png" }]);
    // The picture is requested from the app itself, as its address isn't under the API.
    expect((await server.app.inject(items[0].avatarUrl)).statusCode).toBe(200);
  });
});

test("a lone surrogate stored by an older server doesn't crash this one", async () => {
  const dataDir = path.join(folder, "emoji");
  await withServer({ dataDir }, ({ core }) => {
    core.accounts.update(1, { city: "Punagram \ud83d" });
  });
  await withServer({ dataDir }, async (server) => {
    expect((await signIn(server, "grace").get("/dating/cities")).body).toContain("Punagram \ufffd");
  });
});

test("a new feature adds its demo data to an existing community, once", async () => {
  const dataDir = path.join(folder, "older");
  await withServer({ dataDir }, ({ core }) => {
    // `told_parts` names the demo parts that have been added already. Without its row, "friends"
    // looks like a feature that this community hasn't seen yet.
    core.db.run("DELETE FROM told_parts WHERE name = 'friends'");
    core.db.run("DELETE FROM friendships");
  });
  // The first start adds the friendships again and the second must add nothing. Inserting a
  // friendship twice changes nothing anyway, so it is the two tickets that show that finished
  // parts aren't repeated.
  for (const _ of [1, 2]) {
    await withServer({ dataDir }, async (server) => {
      const vera = signIn(server, "vera");
      expect((await vera.get("/friends")).body).toHaveLength(5);
      expect((await vera.get("/support/tickets")).body.tickets).toHaveLength(2);
    });
  }
});

test("the server starts whatever demo users did before, and a new feature's demo data costs them nothing", async () => {
  const dataDir = path.join(folder, "spent");
  const log = jest.spyOn(console, "error").mockImplementation();
  await withServer({ dataDir }, async (server) => {
    const { db, demo, wallet } = server.core;
    const told = db.all<{ name: string }>("SELECT name FROM told_parts").map(({ name }) => name);
    // Each demo part must be recorded after the first start, and an empty error log shows that
    // none of them failed.
    expect(told.toSorted()).toEqual([...demo.keys()].toSorted());
    expect(log).not.toHaveBeenCalled();

    // Empties the wallets of the organizers, so the next start can't charge them for their trips.
    // With a balance of 100 and a bonus of 20 the amount is 120, of which 20 come from the bonus.
    for (const { organizer } of db.all<{ organizer: number }>("SELECT DISTINCT organizer FROM yatras")) {
      const { balance, bonusBalance: bonus } = wallet.balance(organizer);
      const deed = { deed: "spent", description: "Top-up", amount: balance + bonus, bonus } as const;
      wallet.spend(organizer, deed);
    }
    db.run("DELETE FROM yatras");
    // Once Vera has accepted these requests, telling "friends" again fails, because its demo
    // requests would now be between friends.
    const vera = signIn(server, "vera");
    for (const { id: requestId } of (await vera.get("/friends/requests")).body)
      await vera.post("/friends/request/accept", { requestId });
    db.run("DELETE FROM told_parts WHERE name IN ('friends', 'trips')");
  });
  await withServer({ dataDir }, async (server) => {
    const { db, wallet } = server.core;
    // The trips are back although their organizers have nothing to spend, and the wallets are
    // still at zero.
    const trips = db.all<{ organizer: number }>("SELECT organizer FROM yatras WHERE status = 'open'");
    expect(trips.length).toBeGreaterThan(0);
    for (const { organizer } of trips)
      expect(wallet.balance(organizer)).toMatchObject({ balance: 0, bonusBalance: 0 });
    // The part that failed is only logged. It stopped neither the start nor the "trips" part.
    expect(log).toHaveBeenCalledWith(expect.stringContaining('"friends"'), expect.anything());
  });
  log.mockRestore();
});

test("on a full disk reading and notifications still work, and writing is rejected", async () => {
  await withServer({}, async (server) => {
    const vera = signIn(server, "vera");
    jest.spyOn(console, "error").mockImplementation();
    // Stands in for a full disk by making each `run` throw. Vera signs in before that, so signing
    // in isn't part of what is tested.
    jest.spyOn(server.core.db, "run").mockImplementation(() => {
      throw new Error("database or disk is full");
    });
    for (const address of ["/friends", "/yatra/1", "/shelter/1", "/news/1", "/products/1"])
      expect([address, (await vera.get(address)).status]).toEqual([address, 200]);
    const { socket } = await listen(server, vera);
    expect(socket.readyState).toBe(socket.OPEN);
    socket.close();
    expect((await vera.post("/channels", { title: "News" })).status).toBe(500);
    // Brings the real `run` back before withServer closes the server.
    jest.restoreAllMocks();
  });
});

test("malformed and hostile requests are rejected, and the server goes on", async () => {
  await withServer({}, async (server) => {
    const { call } = signIn(server, "vera");
    const json = { "content-type": "application/json" };
    const tooLarge = JSON.stringify({ receiverId: 2, note: "x".repeat(2_000_000) });
    // Each entry is the expected status, followed by the arguments of `call`. Bodies are given as
    // text so that broken JSON can be sent as it is.
    const calls: [number, ...Parameters<typeof call>][] = [
      [401, "GET", "/friends", undefined, { authorization: "Bearer nonsense" }],
      [401, "GET", "/friends", undefined, { authorization: "" }],
      [400, "GET", "/%zz"],
      [404, "GET", "/nothing"],
      [400, "GET", "/contacts?limit=-1"],
      [400, "GET", "/contacts?q=a&q=b"],
      [400, "GET", "/users/1%20OR%201"],
      [400, "POST", "/friends/request", "{", json],
      [400, "POST", "/friends/request", "[2]", json],
      [400, "POST", "/friends/request", "null", json],
      [400, "POST", "/friends/request", "", json],
      [400, "POST", "/friends/request", '{"receiverId":{"a":2}}', json],
      [400, "POST", "/friends/request", '{"__proto__":{"receiverId":2}}', json],
      [415, "POST", "/friends/request", "<a/>", { "content-type": "application/xml" }],
      [413, "POST", "/friends/request", tooLarge, json],
    ];
    for (const [status, ...sent] of calls) {
      // The request is on both sides of the comparison only to appear in the message of a failure.
      // Each refusal must also carry an error text with at least one letter, digit or underscore.
      expect([sent, await call(...sent)]).toMatchObject([
        sent,
        { status, body: { error: expect.stringMatching(/\w/) } },
      ]);
    }
    // User 999 doesn't exist, and the error must come in the language that the request asks for.
    const hindi = await call("GET", "/users/999", undefined, { "accept-language": "hi-IN" });
    expect(hindi.body.error).toMatch(/\p{Script=Devanagari}/u);
    // "%2e%2e" is ".." in percent-encoding, so both ways of writing a path out of the folder are
    // tried.
    for (const address of ["/uploads/../selvara.db", "/uploads/%2e%2e/selvara.db", "/test/push"]) {
      expect((await server.app.inject(address)).statusCode).not.toBe(200);
    }
  });
});

test("every URL of a screen serves the page, which knows its server's address", async () => {
  writeFileSync(path.join(folder, "index.html"), readFileSync(path.join(root, "public/index.html")));
  // The quote and the bracket would end the attribute and the tag if the server wrote them
  // unescaped.
  const settings = { webRoot: folder, testControls: true, appSettings: { APP_ENV: '">&' } };
  await withServer(settings, async ({ app }) => {
    // The page must name the host that the request was sent to, so a phone in the local network
    // gets an address it can reach.
    const open = (url: string) => app.inject({ url, headers: { host: "192.168.0.7:8080" } });
    const page = (await open("/chat/7?from=link")).body;
    // The pattern stops at the first quote. An unescaped one would cut the JSON short, and parsing
    // it would fail.
    const [, content = ""] = page.match(/<meta name="settings" content="([^"]*)"/) ?? [];
    // "&amp;" is decoded last, or a text that contains "&quot;" itself would turn into a quote.
    const told = JSON.parse(content.replaceAll("&quot;", '"').replaceAll("&amp;", "&"));
    expect(told).toMatchObject({
      API_BASE_URL: "http://192.168.0.7:8080",
      APP_ENV: '">&',
      TEST_CONTROLS: "1",
    });
    // A missing script must be a 404 and not the page, which a browser couldn't run as a script.
    expect((await open("/missing.js")).statusCode).toBe(404);
    const headers = { accept: "text/html,*/*;q=0.8" };
    // "a.b" looks like a file name, but a browser that accepts HTML must still get the page.
    for (const url of ["/rooms/join/a.b", "/auth/vk/callback?code=a.b", "/auth/telegram/callback?state=a"])
      expect((await app.inject({ url, headers })).body).toContain('<div id="root">');
  });
});

test("only the bundler's pages may call from another origin", async () => {
  await withServer({ devOrigin: "http://localhost:8081" }, async ({ app }) => {
    // OPTIONS with this header is the preflight that a browser sends before some calls to another
    // origin.
    const ask = (origin: string, method: "OPTIONS" | "GET") =>
      app.inject({
        method,
        url: "/api/friends",
        headers: { origin, "access-control-request-method": "GET" },
      });
    const { statusCode, headers } = await ask("http://localhost:8081", "OPTIONS");
    expect(statusCode).toBe(204);
    expect(headers["access-control-allow-headers"]).toContain("X-Request-ID");
    // Pages must be able to read errors too.
    const refused = await ask("http://localhost:8081", "GET");
    expect(refused.headers["access-control-allow-origin"]).toBe("http://localhost:8081");
    expect((await ask("http://elsewhere", "GET")).headers).not.toHaveProperty("access-control-allow-origin");
  });
});

test("phones are offered a new build once it is described", async () => {
  await withServer({ dataDir: folder }, async (server) => {
    const { get, post } = visit(server);
    expect((await get("/mobile-app/config")).body).toEqual({ androidRelease: null });
    const androidRelease = {
      downloadUrl: "https://a.b/c.apk",
      appVersion: "1.1",
      versionCode: 2,
      releaseNotes: "",
    };
    // Written while the server is running, so the description has to be picked up without a
    // restart.
    writeFileSync(path.join(folder, "android-release.json"), JSON.stringify(androidRelease));
    expect((await get("/mobile-app/config")).body).toEqual({ androidRelease });
    const event = { event: "prompt_shown", entrySource: "in_app" };
    expect((await post("/mobile-app/android-release/events", event)).status).toBe(200);
  });
});

test("production settings don't contain the developers' account", () => {
  const account = { DEV_LOGIN_EMAIL: "vera@selvara.local", DEV_LOGIN_PASSWORD: "selvara" };
  // NODE_ENV stays "test" in both cases, so it is APP_ENV alone that makes the difference.
  const tell = (APP_ENV: string) => readSettings({ NODE_ENV: "test", APP_ENV, ...account }).appSettings;
  expect(tell("development")).toMatchObject(account);
  expect(tell("production")).toEqual({ APP_ENV: "production" });
});

test(".env.example lists exactly the settings that are read", () => {
  const asked = new Set<string>();
  // The proxy notes each name that is read and returns undefined for it, so the result doesn't
  // depend on the machine's own environment.
  readSettings(new Proxy(process.env, { get: (_, name) => void asked.add(String(name)) }));
  const read = (file: string) => readFileSync(path.join(root, file), "utf8");
  // Only lines that start with a name and "=" count, so commented ones are ignored.
  const lines = Array.from(read(".env.example").matchAll(/^(\w+)=/gm), ([, name = ""]) => name);
  expect([...asked].filter((name) => !lines.includes(name))).toEqual([]);
  // Some are used by the phone app's build only.
  const phones = read("app.config.ts");
  // A listed name that the server doesn't read must at least occur somewhere in the text of
  // app.config.ts.
  expect(lines.filter((name) => !asked.has(name) && !phones.includes(name))).toEqual([]);
});
