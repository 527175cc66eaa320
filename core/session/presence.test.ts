/*
 * Runs `watchPresence` against mocked heartbeats, token refreshes and sign-outs. The tests of a
 * 401 use real timers and a short pause, while the test of the pacing uses fake timers and calls
 * the captured listeners itself. Each test stops its watch, since the timer and listeners would
 * otherwise go on into the next one.
 */
import { ApiFailure } from "core/api/failure";
import { contactService } from "core/directory/contactService";
import { log } from "core/log";
import * as appState from "platform/appState";
import * as reachability from "platform/reachability";
import { watchPresence } from "./presence";
import * as session from "./session";
import * as tokens from "./tokens";

const refused = new ApiFailure({ status: 401, request: { method: "POST", path: "/heartbeat" } });
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

const beat = jest.spyOn(contactService, "sendHeartbeat");
const refresh = jest.spyOn(tokens, "refreshAuthTokens");
const logout = jest.spyOn(session, "logout");

beforeEach(() => {
  for (const mock of [beat, refresh, logout]) mock.mockReset();
  for (const level of ["info", "warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  // The first heartbeat gets the 401 and later ones succeed, so a second call is the retry after a
  // refresh.
  beat.mockRejectedValueOnce(refused).mockResolvedValue();
});

// Columns: the outcome of the refresh, then the expected heartbeats and sign-outs. A timeout
// leaves the user signed in, as it says nothing about the session.
test.each([
  ["new tokens", async () => ({ accessToken: "new" }), 2, 0],
  ["a rejected refresh", async () => undefined, 1, 1],
  ["a timeout", () => Promise.reject(new Error("timeout")), 1, 0],
])("after a heartbeat rejected with a 401: %s", async (_, renew, beats, signOuts) => {
  refresh.mockImplementation(renew);
  const stop = watchPresence();
  await settle();
  stop();
  expect(beat).toHaveBeenCalledTimes(beats);
  expect(logout).toHaveBeenCalledTimes(signOuts);
});

test("a rejected refresh of the previous user doesn't sign out the current one", async () => {
  let refuse = () => {};
  refresh.mockReturnValue(new Promise((resolve) => (refuse = () => resolve(undefined))));
  const stop = watchPresence();
  await settle();
  // The watch ends while the refresh is still running, so its refusal arrives too late to count.
  stop();
  refuse();
  await settle();
  expect(logout).not.toHaveBeenCalled();
});

test("a heartbeat is sent on return to the foreground and on reconnect, but at most every 30 seconds", async () => {
  jest.useFakeTimers();
  let connect: Parameters<typeof reachability.watchConnectivity>[0] = () => {};
  let changeApp: Parameters<typeof appState.watchAppState>[0] = () => {};
  jest.spyOn(reachability, "watchConnectivity").mockImplementation((listener) => {
    connect = listener;
    return () => {};
  });
  jest.spyOn(appState, "watchAppState").mockImplementation((listener) => {
    changeApp = listener;
    return () => {};
  });
  const connected = { isConnected: true, isInternetReachable: null, connectionType: "wifi" };
  const beatsAfter = async (pause: number, happens: () => void) => {
    await jest.advanceTimersByTimeAsync(pause);
    beat.mockReset().mockResolvedValue();
    happens();
    // The call happens before the first `await` in `watchPresence`, so it can be counted at once.
    return beat.mock.calls.length;
  };

  const stop = watchPresence();
  expect(await beatsAfter(30_000, () => connect(connected))).toBe(0); // the first report isn't a change
  expect(await beatsAfter(0, () => connect({ ...connected, connectionType: "cellular" }))).toBe(1);
  // The last heartbeat was 29 seconds ago; the next line adds the missing second and reaches
  // exactly 30,000 ms, which is enough.
  expect(await beatsAfter(29_000, () => changeApp("active"))).toBe(0);
  expect(await beatsAfter(1000, () => changeApp("active"))).toBe(1);
  expect(await beatsAfter(30_000, () => connect({ ...connected, isConnected: false }))).toBe(0);
  // Going offline sent nothing but was remembered, so the same Wi-Fi now counts as a change.
  expect(await beatsAfter(0, () => connect(connected))).toBe(1);
  // The clock goes from 90 to 690 seconds, past one tick of the timer at 600: with the reconnect,
  // that makes two calls.
  await jest.advanceTimersByTimeAsync(600_000);
  expect(beat).toHaveBeenCalledTimes(2);
  stop();
  jest.useRealTimers();
});
