/*
 * Scripts the answers of a mocked `apiClient.post` and of the confirm dialog, to pin down what
 * `submit` does when it can't know whether a deed arrived. `hearSkills` decides which server is
 * being played: one with `repeats` gets the same `x-request-id` again, while for any other the app
 * looks at what is there or asks the person. Answers are consumed in the order in which `fail` and
 * `succeed` queue them, so those lines read as the course of events. Doubts are remembered between
 * calls, which is why the same path is used again only within a test.
 */
import { dialog } from "core/ui/dialog";
import { apiClient } from "./apiClient";
import { ApiFailure, Declined } from "./failure";
import type { Json } from "./records";
import { hearSkills } from "./skills";
import { type Deed, submit } from "./submit";

const post = jest.spyOn(apiClient, "post");
const ask = jest.spyOn(dialog, "confirm");
type Facts = { status?: number; code?: "ERR_NETWORK" | "ERR_BAD_RESPONSE"; body?: object };
/**
 * `path` is that of the request that failed, which needn't be the deed's own: with "/auth/refresh"
 * the deed was still waiting for a token.
 */
const fail = (facts: Facts, path = "/pay") =>
  post.mockRejectedValueOnce(
    new ApiFailure({ ...facts, body: facts.body as Json, request: { method: "POST", path } }),
  );
const succeed = (data: object = {}) =>
  post.mockResolvedValueOnce({ data: data as Json, status: 200, headers: {} });
const headersOf = (name: string) => post.mock.calls.map(([, , options]) => options?.headers?.[name]);

/** Each test has deeds of its own: doubts last. */
let last = 0;
const nextPath = () => `/deeds/${++last}`;

beforeEach(() => {
  // A reset also drops queued answers that nobody fetched; with a mere clear they would go to the
  // next test.
  post.mockReset();
  ask.mockReset();
});

describe("a server that remembers", () => {
  beforeEach(() => hearSkills({ "x-skills": "repeats, prices" }));

  test("gets what it hasn't answered under the same id, until it does", async () => {
    const path = nextPath();
    const pay = () => submit(path, { amount: 5 }, "once").catch(() => {});
    fail({ status: 504 }); // somebody on the way has lost patience
    fail({ status: 200, code: "ERR_BAD_RESPONSE" });
    fail({ status: 402 });
    succeed();
    succeed();
    for (let time = 0; time < 5; time++) await pay();
    // The 504 and the unreadable 200 leave the outcome open, so the second and third try repeat
    // the first id. The 402 is a real answer, so the fourth try gets a new id, and its success
    // gives the fifth another: three ids in five posts.
    const [late, strange, refused, done, another] = headersOf("x-request-id");
    expect([strange, refused]).toEqual([late, late]);
    expect(new Set([late, done, another]).size).toBe(3);

    post.mockClear();
    fail({ code: "ERR_NETWORK" });
    succeed({ id: 7 });
    // A single call that posts twice: after the broken line it repeats the request by itself,
    // under the same id.
    expect(await submit(path, { amount: 6 }, "once")).toEqual({ id: 7 });
    expect(new Set(headersOf("x-request-id")).size).toBe(1);
    expect(ask).not.toHaveBeenCalled();
  });

  test("still gets the same id after it has turned somebody away, who can't know whether the first try arrived", async () => {
    const path = nextPath();
    const pay = () => submit(path, {}, "once").catch(() => {});
    fail({ status: 504 });
    fail({ status: 429 });
    // This answer is about the token, so it settles the doubt left by the 504 as little as the 429
    // does.
    fail({ status: 502 }, "/auth/refresh");
    succeed();
    for (let time = 0; time < 4; time++) await pay();
    expect(new Set(headersOf("x-request-id")).size).toBe(1);
  });

  test("on another day the same is meant once more", async () => {
    jest.useFakeTimers();
    const path = nextPath();
    fail({ status: 504 });
    await submit(path, {}, "once").catch(() => {});
    // One hour in milliseconds. The first try still has no answer, but its id is no longer taken
    // up.
    jest.advanceTimersByTime(3_600_000);
    succeed();
    await submit(path, {}, "once");
    const [first, second] = headersOf("x-request-id");
    expect(second).not.toBe(first);
    jest.useRealTimers();
  });

  test("another order to the same shop is asked about, once, after the answer to the first was lost", async () => {
    const path = nextPath();
    // `like` decides which orders count as similar: here the shop alone, so a changed note doesn't
    // hide the earlier doubt, and shop 6 isn't affected by it.
    const order = (shop: number, note: string) => submit(path, { shop, note }, { like: shop });
    fail({ status: 504 });
    await order(5, "Ring the bell").catch(() => {});
    succeed();
    await order(6, "Ring the bell");
    expect(ask).not.toHaveBeenCalled();
    ask.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
    await expect(order(5, "Knock")).rejects.toThrow(Declined);
    succeed();
    succeed();
    await order(5, "Knock");
    await order(5, "Knock!");
    // The first question was declined and the second accepted. The accepted order went through and
    // ended the doubt, so "Knock!" is sent unasked.
    expect(ask).toHaveBeenCalledTimes(2);
  });

  test("names a new price, which only whoever has read it pays", async () => {
    const path = nextPath();
    const change = (price: number) => fail({ status: 409, body: { code: "price_changed", price } });
    const write = jest.fn(String);
    change(250);
    ask.mockResolvedValueOnce(false);
    await expect(submit(path, {}, { price: 25, write })).rejects.toThrow(Declined);
    expect(write).toHaveBeenLastCalledWith(250);

    change(250);
    change(300); // while the buyer was reading
    succeed({ id: 1 });
    ask.mockResolvedValue(true);
    expect(await submit(path, {}, { price: 25, write })).toEqual({ id: 1, paidPrice: 300 });
    // The first "25" is the declined try. The second call starts from 25 again, hears 250 and then
    // 300, and sends each new sum only after a yes.
    expect(headersOf("x-seen-price")).toEqual(["25", "25", "250", "300"]);
  });
});

