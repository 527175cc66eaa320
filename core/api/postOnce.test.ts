/*
 * Checks when a repeated request keeps its `x-request-id` and when `confirmSecond` asks first.
 * `fail` and `succeed` each queue one response for the mocked `post`, and the calls that follow
 * use them up in order.
 */
import { dialog } from "core/ui/dialog";
import { apiClient } from "./apiClient";
import { ApiFailure } from "./failure";
import { confirmSecond, postOnce } from "./postOnce";

const post = jest.spyOn(apiClient, "post");
const fail = (facts: { status?: number; code?: "ERR_NETWORK" | "ERR_BAD_RESPONSE" }) =>
  post.mockRejectedValueOnce(new ApiFailure({ ...facts, request: { method: "POST", path: "/pay" } }));
const succeed = () => post.mockResolvedValueOnce({ data: {}, status: 200, headers: {} });

/** Sends the same payment again and again, and gives the id that each carried. */
async function pay(times: number): Promise<(string | undefined)[]> {
  // Clears only the recorded calls; responses queued before stay in place.
  post.mockClear();
  for (let index = 0; index < times; index++) await postOnce("/pay", { amount: 5 }).catch(() => {});
  return post.mock.calls.map(([, , options]) => options?.headers?.["x-request-id"]);
}

test("what got no answer is sent again under its id, until there is one", async () => {
  fail({ code: "ERR_NETWORK" });
  fail({ status: 504 }); // somebody on the way has lost patience
  fail({ status: 200, code: "ERR_BAD_RESPONSE" });
  // A 402 settles the matter: this attempt still carries the old id, and the next one gets a new
  // one. The failures before it leave the request in doubt, even the 200.
  fail({ status: 402 });
  succeed();
  succeed();
  const [lost, late, strange, refused, done, another] = await pay(6);
  expect([late, strange, refused]).toEqual([lost, lost, lost]);
  expect(new Set([lost, done, another]).size).toBe(3);
});

test("on another day the same is meant once more", async () => {
  jest.useFakeTimers();
  fail({ code: "ERR_NETWORK" });
  const [lost] = await pay(1);
  // One hour is beyond the ten minutes of doubt, so a new id is created although notes are kept
  // for a day.
  jest.advanceTimersByTime(3_600_000);
  succeed();
  expect(await pay(1)).not.toEqual([lost]);
  jest.useRealTimers();
});

test("the doubt outlasts a new start of the app", async () => {
  fail({ code: "ERR_NETWORK" });
  const [lost] = await pay(1);
  // Freshly loaded modules share no variables with the ones above, so `apiClient` is imported
  // again too: the outer spy doesn't reach this copy.
  await jest.isolateModulesAsync(async () => {
    const { apiClient } = await import("./apiClient");
    const sending = jest.spyOn(apiClient, "post").mockResolvedValue({ data: {}, status: 200, headers: {} });
    const anew = await import("./postOnce");
    await anew.postOnce("/pay", { amount: 5 });
    expect(sending.mock.calls[0]?.[2]?.headers).toEqual({ "x-request-id": lost });
  });
});

test("another order to the same shop is asked about, once, after the answer to the first was lost", async () => {
  const order = { shop: 5, note: "Ring the bell" };
  const ask = jest.spyOn(dialog, "confirm").mockResolvedValueOnce(false).mockResolvedValue(true);
  const question = { title: "common.confirm", message: "common.confirm", yes: "common.ok" } as const;
  const confirm = (other: typeof order) =>
    confirmSecond("/orders", other, ({ shop }) => Number(shop) === other.shop, question);
  fail({ code: "ERR_NETWORK" });
  await postOnce("/orders", order).catch(() => {});
  expect(await confirm(order)).toBe(true); // for the server it is the same one
  expect(await confirm({ ...order, shop: 6 })).toBe(true);
  expect(ask).not.toHaveBeenCalled();

  // The changed note makes it another deed for the same shop. A no leaves the unanswered one
  // noted, so the second call asks again; the yes removes it, and the third finds nothing to ask
  // about.
  const changed = { ...order, note: "Ring the bell!" };
  expect([await confirm(changed), await confirm(changed), await confirm(changed)]).toEqual([
    false,
    true,
    true,
  ]);
  expect(ask).toHaveBeenCalledTimes(2);
});
