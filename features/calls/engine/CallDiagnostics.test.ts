/*
 * Checks CallDiagnostics by the bodies that reach the mocked apiClient.post, so the service
 * between them is tested too. Each test starts with an emptied mock, a new instance and the
 * context of "call-1", and so with no results reported yet.
 */
import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import { CallDiagnostics } from "./CallDiagnostics";

const post = jest.spyOn(apiClient, "post");
const present = {
  mode: "p2p" as const,
  localCandidates: 4,
  remoteCandidates: 3,
  iceConnectionState: "connected",
  peerConnectionState: "connected",
};
let diagnostics: CallDiagnostics;
/**
 * The round trip through JSON drops keys that are undefined, as sending the body would.
 */
const sent = () => post.mock.calls.map(([, body]) => JSON.parse(JSON.stringify(body)));

beforeEach(() => {
  post.mockReset().mockResolvedValue({ data: {}, status: 200, headers: {} });
  diagnostics = new CallDiagnostics(() => present);
  // The spaces around the id are deliberate: the tests below expect it trimmed.
  diagnostics.setContext({ callSessionId: " call-1 ", peerUserId: 7, direction: "outgoing" });
});

test("reports each result once for each call", () => {
  // "checking" has no severity and isn't reported. The second "connected" and "disconnected"
  // repeat a key, so five states give two reports.
  for (const state of ["checking", "connected", "disconnected", "connected", "disconnected"])
    diagnostics.reportState("ice_connection_state", state);
  expect(sent().map(({ result, severity, message }) => [result, severity, message])).toEqual([
    ["connected", "info", undefined],
    ["disconnected", "warning", "ice connection state changed to disconnected"],
  ]);
  // A new context forgets the reported results and replaces the old context entirely, hence the
  // direction "unknown".
  diagnostics.setContext({ callSessionId: "call-2" });
  diagnostics.reportState("ice_connection_state", "connected");
  expect(sent()[2]).toMatchObject({ callSessionId: "call-2", direction: "unknown" });
});

test("a report contains only known values", async () => {
  await diagnostics.report("call_ended", {
    message: "  ",
    metadata: { a: null, b: undefined },
    durationSec: 12,
  });
  const { mode, ...stats } = present;
  expect(sent()[0]).toEqual({
    callSessionId: "call-1",
    peerUserId: 7,
    direction: "outgoing",
    mode,
    event: "call_ended",
    result: "reported",
    severity: "info",
    platform: "ios",
    networkType: "unknown",
    appVersion: expect.any(String),
    deviceModel: expect.any(String),
    stats: { durationSec: 12, ...stats },
  });
});

test("reports nothing without a call or after its screen has closed", async () => {
  // An id that isn't the current one leaves the context in place, so "one" is still sent. A blank
  // id counts as no context, which stops "three".
  diagnostics.clearContext("an older call");
  await diagnostics.report("one");
  diagnostics.clearContext("call-1");
  await diagnostics.report("two");
  diagnostics.setContext({ callSessionId: "  " });
  await diagnostics.report("three");
  expect(sent().map(({ event }) => event)).toEqual(["one"]);
});

test("a failed request doesn't affect the call", async () => {
  const failure = jest.spyOn(log, "failure").mockReturnValue();
  // The key is noted before the request, so a failed report isn't tried again: two calls give one
  // request and one logged failure.
  post.mockRejectedValueOnce(new Error("timeout"));
  await diagnostics.report("one");
  await diagnostics.report("one");
  expect([post.mock.calls.length, failure.mock.calls.length]).toEqual([1, 1]);
});

// The second start is ignored: 2000 + 1500 ms are 3.5 seconds, rounded to 4. Counting from the
// second start would give 2.
test("measures the duration from the first start, in whole seconds", () => {
  jest.useFakeTimers();
  expect(diagnostics.stopTimer()).toBe(0);
  diagnostics.startTimer();
  jest.advanceTimersByTime(2000);
  diagnostics.startTimer();
  jest.advanceTimersByTime(1500);
  expect([diagnostics.stopTimer(), diagnostics.stopTimer()]).toEqual([4, 0]);
  jest.useRealTimers();
});
