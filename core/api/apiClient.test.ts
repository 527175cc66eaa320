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
/** Stands in for the server: gives a status and a body for each request. */
let answer: (request: Sent) => Promise<[status: number, body: unknown]>;

const sentTo = (path: string) => sent.filter((request) => request.path === path);
const isFresh = ({ headers }: Sent) => headers.authorization === "Bearer new";

beforeEach(async () => {
  sent = [];
  global.fetch = jest.fn(async (address, init) => {
    const { headers, body = "null" } = init as { headers: Sent["headers"]; body?: string };
    const request = { path: String(address).replace(API_PATH, ""), headers, body: JSON.parse(body) };
    sent.push(request);
    const [status, content] = await answer(request);
    return new Response(JSON.stringify(content), { status });
  });
  await saveAuthTokens({ accessToken: "old", refreshToken: "r1", sessionId: 7 });
});

test("requests refused together share one refresh, and each goes out once more", async () => {
  answer = async (request) => {
    if (request.path === "/auth/refresh") return [200, { accessToken: "new", refreshToken: "r2" }];
    return isFresh(request) ? [200, { path: request.path }] : [401, {}];
  };
  const answers = await Promise.all([apiClient.get("/a"), apiClient.get("/b")]);
  expect(answers.map(({ data }) => data.path)).toEqual(["/a", "/b"]);
  expect(sentTo("/auth/refresh")).toEqual([
    {
      path: "/auth/refresh",
      headers: { "Content-Type": "application/json" },
      body: { refreshToken: "r1", sessionId: 7, deviceId: expect.any(String) },
    },
  ]);
  const [first, second] = sentTo("/a");
  expect(second?.headers["x-request-id"]).toBe(first?.headers["x-request-id"]);
  // The answer brought no session id: what it lacks is forgotten.
  expect(await getAuthTokens()).toEqual({ accessToken: "new", refreshToken: "r2" });
});

test("a request that is refused with its new token too reaches the caller", async () => {
  answer = async ({ path }) => (path === "/auth/refresh" ? [200, { token: "new" }] : [401, { error: "No" }]);
  await expect(apiClient.get("/a")).rejects.toMatchObject({ status: 401, words: "No" });
  expect(sentTo("/a")).toHaveLength(2);
  expect(sentTo("/auth/refresh")).toHaveLength(1);
});

test("a refusal to refresh ends the session, a lost line or a server in trouble doesn't", async () => {
  answer = async ({ path }) => {
    if (path === "/auth/refresh") throw new TypeError("Failed to fetch");
    return [401, {}];
  };
  await expect(apiClient.get("/a")).rejects.toMatchObject({ code: "ERR_NETWORK" });
  for (const status of [429, 502, 503]) {
    answer = async ({ path }) => [path === "/auth/refresh" ? status : 401, {}];
    await expect(apiClient.get("/a")).rejects.toMatchObject({ status });
  }
  expect(await getAuthTokens()).toMatchObject({ refreshToken: "r1" });

  answer = async ({ path }) => [path === "/auth/refresh" ? 403 : 401, {}];
  await expect(apiClient.get("/a")).rejects.toMatchObject({ status: 401 });
  expect(await getAuthTokens()).toBeUndefined();
});

test("a refresh that hangs holds nobody back for longer than any other request", async () => {
  answer = async ({ path }) => (path === "/auth/refresh" ? new Promise(() => {}) : [401, {}]);
  jest.useFakeTimers();
  const asked = Promise.allSettled([apiClient.get("/a"), apiClient.get("/b")]);
  await jest.advanceTimersByTimeAsync(15_000);
  jest.useRealTimers();
  const late = { status: "rejected", reason: expect.objectContaining({ code: "ECONNABORTED" }) };
  expect(await asked).toEqual([late, late]);
  expect(await getAuthTokens()).toMatchObject({ refreshToken: "r1" });
});

test("a bare word is as good an answer as an empty record, but a hotel's log-in page is none", async () => {
  const answers = ["OK", "", "<!doctype html><title>Wi-Fi</title>"].map(
    (text) => async () => new Response(text),
  );
  for (const next of answers) jest.mocked(fetch).mockImplementationOnce(next);
  expect([(await apiClient.get("/a")).data, (await apiClient.get("/a")).data]).toEqual([{}, {}]);
  await expect(apiClient.get("/a")).rejects.toMatchObject({ code: "ERR_BAD_RESPONSE" });
});

