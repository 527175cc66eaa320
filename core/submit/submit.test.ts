import { apiClient } from "core/api/apiClient";
import { ApiFailure, Declined, failureText, hasAdvice } from "core/api/failure";
import type { Json } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { updateNetworkConnectivity } from "core/network/networkHealth";
import { dialog } from "core/ui/dialog";
import { submit } from "./submit";

const reallyPost = apiClient.post;
const post = jest.spyOn(apiClient, "post");
const ask = jest.spyOn(dialog, "confirm");
type Facts = { status?: number; code?: "ERR_NETWORK" | "ECONNABORTED" | "ERR_BAD_RESPONSE" };
const fail = (facts: Facts, path = "/orders") =>
  post.mockRejectedValueOnce(new ApiFailure({ ...facts, request: { method: "POST", path } }));
const succeed = (data: object = {}) =>
  post.mockResolvedValueOnce({ data: data as Json, status: 200, headers: {} });

/** Doubts are stored, so each test uses another path. */
let last = 0;
const nextPath = () => `/requests/${++last}`;

beforeEach(() => {
  post.mockReset();
  ask.mockReset();
});

test("only idempotent requests are retried automatically, with the same request id", async () => {
  for (const _ of [1, 2]) fail({ code: "ERR_NETWORK" });
  succeed();
  await submit(nextPath(), {}, "retry", { pauses: [0, 10] });
  const ids = post.mock.calls.map(([, , options]) => options?.headers?.["x-request-id"]);
  expect(ids).toEqual([ids[0], ids[0], ids[0]]);

  fail({ code: "ECONNABORTED" }); // a slow server may still be processing it
  await expect(submit(nextPath(), {}, "retry")).rejects.toThrow("timeout");
  for (const whenLost of ["no retry", "ask"] as const) {
    fail({ code: "ERR_NETWORK" });
    await expect(submit(nextPath(), {}, whenLost)).rejects.toThrow("Network Error");
  }
  expect(post).toHaveBeenCalledTimes(6);
});

test.each<[string, Facts, string?]>([
  ["is lost", { code: "ERR_NETWORK" }],
  ["takes too long", { code: "ECONNABORTED" }],
  ["comes from a proxy", { status: 504 }],
  ["is unreadable", { status: 200, code: "ERR_BAD_RESPONSE" }],
])("if a response %s, the next order needs a confirmation", async (_, facts) => {
  const path = nextPath();
  const order = (note: string) => submit(path, { note }, "ask");
  fail(facts);
  const failure = await order("Ring the bell").catch((error) => error);
  expect(failureText(failure, getTranslation().t)).toBe(getTranslation().t("app.again.message"));
  ask.mockResolvedValueOnce(false).mockResolvedValue(true);
  await expect(order("Knock")).rejects.toThrow(Declined);
  for (const status of [429, 401, 400]) {
    fail({ status });
    await expect(order("Knock")).rejects.toMatchObject({ status });
  }
  succeed({ id: 7 });
  expect(await order("Knock")).toEqual({ id: 7 });
  expect(ask).toHaveBeenCalledTimes(5);
  succeed();
  await order("Another one");
  expect(ask).toHaveBeenCalledTimes(5);
});

test.each([
  ["stays offline", false],
  ["comes back online meanwhile", true],
])("if the device %s, a lost request needs a confirmation later: %s", async (_, isOnline) => {
  const path = nextPath();
  const connect = (isConnected: boolean) =>
    updateNetworkConnectivity({ isConnected, isInternetReachable: null, connectionType: "wifi" });
  connect(false);
  post.mockImplementationOnce(reallyPost);
  global.fetch = jest.fn(async () => {
    if (isOnline) connect(true);
    throw new TypeError("Failed to fetch");
  });
  const failure = await submit(path, {}, "ask").catch((error) => error);
  expect(hasAdvice(failure)).toBe(isOnline);
  connect(true);
  ask.mockResolvedValue(true);
  succeed();
  await submit(path, {}, "ask");
  expect(ask).toHaveBeenCalledTimes(isOnline ? 1 : 0);
});

