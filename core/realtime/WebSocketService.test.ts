import { log } from "core/log";
import * as networkHealth from "core/network/networkHealth";
import * as tokens from "core/session/tokens";
import { deletePersonalData } from "core/storage/storedValue";
import { WebSocketService } from "./WebSocketService";

/** A WebSocket whose server is played by the test. */
class FakeSocket {
  static all: FakeSocket[] = [];
  readonly OPEN = 1;
  readyState = 0;
  sent: string[] = [];
  onopen = () => {};
  onmessage = (_: { data: string }) => {};
  onclose = (_: { code: number; reason: string; wasClean: boolean }) => {};
  onerror = (_: { message: string }) => {};

  constructor(readonly address: string) {
    FakeSocket.all.push(this);
  }
  /** Whether the server echoes pings. */
  hasEcho = false;
  echoTime = 0;
  pings = 0;
  send(text: string) {
    if (JSON.parse(text).recipientId !== 7) this.sent.push(text);
    else this.pings++;
    if (!this.hasEcho) return;
    if (this.echoTime) setTimeout(() => this.onmessage({ data: text }), this.echoTime);
    else this.onmessage({ data: text });
  }
  /** Browsers also fire the event for sockets closed by the page. */
  close(code = 1000, reason = "") {
    this.readyState = 3;
    this.onclose({ code, reason, wasClean: true });
  }
  open() {
    this.readyState = this.OPEN;
    this.onopen();
  }
}

const sockets = FakeSocket.all;
const latest = () => sockets.at(-1) as FakeSocket;
const refresh = jest.spyOn(tokens, "refreshAuthTokens");
const getToken = jest.spyOn(tokens, "getAccessToken");
const report = jest.spyOn(networkHealth, "reportNetworkFailure");
const onMessage = jest.fn();
const onAuthError = jest.fn<Promise<boolean>, []>();
const onOpen = jest.fn();
let service: WebSocketService;

