import { apiClient } from "core/api/apiClient";
import { ApiFailure, Declined, failureText, hasAdvice } from "core/api/failure";
import type { Json } from "core/api/records";
import { getTranslation } from "core/language/useTranslation";
import { updateNetworkConnectivity } from "core/network/networkHealth";
import { dialog } from "core/ui/dialog";
import { submit } from "./submit";

const post = jest.spyOn(apiClient, "post");
const ask = jest.spyOn(dialog, "confirm");
type Facts = { status?: number; code?: "ERR_NETWORK" | "ECONNABORTED" | "ERR_BAD_RESPONSE" };
const fail = (facts: Facts, path = "/orders") =>
  post.mockRejectedValueOnce(new ApiFailure({ ...facts, request: { method: "POST", path } }));
const succeed = (data: object = {}) =>
  post.mockResolvedValueOnce({ data: data as Json, status: 200, headers: {} });

/** Doubts are stored, so each test has a path of its own. */
let last = 0;
const nextPath = () => `/deeds/${++last}`;

beforeEach(() => {
  post.mockReset();
  ask.mockReset();
});

test("only what may arrive twice is sent once more by itself, under the same id", async () => {
  fail({ code: "ERR_NETWORK" });
  succeed();
  await submit(nextPath(), {}, "retry");
  const [first, second] = post.mock.calls.map(([, , options]) => options?.headers?.["x-request-id"]);
  expect(second).toBe(first);

  fail({ code: "ECONNABORTED" }); // a slow server may still be at work
  await expect(submit(nextPath(), {}, "retry")).rejects.toThrow("timeout");
  for (const whenLost of ["no retry", "ask"] as const) {
    fail({ code: "ERR_NETWORK" });
    await expect(submit(nextPath(), {}, whenLost)).rejects.toThrow("Network Error");
  }
  expect(post).toHaveBeenCalledTimes(5);
});

test.each<[string, Facts, string?]>([
  ["is lost", { code: "ERR_NETWORK" }],
  ["takes too long", { code: "ECONNABORTED" }],
  ["comes from a gateway", { status: 504 }],
  ["can't be read", { status: 200, code: "ERR_BAD_RESPONSE" }],
])("when the answer %s, the next order asks first, whatever was turned away meanwhile", async (_, facts) => {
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

test("without a network nothing leaves the device, and nothing is in doubt", async () => {
  const path = nextPath();
  const connect = (isConnected: boolean) =>
    updateNetworkConnectivity({ isConnected, isInternetReachable: null, connectionType: "wifi" });
  connect(false);
  fail({ code: "ERR_NETWORK" });
  const failure = await submit(path, {}, "ask").catch((error) => error);
  expect(hasAdvice(failure)).toBe(false);
  connect(true);
  succeed();
  await submit(path, {}, "ask");
  expect(ask).not.toHaveBeenCalled();
});

test("a request that never got past the renewal of its token leaves no doubt", async () => {
  const path = nextPath();
  fail({ status: 502 }, "/auth/refresh");
  await expect(submit(path, {}, "ask")).rejects.toThrow(ApiFailure);
  succeed();
  await submit(path, {}, "ask");
  expect(ask).not.toHaveBeenCalled();
});

test("a request with a key is sent once more under it, and is asked about if that is lost too", async () => {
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

test("a retry that is turned away tells nothing of the first try", async () => {
  const path = nextPath();
  const buy = () => submit(path, {}, { key: { field: "dedupKey", create: () => "key" } });
  fail({ code: "ERR_NETWORK" });
  fail({ status: 429 });
  await expect(buy()).rejects.toMatchObject({ status: 429 });
  ask.mockResolvedValueOnce(false);
  await expect(buy()).rejects.toThrow(Declined);
});

test("a request that is still under way holds up the next one only if that costs money", async () => {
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

test("nobody pays a price that has changed since they read it", async () => {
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

test("the doubt outlasts a restart of the app", async () => {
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
