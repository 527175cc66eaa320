/*
 * Runs the client against a fake `fetch`, with the real token storage and refresh. Each test
 * defines `answer`, which decides by path and token what the server returns, and then checks the
 * outcome, the stored tokens and the requests in `sent`. The stored token is "old" at the start
 * and a refresh usually brings "new", so a server that accepts only "new" forces a refresh.
 * Several tests change the session while a request is under way.
 */
import { i18n } from "core/language/i18n";
import * as networkHealth from "core/network/networkHealth";
import { clearAuthTokens, getAuthTokens, saveAuthTokens } from "core/session/tokens";
import { apiClient } from "./apiClient";
import { API_PATH } from "./config";
import { Declined } from "./failure";

interface Sent {
  path: string;
  headers: Record<string, string>;
  body: Record<string, unknown>;
}

let sent: Sent[];
/** Fake server: returns a status and a body for each request. */
let answer: (request: Sent) => Promise<[status: number, body: unknown]>;

/**
 * Compares the whole path, including a query.
 */
const sentTo = (path: string) => sent.filter((request) => request.path === path);
const isFresh = ({ headers }: Sent) => headers.authorization === "Bearer new";

beforeEach(async () => {
  sent = [];
  // Paths of our own server are recorded without the base address, other addresses in full. A
  // request without a body is recorded with `null`.
  global.fetch = jest.fn(async (address, init) => {
    const { headers, body = "null" } = init as { headers: Sent["headers"]; body?: string };
    const request = { path: String(address).replace(API_PATH, ""), headers, body: JSON.parse(body) };
    // Recorded before the answer is known, so requests that fail or hang are counted too.
    sent.push(request);
    const [status, content] = await answer(request);
    return new Response(JSON.stringify(content), { status });
  });
  // The session id 7 has to come back in the refresh request.
  await saveAuthTokens({ accessToken: "old", refreshToken: "r1", sessionId: 7 });
});

test("requests rejected with a 401 at the same time share one token refresh, and each is retried once", async () => {
  answer = async (request) => {
    if (request.path === "/auth/refresh") return [200, { accessToken: "new", refreshToken: "r2" }];
    return isFresh(request) ? [200, { path: request.path }] : [401, {}];
  };
  const answers = await Promise.all([apiClient.get("/a"), apiClient.get("/b")]);
  expect(answers.map(({ data }) => data.path)).toEqual(["/a", "/b"]);
  // The exact comparison also shows that the refresh carries neither the expired token nor a
  // request id.
  expect(sentTo("/auth/refresh")).toEqual([
    {
      path: "/auth/refresh",
      headers: { "Content-Type": "application/json" },
      body: { refreshToken: "r1", sessionId: 7, deviceId: expect.any(String) },
    },
  ]);
  const [first, second] = sentTo("/a");
  // The retry repeats the first attempt's request id, as `send` creates the headers once for both.
  expect(second?.headers["x-request-id"]).toBe(first?.headers["x-request-id"]);
  // The response had no session id, so the old one is removed.
  expect(await getAuthTokens()).toEqual({ accessToken: "new", refreshToken: "r2" });
});

test("a request rejected with its new token as well fails for the caller", async () => {
  // This refresh names its token `token` instead of `accessToken`. The second request to `/a`
  // shows that it is accepted as well.
  answer = async ({ path }) => (path === "/auth/refresh" ? [200, { token: "new" }] : [401, { error: "No" }]);
  await expect(apiClient.get("/a")).rejects.toMatchObject({ status: 401, words: "No" });
  expect(sentTo("/a")).toHaveLength(2);
  expect(sentTo("/auth/refresh")).toHaveLength(1);
});