describe("any other server", () => {
  beforeEach(() => hearSkills({}));

  /** Two tries, of which the first has no answer. */
  async function tryTwice(deed: Deed, next = { amount: 5 }) {
    const path = nextPath();
    fail({ code: "ERR_NETWORK" });
    await submit(path, { amount: 5 }, deed).catch(() => {});
    succeed({ id: 9 });
    return submit(path, next, deed);
  }

  test("never gets by itself what it would do twice, and people are asked where nobody can know", async () => {
    ask.mockResolvedValueOnce(false).mockResolvedValueOnce(true);
    await expect(tryTwice("once")).rejects.toThrow(Declined);
    // Only the first try was posted: without `repeats` a broken line isn't retried, and the
    // declined question stops the second.
    expect(post).toHaveBeenCalledTimes(1);
    // Also removes the success that `tryTwice` had queued for the post that was declined.
    post.mockReset();
    expect(await tryTwice("once")).toEqual({ id: 9 });
    expect(post).toHaveBeenCalledTimes(2);

    post.mockReset();
    fail({ code: "ERR_NETWORK" });
    succeed();
    // "harmless" means the pauses [0]: one more post, without waiting, whatever the server's
    // skills.
    await submit(nextPath(), {}, "harmless");
    expect(post).toHaveBeenCalledTimes(2);
  });

  test("gets without a question what only waited for a new token", async () => {
    const path = nextPath();
    fail({ status: 502 }, "/auth/refresh");
    // The refresh failed before the deed itself was sent, so there is no doubt to remember and the
    // next try needs no question.
    await expect(submit(path, {}, "once")).rejects.toMatchObject({ isInDoubt: false });
    succeed();
    await submit(path, {}, "once");
    expect(ask).not.toHaveBeenCalled();
  });

  test("is asked whether it was done, before it gets it again", async () => {
    const orders = [{ id: 3 }] as unknown as Json[];
    const look = jest.fn(async () => [...orders]);
    const order = { price: 5, look };
    // It wasn't.
    expect(await tryTwice(order)).toEqual({ id: 9, paidPrice: 5 });
    // `look` gives the same list before and after the lost answer, so the deed wasn't done and is
    // posted again.
    expect(post).toHaveBeenCalledTimes(2);
    // It was.
    post.mockReset();
    // The list holds 3 before the first try, and 4 and 3 afterwards. The new record 4 is taken as
    // the result of the lost try and returned without a second post.
    look.mockResolvedValueOnce([...orders]).mockResolvedValue([{ id: 4 } as unknown as Json, ...orders]);
    expect(await tryTwice(order)).toEqual({ id: 4, paidPrice: 5 });
    expect(post).toHaveBeenCalledTimes(1);
    expect(ask).not.toHaveBeenCalled();
    // It was, and this is another one.
    post.mockReset();
    // Later looks still give 4 and 3, the default set above. Record 4 shows that the first order
    // arrived, but this one has another amount under the same `like`, so 4 can't be its result and
    // the person is asked.
    look.mockResolvedValueOnce([...orders]);
    ask.mockResolvedValue(false);
    await expect(tryTwice({ ...order, like: 1 }, { amount: 6 })).rejects.toThrow(Declined);
  });

  test("isn't said to have done what another deed has brought", async () => {
    const path = nextPath();
    const there = [{ id: 1 }] as unknown as Json[];
    // Each look gets a copy, because `there` grows below and a list remembered from before must
    // not grow with it.
    const send = (photo: string) => submit(path, { photo }, { look: async () => [...there] });
    fail({ code: "ERR_NETWORK" });
    await send("river").catch(() => {});
    succeed({ id: 2 });
    await send("lake");
    // Record 2 is new since the first "river", but "lake" got it as its answer, so it doesn't
    // prove that "river" arrived.
    there.push({ id: 2 } as unknown as Json);
    ask.mockResolvedValue(true);
    succeed({ id: 3 });
    expect(await send("river")).toEqual({ id: 3 });
    expect(ask).toHaveBeenCalledTimes(1);
  });

  test("gets nothing as long as nobody could tell later whether it had arrived", async () => {
    const path = nextPath();
    const look = jest.fn(async (): Promise<Json[]> => []);
    look.mockRejectedValueOnce(
      new ApiFailure({ code: "ERR_NETWORK", request: { method: "GET", path: "/mine" } }),
    );
    await expect(submit(path, {}, { look })).rejects.toThrow("Network Error");
    // The list has to be read before anything is sent: without it, a new record couldn't be told
    // from an old one later.
    expect(post).not.toHaveBeenCalled();
    succeed({ id: 1 });
    await submit(path, {}, { look });
    expect(ask).not.toHaveBeenCalled();
  });

  test("tells the price just before it is paid", async () => {
    const readPrice = jest.fn(async () => 30);
    ask.mockResolvedValue(true);
    succeed();
    expect(await submit(nextPath(), {}, { price: 25, readPrice })).toEqual({ paidPrice: 30 });
    expect(ask).toHaveBeenCalledTimes(1);
    // This server hasn't named `prices`, so the header is left out and the 30 is only confirmed in
    // the dialog.
    expect(headersOf("x-seen-price")).toEqual([undefined]);
  });
});

test("the doubt outlasts a new start of the app", async () => {
  hearSkills({ "x-skills": "repeats" });
  const path = nextPath();
  fail({ status: 504 });
  await submit(path, {}, "once").catch(() => {});
  const [lost] = headersOf("x-request-id");
  // Fresh modules play the restarted app: nothing held in their variables survives, so the id must
  // come from storage outside them.
  await jest.isolateModulesAsync(async () => {
    const { apiClient } = await import("./apiClient");
    // The fresh `apiClient` isn't the object that `post` spies on, and the fresh skills are empty,
    // so both are set up again.
    const sending = jest.spyOn(apiClient, "post").mockResolvedValue({ data: {}, status: 200, headers: {} });
    (await import("./skills")).hearSkills({ "x-skills": "repeats" });
    await (await import("./submit")).submit(path, {}, "once");
    expect(sending.mock.calls[0]?.[2]?.headers).toEqual({ "x-request-id": lost });
  });
});
