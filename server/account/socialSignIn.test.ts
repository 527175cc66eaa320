/*
 * Plays whole sign-ins through VK, Telegram and Google against the server's own provider pages
 * under /outside. `choose` acts as the person at the provider and returns what the redirect
 * carries; the tests then hand that to the login, exchange or link routes, often altered, late or
 * twice. Refused attempts usually come before the valid one, which also shows that a refusal
 * doesn't use the sign-in up.
 */
import { createHash } from "node:crypto";
import { type RunningServer, startServer } from "../index";
import { signIn, visit } from "../testing/visitor";

let server: RunningServer;
// Each test gets its own server, because they move the clock and link accounts that others expect
// to be free.
beforeEach(async () => {
  server = await startServer();
});
afterEach(() => server.close());

const minute = 60_000;
/**
 * Many different failures share this answer, so a client can't tell which check refused it.
 */
const over = { status: 400, body: { error: "This sign-in is over. Please start again." } };
const deviceId = "phone";

/**
 * Opens a sign-in page, follows the link of the given person ("" to decline) and returns the parameters of the
 * redirect.
 */
async function choose(page: string, person: string): Promise<URLSearchParams> {
  const { body } = await server.app.inject(page);
  // The page escapes "&" inside its links; without undoing that, the query parameters would be
  // misread.
  const links = Array.from(body.matchAll(/href="([^"]+)"/g), ([, link = ""]) =>
    link.replaceAll("&#38;", "&"),
  );
  // Declining looks different at each provider: a link with an error parameter, or one that ends
  // with an empty person.
  const link = links.find((address) =>
    person ? address.includes(person) : address.match(/error=|person=$/),
  );
  if (!link) throw new Error(`No such person on the page: ${body}`);
  const target = new URL(link, new URL(page, server.url));
  // A link that leaves the provider's pages is already the redirect. Otherwise the server is
  // asked, and the answer is in its Location header, which must be a full URL here.
  if (!target.pathname.startsWith("/outside/")) return target.searchParams;
  const { headers } = await server.app.inject(target.pathname + target.search);
  return new URL(String(headers.location)).searchParams;
}

/**
 * `more` is spread last, so it can replace a default such as redirect_uri as well as add a
 * parameter.
 */
function vkPage(state: string, more = {}) {
  const redirect_uri = "selvara://auth/vk/callback";
  return `/outside/vk/authorize?${new URLSearchParams({ client_id: "7", redirect_uri, state, ...more })}`;
}
const vkBody = (answer: URLSearchParams) => ({
  code: answer.get("code"),
  clientId: "7",
  platform: "ios",
  deviceId,
});

describe("VK", () => {
  const enter = (body: object) => visit(server).post("/auth/vk/login", body);

  test("the same person comes back to the same account", async () => {
    const first = await choose(vkPage("one"), "olga");
    expect(first.get("state")).toBe("one");
    const { body } = await enter(vkBody(first));
    expect(body).toMatchObject({
      user: { karmicName: "Ольга Лебедева", email: "olga@vk.example", isProfileComplete: false },
      accessToken: expect.any(String),
      sessionId: expect.any(Number),
    });
    // A new state and a new code, yet the account is found again by the person.
    const again = await enter(vkBody(await choose(vkPage("two"), "olga")));
    expect(again.body.user.ID).toBe(body.user.ID);

    // The name is known already, so the profile form doesn't send it.
    const added = await visit(server, again.body.accessToken).call("PUT", "/update-profile", {
      city: "Tver",
    });
    expect(added.body.user).toMatchObject({ karmicName: "Ольга Лебедева", isProfileComplete: true });
  });

  test("a state is valid for one sign-in, within ten minutes, in the app that began it", async () => {
    // The page gets only the hash of the secret; the login must later show the secret itself,
    // "secret", for the two to match.
    const code_challenge = createHash("sha256").update("secret").digest("base64url");
    const answer = await choose(vkPage("one", { code_challenge }), "olga");
    const body = {
      ...vkBody(answer),
      state: "one",
      vkDeviceId: answer.get("device_id"),
      codeVerifier: "secret",
    };
    // Each case spoils one field of an otherwise valid request. The valid one succeeds afterwards,
    // so wrong tries don't spend the code.
    for (const wrong of [
      { codeVerifier: "guess" },
      { state: "two" },
      { clientId: "8" },
      { code: "made.olga" },
    ]) {
      expect(await enter({ ...body, ...wrong })).toEqual(over);
    }
    expect((await enter(body)).status).toBe(200);
    expect(await enter(body)).toEqual(over);
    // A used state can't be opened again either: the page has no links, and `choose` puts its text
    // into the error.
    await expect(choose(vkPage("one"), "thomas")).rejects.toThrow("This sign-in is over");

    const late = await choose(vkPage("three"), "olga");
    // Ten minutes exactly is already too late.
    server.core.clock.advance(10 * minute);
    expect(await enter(vkBody(late))).toEqual(over);
  });

  test("declining returns the reason, and no code is sent to a foreign page", async () => {
    const answer = await choose(vkPage("one"), "");
    expect(Object.fromEntries(answer)).toEqual({
      error: "access_denied",
      error_description: "You did not let Selvara in",
      state: "one",
    });
    // The answer must be an error and not a redirect, since a redirect would carry the code to
    // that page.
    const page = vkPage("two", { redirect_uri: "https://elsewhere.example/auth/vk/callback" });
    expect((await server.app.inject(page)).statusCode).toBe(400);
  });
});