test("callers may send a token and an id of their own, and take a refusal for an answer", async () => {
  answer = async () => [401, {}];
  const headers = { Authorization: "Bearer own", "X-Request-ID": "mine" };
  const options = { headers, __skipAuthRetry: true, query: { page: 2, city: undefined, q: "a&b" } };
  await expect(apiClient.get("/a", options)).rejects.toMatchObject({ status: 401 });
  expect(sent).toEqual([
    {
      path: "/a?page=2&q=a%26b",
      headers: { "accept-language": i18n.language, authorization: "Bearer own", "x-request-id": "mine" },
      body: null,
    },
  ]);
});

describe("an answer to the refresh that comes after", () => {
  const refreshMeanwhile = (happens: () => Promise<unknown>) => {
    answer = async (request) => {
      if (request.path !== "/auth/refresh") return isFresh(request) ? [200, {}] : [401, {}];
      await happens();
      return [200, { accessToken: "new", refreshToken: "r2" }];
    };
    return apiClient.post("/messages", { text: "Hello" });
  };

  test("a sign-out doesn't sign in again", async () => {
    await expect(refreshMeanwhile(clearAuthTokens)).rejects.toMatchObject({ status: 401 });
    expect(await getAuthTokens()).toBeUndefined();
  });

  test("another sign-in changes nothing, and nothing goes out in the new name", async () => {
    const next = { accessToken: "next", refreshToken: "n1" };
    await expect(refreshMeanwhile(() => saveAuthTokens(next))).rejects.toMatchObject({ status: 401 });
    expect(await getAuthTokens()).toEqual(next);
    expect(sentTo("/messages")).toHaveLength(1);
  });
});

test("work of several steps that somebody has begun never goes on in the next person's name", async () => {
  let arrive = () => {};
  const line = new Promise<void>((resolve) => (arrive = resolve));
  answer = async ({ headers }) => {
    if (!headers.authorization) return [401, {}];
    await line;
    return [200, { url: "/photo.jpg" }];
  };
  const publish = async () => {
    await apiClient.post("/photos");
    await apiClient.post("/ads");
  };
  const publishWithoutPhoto = async () => {
    await apiClient.post("/photos").catch(() => {});
    await apiClient.post("/ads");
  };
  const works = Promise.allSettled([publish(), publishWithoutPhoto()]);
  await new Promise((resolve) => setTimeout(resolve));
  await clearAuthTokens();
  await saveAuthTokens({ accessToken: "next" });
  arrive();
  const stopped = { status: "rejected", reason: expect.any(Declined) };
  expect(await works).toEqual([stopped, stopped]);
  expect(sentTo("/photos")).toHaveLength(2);
  expect(sent.filter(({ headers }) => headers.authorization === "Bearer next")).toEqual([]);
});

test("whoever deletes the account hears of it, also when the token had just run out", async () => {
  answer = async (request) => {
    if (request.path === "/auth/refresh") return [200, { accessToken: "new" }];
    if (!isFresh(request)) return [401, {}];
    await new Promise((resolve) => setTimeout(resolve));
    await clearAuthTokens(); // the socket was faster
    return [200, { ok: true }];
  };
  expect((await apiClient.delete("/account", { endsSession: true })).data).toEqual({ ok: true });
});

test("services of others get no token, and their refusals are answers", async () => {
  answer = async () => [401, {}];
  await expect(apiClient.get("https://places.example/search")).rejects.toMatchObject({ status: 401 });
  expect(sent).toHaveLength(1);
  expect(sent[0]?.headers.authorization).toBeUndefined();
});

const silence = () => new Promise<never>(() => {});
const lostLine = () => Promise.reject(new TypeError("Failed to fetch"));

test.each([
  ["a server that doesn't answer", silence, { timeout: 5 }, "ECONNABORTED", ["timeout"]],
  ["a lost line", lostLine, {}, "ERR_NETWORK", ["network"]],
  ["a request that the app gave up", silence, { signal: AbortSignal.abort() }, "ERR_CANCELED", []],
  ["a broken server", async () => [500, {}], {}, undefined, []],
] as const)("%s counts rightly against the network", async (_, behaviour, options, code, reports) => {
  const report = jest.spyOn(networkHealth, "reportNetworkFailure").mockReset();
  answer = behaviour as typeof answer;
  await expect(apiClient.get("/a", options)).rejects.toMatchObject({ code });
  expect(report.mock.calls.flat()).toEqual(reports);
});