test("a rejected refresh ends the session, a network error or a server error doesn't", async () => {
  answer = async ({ path }) => {
    // The refresh itself fails here, and the caller gets that failure instead of the 401 that led
    // to it.
    if (path === "/auth/refresh") throw new TypeError("Failed to fetch");
    return [401, {}];
  };
  await expect(apiClient.get("/a")).rejects.toMatchObject({ code: "ERR_NETWORK" });
  // These statuses don't say that the refresh token is invalid, so the user has to stay signed in.
  for (const status of [429, 502, 503]) {
    answer = async ({ path }) => [path === "/auth/refresh" ? status : 401, {}];
    await expect(apiClient.get("/a")).rejects.toMatchObject({ status });
  }
  expect(await getAuthTokens()).toMatchObject({ refreshToken: "r1" });

  // With a 403 the refresh token is refused: the stored tokens are removed, and the caller gets
  // the 401 of its own request.
  answer = async ({ path }) => [path === "/auth/refresh" ? 403 : 401, {}];
  await expect(apiClient.get("/a")).rejects.toMatchObject({ status: 401 });
  expect(await getAuthTokens()).toBeUndefined();
});

test("a token refresh that hangs times out like any other request", async () => {
  answer = async ({ path }) => (path === "/auth/refresh" ? new Promise(() => {}) : [401, {}]);
  // Has to come before the requests, so that their timeouts run on the fake clock.
  jest.useFakeTimers();
  // Both calls wait for the same hanging refresh. `allSettled` handles their rejections before the
  // clock moves on, so neither counts as unhandled.
  const asked = Promise.allSettled([apiClient.get("/a"), apiClient.get("/b")]);
  await jest.advanceTimersByTimeAsync(15_000);
  jest.useRealTimers();
  const late = { status: "rejected", reason: expect.objectContaining({ code: "ECONNABORTED" }) };
  expect(await asked).toEqual([late, late]);
  expect(await getAuthTokens()).toMatchObject({ refreshToken: "r1" });
});

test("a plain-text answer reads as an empty record, but the log-in page of a Wi-Fi network is an error", async () => {
  const answers = ["OK", "", "<!doctype html><title>Wi-Fi</title>"].map(
    (text) => async () => new Response(text),
  );
  // These answers replace the fake server for one call each and are used up in this order, so the
  // requests below have to run one after the other.
  for (const next of answers) jest.mocked(fetch).mockImplementationOnce(next);
  expect([(await apiClient.get("/a")).data, (await apiClient.get("/a")).data]).toEqual([{}, {}]);
  await expect(apiClient.get("/a")).rejects.toMatchObject({ code: "ERR_BAD_RESPONSE" });
});

test("callers can set their own token and request id, and can handle a 401 themselves", async () => {
  answer = async () => [401, {}];
  const headers = { Authorization: "Bearer own", "X-Request-ID": "mine" };
  // The undefined `city` is left out of the address, and the `&` in `q` is encoded so that it
  // doesn't start another parameter.
  const options = { headers, __skipAuthRetry: true, query: { page: 2, city: undefined, q: "a&b" } };
  await expect(apiClient.get("/a", options)).rejects.toMatchObject({ status: 401 });
  // A single entry shows that there was neither a refresh nor a retry. The caller's headers
  // replace ours although they are spelled with capitals.
  expect(sent).toEqual([
    {
      path: "/a?page=2&q=a%26b",
      headers: { "accept-language": i18n.language, authorization: "Bearer own", "x-request-id": "mine" },
      body: null,
    },
  ]);
});

describe("a token refresh that completes after", () => {
  // Runs `happens` after the refresh request has reached the server but before its response, so
  // the new tokens arrive in a session that has changed.
  const refreshMeanwhile = (happens: () => Promise<unknown>) => {
    answer = async (request) => {
      if (request.path !== "/auth/refresh") return isFresh(request) ? [200, {}] : [401, {}];
      await happens();
      return [200, { accessToken: "new", refreshToken: "r2" }];
    };
    return apiClient.post("/messages", { text: "Hello" });
  };

  test("a sign-out doesn't sign in again", async () => {
    // The late tokens are discarded, and the caller gets the 401 of its first attempt.
    await expect(refreshMeanwhile(clearAuthTokens)).rejects.toMatchObject({ status: 401 });
    expect(await getAuthTokens()).toBeUndefined();
  });

  test("another sign-in changes nothing, and no request goes out for the new account", async () => {
    const next = { accessToken: "next", refreshToken: "n1" };
    await expect(refreshMeanwhile(() => saveAuthTokens(next))).rejects.toMatchObject({ status: 401 });
    expect(await getAuthTokens()).toEqual(next);
    // Only the first attempt was sent: a retry would have posted the old account's message as the
    // new one.
    expect(sentTo("/messages")).toHaveLength(1);
  });
});