describe("Telegram", () => {
  const start = async () => (await visit(server).post("/auth/telegram/mobile/start", { deviceId })).body;
  const exchange = (answer: object, device = deviceId) =>
    visit(server).post("/auth/telegram/mobile/exchange", { ...answer, deviceId: device });
  /** The parameters of the redirect from Telegram. */
  const answerAs = async (person: string, attempt: { launchUrl: string }) =>
    Object.fromEntries(await choose(pageOf(attempt), person));
  // Drops the scheme and host, leaving the path that `inject` is given.
  const pageOf = ({ launchUrl }: { launchUrl: string }) => launchUrl.replace(/^http:\/\/[^/]+/, "");

  test("a sign-in waits for the answer, and is valid once, on one device", async () => {
    const attempt = await start();
    const notReady = {
      errorCode: "TELEGRAM_MOBILE_AUTH_NOT_READY",
      error: "Telegram mobile auth is not ready yet",
    };
    // Before an answer the client gets 409 and may ask again, unlike the final 400.
    expect(await exchange(attempt)).toEqual({ status: 409, body: notReady });
    const answer = await answerAs("meera", attempt);
    expect(answer.state).toBe(attempt.state);
    expect(await answerAs("meera", attempt)).toEqual(answer); // a hasty second tap
    // The wrong device is refused without deleting the attempt, so the right one succeeds next.
    expect(await exchange(answer, "another phone")).toEqual(over);
    const { status, body } = await exchange(answer);
    expect(status).toBe(200);
    expect(body.user).toMatchObject({ telegramFirstName: "मीरा", telegramLastName: "जोशी" });
    expect(await exchange(answer)).toEqual(over);
  });

  test("an attacker who sends a sign-in link to somebody doesn't get into their account", async () => {
    // An Origin header marks a browser, so the callback is a bare path instead of the app's own
    // scheme.
    const headers = { origin: "http://elsewhere.example", host: "elsewhere.example" };
    const payload = { deviceId };
    const url = "/api/auth/telegram/mobile/start";
    const attempt = (await server.app.inject({ method: "POST", url, headers, payload })).json();
    const answer = `/outside/telegram/answer?state=${attempt.state}&person=`;
    const { location = "" } = (await server.app.inject(`${answer}olga`)).headers;
    expect(location).toMatch(/^\/auth\/telegram\/callback\?/); // with a host, it could lead to the attacker
    // Whoever began the sign-in knows its state, but the code went only to the browser that
    // answered. Without it an answered attempt counts as over, not as waiting.
    expect(await exchange(attempt)).toEqual(over);
    // A second, different answer doesn't replace the first, and its redirect has no code.
    const own = (await server.app.inject(`${answer}thomas`)).headers.location ?? "";
    const { searchParams } = new URL(own, server.url);
    expect(await exchange(Object.fromEntries(searchParams))).toEqual(over);
  });

  test("declined and expired sign-ins sign nobody in", async () => {
    const refused = await start();
    const refusal = await answerAs("", refused);
    expect(await exchange(await answerAs("meera", refused))).toEqual(over); // declining is final
    // The first answer's redirect does carry a code, so the exchange gets as far as the refusal
    // and reports 403.
    expect((await exchange(refusal)).status).toBe(403);

    const late = await start();
    const answer = await answerAs("meera", late);
    // Moves the clock to the very moment of expiry, which no longer counts as valid.
    server.core.clock.advance(Date.parse(late.expiresAt) - server.core.clock.now());
    expect(await exchange(answer)).toEqual(over);
  });

  test("a link request belongs to the user who began it, and can't be used to sign in", async () => {
    const [vera, arjun] = [signIn(server, "vera"), signIn(server, "arjun")];
    const attempt = (await vera.post("/auth/telegram/link/start", { deviceId })).body;
    const link = (who: typeof vera, answer: object) =>
      who.post("/auth/telegram/link", { ...answer, deviceId });
    expect((await link(vera, attempt)).status).toBe(409);
    const answer = await answerAs("thomas", attempt);
    // The answer is complete, but the attempt is stored for Vera: Arjun's ID doesn't match it, nor
    // does the missing user of a plain sign-in. Her own request without the code fails too.
    expect(await link(arjun, answer)).toEqual(over);
    expect(await exchange(answer)).toEqual(over);
    expect(await link(vera, attempt)).toEqual(over);
    const { body } = await link(vera, answer);
    expect(body.user.ID).toBe(vera.user.ID);
    expect(body.providers.providers[2]).toEqual({ provider: "telegram", linked: true, label: "Thomas Reed" });

    // The other way round: a sign-in attempt has no user, so a signed-in user can't link with it.
    const signInAttempt = await start();
    expect(await link(arjun, await answerAs("olga", signInAttempt))).toEqual(over);
  });
});