beforeEach(async () => {
  jest.useFakeTimers();
  jest.setSystemTime(1_000_000_000_000);
  global.WebSocket = FakeSocket as unknown as typeof WebSocket;
  sockets.length = 0;
  for (const mock of [refresh, getToken, report, onMessage, onAuthError, onOpen]) mock.mockReset();
  for (const level of ["info", "warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  getToken.mockResolvedValue("a+b");
  refresh.mockResolvedValue({ accessToken: "new" });
  onAuthError.mockResolvedValue(false);
  await deletePersonalData(7);
  service = new WebSocketService(7, onMessage, onAuthError, onOpen);
  await service.connect();
});
afterEach(() => {
  service.disconnect();
  jest.useRealTimers();
});

/** Returns the seconds until the next attempt. */
async function waitForAttempt(): Promise<number> {
  const [start, count] = [Date.now(), sockets.length];
  while (sockets.length === count && Date.now() - start < 60_000) await jest.advanceTimersByTimeAsync(100);
  return (Date.now() - start) / 1000;
}

test("reconnects with increasing delays, which an open connection resets", async () => {
  for (const pause of [2, 4, 8, 16, 30, 30, 30]) {
    latest().close(1006);
    const waited = await waitForAttempt();
    expect(waited).toBeGreaterThanOrEqual(pause);
    expect(waited).toBeLessThan(pause + 0.8);
  }
  expect(report.mock.calls).toEqual(Array(7).fill(["ws_reconnect"]));
  expect(onOpen).not.toHaveBeenCalled();
  latest().open();
  expect(onOpen).toHaveBeenCalledTimes(1);
  latest().close(1006);
  expect(await waitForAttempt()).toBeLessThan(2.8);
});

test.each([
  ["a lost connection", true, 1006, "", "again later"],
  ["a refused token", false, 4401, "", "with a new token"],
  ["a refusal after an hour", true, 1008, "", "with a new token"],
  ["a refusal with a reason", true, 1011, "Unauthorized", "with a new token"],
  [
    "a reason about the token before the connection was open",
    false,
    1000,
    "Token expired",
    "with a new token",
  ],
  ["the same reason later", true, 1000, "Token expired", "again later"],
])("reconnects after %s", async (_, hasOpened, code, reason, what) => {
  if (hasOpened) latest().open();
  latest().close(code, reason);
  const pause = await waitForAttempt();
  expect(pause < 1 ? "with a new token" : "again later").toBe(what);
  expect(refresh).toHaveBeenCalledTimes(what === "with a new token" ? 1 : 0);
  expect(sockets).toHaveLength(2);
});

test("reconnects with increasing delays if the server refuses the new token, too", async () => {
  const pauses: number[] = [];
  for (let count = 0; count < 4; count++) {
    latest().close(4401);
    pauses.push(Math.floor(await waitForAttempt()));
  }
  expect(pauses).toEqual([0, 2, 4, 8]);
});

test("reconnects when a token couldn't be renewed because the device was offline", async () => {
  refresh.mockRejectedValueOnce(new Error("Network Error"));
  latest().close(4401);
  expect(await waitForAttempt()).toBeGreaterThan(2);
  expect(report).toHaveBeenCalledWith("ws_reconnect");

  getToken.mockResolvedValueOnce(undefined);
  refresh.mockRejectedValueOnce(new Error("Network Error"));
  latest().close(1006);
  await waitForAttempt();
  latest().open();
  expect(service.isOpen).toBe(true);
  expect(onAuthError).not.toHaveBeenCalled();
});

test("stops reconnecting when the sign-in has expired", async () => {
  refresh.mockResolvedValue(undefined);
  latest().close(4401);
  await waitForAttempt();
  expect(onAuthError).toHaveBeenCalledTimes(1);
  expect(sockets).toHaveLength(1);
});

test("stays closed after disconnect, even if an attempt was reading the token", async () => {
  latest().close(1006);
  let find = (_: string) => {};
  getToken.mockReturnValueOnce(new Promise((resolve) => (find = resolve)));
  const connecting = service.connect();
  service.disconnect();
  find("late");
  await connecting;
  expect(await service.waitUntilOpen()).toBe(false);
  await waitForAttempt();
  expect(sockets).toHaveLength(1);
});

test("a newer instance for the same user stops the older one", async () => {
  const old = latest();
  old.open();
  const newer = new WebSocketService(7, onMessage, onAuthError);
  old.onmessage({ data: '{"type":"text"}' });
  expect(onMessage).not.toHaveBeenCalled();
  expect(old.readyState).toBe(3);
  await waitForAttempt();
  expect(sockets).toHaveLength(1);
  newer.disconnect();
});

test("a socket that may be dead receives until its only replacement is open", async () => {
  const old = latest();
  old.open();
  const lostAt = Date.now();
  await jest.advanceTimersByTimeAsync(1000);
  await Promise.all([service.connect(), service.renew(), service.renew()]);
  expect(sockets).toHaveLength(2);
  await service.renew(lostAt);
  expect(sockets).toHaveLength(2);
  old.onmessage({ data: '{"type":"text"}' });
  expect(onMessage).toHaveBeenCalledTimes(1);

  const sending = service.waitUntilOpen();
  latest().open();
  await jest.advanceTimersByTimeAsync(150);
  expect(await sending).toBe(true);
  service.send({ type: "answer" });
  expect([old.readyState, old.sent.length, latest().sent.length]).toEqual([3, 0, 1]);
  await service.renew(lostAt);
  await waitForAttempt();
  expect(sockets).toHaveLength(2);
});

test("pings a silent connection, and replaces it without an echo", async () => {
  latest().hasEcho = true;
  latest().open();
  await jest.advanceTimersByTimeAsync(100_000);
  expect([latest().pings, sockets.length]).toEqual([6, 1]);
  latest().hasEcho = false;
  await jest.advanceTimersByTimeAsync(26_000);
  expect(sockets).toHaveLength(2);
  expect(onMessage).not.toHaveBeenCalled();

  // The next one is dead from the start. It is replaced with increasing delays, as the server may have stopped echoing.
  for (let time = 0; time < 600; time++) {
    if (latest().readyState === 0) latest().open();
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(sockets.length).toBeGreaterThan(4);
  expect(sockets.length).toBeLessThan(10);
});

test("keeps a silent connection if the server has never echoed a ping", async () => {
  latest().open();
  await jest.advanceTimersByTimeAsync(600_000);
  expect([latest().pings, sockets.length]).toEqual([1, 1]);
});

test.each([
  ["an outage", () => service.renew()],
  ["a lost request", () => service.renew(Date.now() - 25_000)],
])("replaces the socket after %s, even if the clock was set back", async (_, renew) => {
  latest().open();
  jest.setSystemTime(Date.now() - 3_600_000);
  await renew();
  expect(sockets).toHaveLength(2);
});

test("doesn't connect while the connection isn't wanted", async () => {
  const isWanted = jest.fn(() => true);
  const mine = new WebSocketService(7, onMessage, onAuthError, onOpen, isWanted);
  await mine.connect();
  latest().open();
  const count = sockets.length;
  isWanted.mockReturnValue(false);
  mine.rest();
  const waiting = mine.waitUntilOpen(1000);
  await jest.advanceTimersByTimeAsync(60_000);
  expect([await waiting, sockets.length]).toEqual([false, count]);
  mine.disconnect();
});

test("keeps a slow connection", async () => {
  Object.assign(latest(), { hasEcho: true, echoTime: 7000 });
  latest().open();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(sockets).toHaveLength(1);
  latest().hasEcho = false;
  await jest.advanceTimersByTimeAsync(30_000);
  expect(sockets).toHaveLength(2);
});

test("an attempt that hangs is followed by the next", async () => {
  latest().open();
  await jest.advanceTimersByTimeAsync(1000);
  await service.renew();
  expect(await waitForAttempt()).toBeLessThan(18);
  expect(sockets.map(({ readyState }) => readyState)).toEqual([1, 3, 0]);
});

test("waitUntilOpen connects without the delay, and respects its timeout", async () => {
  latest().close(1006);
  const waiting = service.waitUntilOpen(1000);
  await jest.advanceTimersByTimeAsync(10);
  latest().open();
  await jest.advanceTimersByTimeAsync(150);
  expect(await waiting).toBe(true);

  latest().close(1006);
  getToken.mockReturnValueOnce(new Promise(() => {})); // as when refreshing the token hangs
  const inVain = service.waitUntilOpen(1000);
  await jest.advanceTimersByTimeAsync(1200);
  expect(await inVain).toBe(false);
});

test("attempts of waitUntilOpen don't increase the next delay", async () => {
  latest().close(1006);
  const waiting = service.waitUntilOpen(2500);
  for (let time = 0; time < 2700; time += 100) {
    if (latest().readyState === 0) latest().close(1006);
    await jest.advanceTimersByTimeAsync(100);
  }
  expect(await waiting).toBe(false);
  expect(sockets.length).toBeGreaterThan(3);
  expect(await waitForAttempt()).toBeLessThan(4.8);
});

test("ignores invalid frames", () => {
  const { onmessage } = latest();
  for (const data of ["{", "null", "undefined", "7", '{"id":1}', '{"type":"text","id":1}'])
    onmessage({ data });
  expect(onMessage.mock.calls).toEqual([[{ type: "text", id: 1 }]]);
});

test("encodes the token, and sends nothing before the connection is open", () => {
  expect(latest().address).toMatch(/\/api\/ws\/7\?token=a%2Bb$/);
  service.send({ type: "offer" });
  service.sendTypingIndicator(9, true);
  expect(latest().sent).toEqual([]);
  latest().open();
  service.sendTypingIndicator(9, true);
  expect(latest().sent.map((text) => JSON.parse(text))).toEqual([
    { type: "typing", senderId: 7, recipientId: 9, isTyping: true },
  ]);
});