test.each(["before", "after"])(
  "a lost request needs a confirmation later, even if another one of its kind has succeeded shortly %s",
  async (moment) => {
    const path = nextPath();
    const comment = (text: string) => submit(path, { text }, "ask");
    const pause = () => new Promise((resolve) => setTimeout(resolve, 20));
    const lost = new ApiFailure({ code: "ERR_NETWORK", request: { method: "POST", path } });
    const answer = { data: {}, status: 200, headers: {} };
    const ends: (() => void)[] = [];
    post.mockReturnValueOnce(new Promise((_, reject) => ends.push(() => reject(lost))));
    post.mockReturnValueOnce(new Promise((resolve) => ends.push(() => resolve(answer))));
    const outcomes = Promise.allSettled([comment("One"), comment("Two")]);
    await pause();
    for (const end of moment === "before" ? ends.reverse() : ends) {
      end();
      await pause();
    }
    expect(await outcomes).toMatchObject([{ reason: lost }, { status: "fulfilled" }]);
    ask.mockResolvedValue(false);
    await expect(comment("One")).rejects.toThrow(Declined);
  },
);

test("a request that failed during the token refresh needs no confirmation later", async () => {
  const path = nextPath();
  fail({ status: 502 }, "/auth/refresh");
  await expect(submit(path, {}, "ask")).rejects.toThrow(ApiFailure);
  succeed();
  await submit(path, {}, "ask");
  expect(ask).not.toHaveBeenCalled();
});

test("a request with an idempotency key is retried, and needs a confirmation if the retry is lost, too", async () => {
  const path = nextPath();
  let keys = 0;
  const buy = () => submit(path, { item: 1 }, { key: { field: "dedupKey", create: () => `key ${++keys}` } });
  fail({ code: "ERR_NETWORK" });
  fail({ code: "ERR_NETWORK" });
  await expect(buy()).rejects.toThrow("Network Error");
  ask.mockResolvedValue(true);
  succeed();
  await buy();
  expect(post.mock.calls.map(([, body]) => body)).toEqual([
    { item: 1, dedupKey: "key 1" },
    { item: 1, dedupKey: "key 1" },
    { item: 1, dedupKey: "key 2" },
  ]);
  expect(ask).toHaveBeenCalledTimes(1);
});

test("a rejected retry doesn't settle whether the first request went through", async () => {
  const path = nextPath();
  const buy = () => submit(path, {}, { key: { field: "dedupKey", create: () => "key" } });
  fail({ code: "ERR_NETWORK" });
  fail({ status: 429 });
  await expect(buy()).rejects.toMatchObject({ status: 429 });
  ask.mockResolvedValueOnce(false);
  await expect(buy()).rejects.toThrow(Declined);
});

test("while a request is pending, another one needs a confirmation only if it costs money", async () => {
  for (const [whenLost, questions] of [
    ["ask", 0],
    [{ price: 5 }, 1],
  ] as const) {
    const path = nextPath();
    post.mockReturnValue(new Promise(() => {}));
    ask.mockReset().mockResolvedValue(false);
    void submit(path, {}, whenLost);
    await new Promise((resolve) => setTimeout(resolve, 20));
    void submit(path, {}, whenLost).catch(() => {});
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(ask).toHaveBeenCalledTimes(questions);
  }
});

test("a changed price must be confirmed before the payment", async () => {
  const prices = [30, 35, 35];
  const write = jest.fn(String);
  const payment = { price: 25, readPrice: async () => prices.shift() ?? 0, write };
  ask.mockResolvedValue(true);
  succeed({ id: 1 });
  expect(await submit(nextPath(), {}, payment)).toEqual({ id: 1, paidPrice: 35 });
  expect(write.mock.calls).toEqual([[30], [35]]);
  expect(ask).toHaveBeenCalledTimes(2);

  ask.mockResolvedValue(false);
  await expect(submit(nextPath(), {}, { price: 25, readPrice: async () => 30 })).rejects.toThrow(Declined);
  expect(post).toHaveBeenCalledTimes(1);
});

test("an unconfirmed request is remembered after a restart", async () => {
  const path = nextPath();
  fail({ status: 504 });
  await submit(path, {}, "ask").catch(() => {});
  await jest.isolateModulesAsync(async () => {
    const { dialog } = await import("core/ui/dialog");
    const asking = jest.spyOn(dialog, "confirm").mockResolvedValue(false);
    await (await import("./submit")).submit(path, {}, "ask").catch(() => {});
    expect(asking).toHaveBeenCalledTimes(1);
  });
});