describe("linked accounts", () => {
  const idToken = "google-stand-in.olga";

  test("an account at a provider opens one account here", async () => {
    const [vera, arjun] = [signIn(server, "vera"), signIn(server, "arjun")];
    // Linking the same Google account twice is harmless. It is a conflict if another user has it,
    // or if Vera, who has one already, brings a second.
    for (const _ of [1, 2]) expect((await vera.post("/auth/google/link", { idToken })).status).toBe(200);
    expect((await arjun.post("/auth/google/link", { idToken })).status).toBe(409);
    expect((await vera.post("/auth/google/link", { idToken: "google-stand-in.meera" })).status).toBe(409);
    const { body } = await visit(server).post("/auth/google/login", { idToken, deviceId });
    expect(body.user.ID).toBe(vera.user.ID);
    // "__proto__" exists on every plain object, so a careless lookup by name would take it for a
    // person.
    for (const wrong of ["", "google-stand-in.", "google-stand-in.__proto__", "eyJhbGciOiJub25lIn0.e30."]) {
      expect(await visit(server).post("/auth/google/login", { idToken: wrong, deviceId })).toEqual(over);
    }
  });

  test("the last way to sign in can't be unlinked, and a password counts as one", async () => {
    const vera = signIn(server, "vera");
    await vera.post("/auth/google/link", { idToken });
    // The second pass unlinks what is already gone and must give the same result.
    for (const _ of [1, 2]) {
      const { body } = await vera.call("DELETE", "/auth/providers/google");
      expect(body.providers).toEqual((await vera.get("/auth/providers")).body);
      expect(body.providers).toMatchObject({ hasPassword: true, providers: [{ linked: false }, {}, {}] });
    }

    // Olga's Google account is free again, so this login opens a new account, which has no
    // password and only this one way in.
    const { accessToken } = (await visit(server).post("/auth/google/login", { idToken, deviceId })).body;
    const olga = visit(server, accessToken);
    expect((await olga.get("/auth/providers")).body.hasPassword).toBe(false);
    const refused = { status: 409, body: { errorCode: "AUTH_PROVIDER_LAST_METHOD" } };
    expect(await olga.call("DELETE", "/auth/providers/google")).toMatchObject(refused);
    // VK was never linked, so nothing is lost and the request succeeds; "password" isn't a
    // provider and is refused as bad input.
    expect((await olga.call("DELETE", "/auth/providers/vk")).status).toBe(200);
    expect((await olga.call("DELETE", "/auth/providers/password")).status).toBe(400);
  });

  test("an email that already has an account doesn't open it through a provider", async () => {
    server.core.accounts.create({ email: "olga@google.example" }, "a password");
    const people = server.core.accounts.count();
    const answer = await visit(server).post("/auth/google/login", { idToken, deviceId });
    expect(answer).toMatchObject({
      status: 409,
      body: { error: expect.stringContaining("olga@google.example") },
    });
    // The refusal must come before anything is created.
    expect(server.core.accounts.count()).toBe(people);
  });
});