test("an operation of several requests doesn't continue after another account has signed in", async () => {
  let arrive = () => {};
  // Holds back the responses to requests with a token until the test calls `arrive`.
  const network = new Promise<void>((resolve) => (arrive = resolve));
  answer = async ({ headers }) => {
    if (!headers.authorization) return [401, {}];
    await network;
    return [200, { url: "/photo.jpg" }];
  };
  const publish = async () => {
    await apiClient.post("/photos");
    await apiClient.post("/ads");
  };
  // Ignores the failure of its first request, so here the second one has to be stopped by itself.
  const publishWithoutPhoto = async () => {
    await apiClient.post("/photos").catch(() => {});
    await apiClient.post("/ads");
  };
  const operations = Promise.allSettled([publish(), publishWithoutPhoto()]);
  // Gives both uploads time to reach the server before the sign-out.
  await new Promise((resolve) => setTimeout(resolve));
  await clearAuthTokens();
  await saveAuthTokens({ accessToken: "next" });
  arrive();
  // A `Declined`, not an `ApiFailure`: the server did answer the uploads with a 200, but for a
  // session that is over.
  const stopped = { status: "rejected", reason: expect.any(Declined) };
  expect(await operations).toEqual([stopped, stopped]);
  expect(sentTo("/photos")).toHaveLength(2);
  // Neither operation may have used the next account's token.
  expect(sent.filter(({ headers }) => headers.authorization === "Bearer next")).toEqual([]);
});

test("deleting the account returns its response, even if the token had just expired", async () => {
  answer = async (request) => {
    if (request.path === "/auth/refresh") return [200, { accessToken: "new" }];
    if (!isFresh(request)) return [401, {}];
    // Lets the session end while the retried deletion is still waiting for its response. The first
    // attempt, with the old token, got a 401 and caused the refresh.
    await new Promise((resolve) => setTimeout(resolve));
    await clearAuthTokens(); // the WebSocket was faster
    return [200, { ok: true }];
  };
  expect((await apiClient.delete("/account", { endsSession: true })).data).toEqual({ ok: true });
});

test("third-party services get no token, and their 401 doesn't trigger a refresh", async () => {
  answer = async () => [401, {}];
  // A full address of another server isn't an own request, so `send` passes it on without reading
  // the token.
  await expect(apiClient.get("https://places.example/search")).rejects.toMatchObject({ status: 401 });
  expect(sent).toHaveLength(1);
  expect(sent[0]?.headers.authorization).toBeUndefined();
});

const silence = () => new Promise<never>(() => {});
/**
 * A function, so that the rejected promise is created only when the request is made and has a
 * handler by then.
 */
const networkError = () => Promise.reject(new TypeError("Failed to fetch"));

// The last column holds what is reported. A cancelled request says nothing about the network, and
// a 500 shows that the server was reached, so neither is reported. The 500 has no error code
// either.
test.each([
  ["a timeout", silence, { timeout: 5 }, "ECONNABORTED", ["timeout"]],
  ["a network error", networkError, {}, "ERR_NETWORK", ["network"]],
  ["a request that the app cancelled", silence, { signal: AbortSignal.abort() }, "ERR_CANCELED", []],
  ["a server error", async () => [500, {}], {}, undefined, []],
] as const)("%s is reported correctly to networkHealth", async (_, behaviour, options, code, reports) => {
  // The rows share one spy, so the calls of the row before have to be cleared.
  const report = jest.spyOn(networkHealth, "reportNetworkFailure").mockReset();
  answer = behaviour as typeof answer;
  await expect(apiClient.get("/a", options)).rejects.toMatchObject({ code });
  expect(report.mock.calls.flat()).toEqual(reports);
});
