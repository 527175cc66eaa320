/*
 * Plays through the race between Google's page and the search that starts when the user returns.
 * Fake timers step through the pauses, and `hold` and `comeBack` let a test choose when the page
 * answers and when the app is active again. The search is only expected on iOS, so the tests
 * depend on that being the test platform.
 */
import { log } from "core/log";
import { watchAppState } from "platform/appState";
import type { SocialSignInResult } from "../social/answers";
import { resumeGoogleSignIn, signInWithGoogle } from "../social/google";
import { attemptGoogleSignIn } from "./googleAttempt";

jest.mock("../social/google");
jest.mock("platform/appState");
const ask = jest.mocked(signInWithGoogle);
const search = jest.mocked(resumeGoogleSignIn);
const refusal = new Error("Not here");
const result = { user: { ID: 1 }, authPayload: { user: { ID: 1 }, accessToken: "t" } };

/**
 * Set as soon as the attempt starts watching, so `comeBack` works only after that.
 */
let tellState: (state: "active" | "inactive") => void;
const stopWatching = jest.fn();

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "warn").mockReturnValue();
  jest.mocked(watchAppState).mockImplementation((listener) => {
    tellState = listener;
    return stopWatching;
  });
});
afterEach(() => jest.useRealTimers());

/**
 * Keeps Google's page pending until the returned function is called. Resolving with a rejected
 * promise makes the page fail, so one function serves both outcomes.
 */
function hold() {
  let answer: (result: SocialSignInResult | Promise<never>) => void = () => {};
  ask.mockReturnValue(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  return (result: SocialSignInResult | Promise<never>) => answer(result);
}

const tellLate = jest.fn();

/**
 * Both steps are needed, as "active" without leaving first doesn't count as a return.
 */
function comeBack() {
  tellState("inactive");
  tellState("active");
}

test("finds a sign-in that Google's page doesn't report once the user returns", async () => {
  const answer = hold();
  // The first try, at 0 ms, finds nothing and the second, 300 ms later, succeeds.
  search.mockResolvedValueOnce(undefined).mockResolvedValueOnce(result);
  const accept = jest.fn(async () => {});
  const attempt = attemptGoogleSignIn(accept, tellLate);
  tellState("active"); // the app was never in the background
  await jest.advanceTimersByTimeAsync(5000);
  expect(search).not.toHaveBeenCalled();
  comeBack();
  await jest.advanceTimersByTimeAsync(300);
  await attempt;
  // The page answers after all, but the sign-in found earlier must remain the only one accepted.
  answer(result);
  await jest.runAllTimersAsync();
  expect(accept).toHaveBeenCalledTimes(1);
  expect(stopWatching).toHaveBeenCalled();
});

test.each([
  ["answer still counts", () => result, [[result]], []],
  ["refusal is reported", () => Promise.reject(refusal), [], [[refusal]]],
])("stops waiting after four tries, but a late %s", async (_, outcome, accepted, told) => {
  const answer = hold();
  search.mockResolvedValue(undefined);
  const accept = jest.fn(async () => {});
  const attempt = attemptGoogleSignIn(accept, tellLate);
  comeBack();
  // The sum of all pauses: 0 + 300 + 700 + 1400.
  await jest.advanceTimersByTimeAsync(2400);
  await attempt;
  expect(search).toHaveBeenCalledTimes(4);
  answer(outcome());
  await jest.runAllTimersAsync();
  expect([accept.mock.calls, tellLate.mock.calls]).toEqual([accepted, told]);
});

test("stops searching once the page responds, and passes on a failure to enter", async () => {
  const answer = hold();
  search.mockResolvedValue(undefined);
  const attempt = attemptGoogleSignIn(async () => {
    throw new Error("full");
  }, tellLate);
  // Attached before the timers run, so that the rejection already has a handler when it occurs.
  const outcome = expect(attempt).rejects.toThrow("full");
  comeBack();
  // Lets just the first search happen. The answer then arrives during the pause of 300 ms, after
  // which the search must give up.
  await jest.advanceTimersByTimeAsync(0);
  answer(result);
  await jest.runAllTimersAsync();
  await outcome;
  expect(search).toHaveBeenCalledTimes(1);
});
