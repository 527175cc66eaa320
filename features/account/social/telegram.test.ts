/*
 * Checks how a Telegram callback becomes a sign-in or a link: which addresses are rejected, what
 * the request contains and how often it is repeated. A spy on post supplies the responses. Fake
 * timers let the tests measure the pauses between tries without really waiting.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { createTelegramAuthSession, finalizeTelegramLink, finalizeTelegramSignIn } from "./telegram";

jest.mock("platform/device", () => ({ getDeviceId: async () => "phone" }));

const post = jest.spyOn(apiClient, "post");
const answer = (data: object) => ({ data: data as unknown as Json, status: 200, headers: {} });
const refuse = (body: object) =>
  new ApiFailure({ status: 409, body: body as Json, request: { method: "POST", path: "/" } });
const address = "selvara://auth/telegram/callback?state=a";

beforeEach(() => {
  post.mockReset();
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

/** Resolves to the outcome of a promise and the milliseconds it took. */
async function follow(work: Promise<unknown>) {
  const start = Date.now();
  // The rejection is handled before the timers run, and an error becomes its message. The faked
  // clock moves with the timers, so the difference is exactly the time spent in pauses.
  const end = work.catch((error: Error) => error.message).then((outcome) => [outcome, Date.now() - start]);
  // The async variant lets promises settle between timers, which is needed because each retry sets
  // its timer only after the previous request has failed.
  await jest.runAllTimersAsync();
  return end;
}

/**
 * Three forms of the same answer: a code, a text in the server's response, and the message of a
 * plain error.
 */
const notReady = [
  refuse({ errorCode: "TELEGRAM_MOBILE_AUTH_NOT_READY" }),
  refuse({ error: "Telegram mobile auth is not ready yet" }),
  new Error("Telegram mobile auth is not ready yet"),
];

test("waits until our server has heard from Telegram", async () => {
  for (const failure of notReady) post.mockRejectedValueOnce(failure);
  post.mockResolvedValueOnce(answer({ user: { ID: 1 } }));
  // Three failures, each followed by a pause of 400 ms, make 1200 ms before the fourth request
  // succeeds.
  expect(await follow(finalizeTelegramSignIn(address, "a"))).toEqual([
    { user: { ID: 1 }, authPayload: { user: { ID: 1 } } },
    1200,
  ]);
  expect(post).toHaveBeenLastCalledWith(
    "/auth/telegram/mobile/exchange",
    { state: "a", deviceId: "phone" },
    { __skipAuthSession: true },
  );
});

test("sends the callback's code, if it has one", async () => {
  // One response serves both functions: a sign-in needs the user, and a link needs the providers
  // too.
  post.mockResolvedValue(answer({ user: { ID: 1 }, providers: { providers: [] } }));
  for (const finalize of [finalizeTelegramSignIn, finalizeTelegramLink]) {
    await follow(finalize(`${address}&code=c`, "a"));
    expect(post.mock.lastCall?.[1]).toEqual({ state: "a", code: "c", deviceId: "phone" });
  }
});

test("tries six times at most, and only once after a refusal", async () => {
  post.mockRejectedValue(notReady[1]);
  // Six requests have five pauses between them: 5 * 400 = 2000 ms.
  expect(await follow(finalizeTelegramLink(address, "a"))).toEqual([notReady[1]?.message, 2000]);
  expect(post).toHaveBeenCalledTimes(6);
  // Any other refusal is final, so it reaches the caller without a pause.
  post.mockReset().mockRejectedValue(refuse({ error: "Over" }));
  expect(await follow(finalizeTelegramLink(address, "a"))).toEqual(["Over", 0]);
  expect(post).toHaveBeenCalledTimes(1);
});

test.each([
  ["selvara://auth/vk/callback?state=a", "a", "TELEGRAM_CALLBACK_URL_INVALID"],
  ["selvara://auth/telegram/callback", "a", "TELEGRAM_AUTH_STATE_MISSING"],
  [address, "b", "TELEGRAM_AUTH_STATE_MISMATCH"],
])("%s for the attempt %s fails with %s", async (wrong, state, code) => {
  // The address is checked before the first request, so no time passes.
  expect(await follow(finalizeTelegramSignIn(wrong, state))).toEqual([code, 0]);
});

test("rejects a start without a state or a page", async () => {
  // The text "null" counts as empty, so the state is missing although there is a page.
  post.mockResolvedValue(answer({ state: "null", launchUrl: "https://t.test" }));
  await expect(createTelegramAuthSession()).rejects.toThrow("TELEGRAM_AUTH_START_RESPONSE_INVALID");
});
