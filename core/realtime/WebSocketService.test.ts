import { log } from "core/log";
import * as networkHealth from "core/network/networkHealth";
import * as tokens from "core/session/tokens";
import { deletePersonalData } from "core/storage/storedValue";
import { WebSocketService } from "./WebSocketService";

/** Stands in for the browser's socket; the test plays the server. */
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
  /** Whether the server is there, and brings people what they tell themselves. */
  hasEcho = false;
  echoTime = 0;
  asked = 0;
  send(text: string) {
    if (JSON.parse(text).recipientId !== 7) this.sent.push(text);
    else this.asked++;
    if (!this.hasEcho) return;
    if (this.echoTime) setTimeout(() => this.onmessage({ data: text }), this.echoTime);
    else this.onmessage({ data: text });
  }
  /** Browsers tell of every close, also of those that the page wanted. */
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

/** How long it takes until the next attempt, in seconds. */
async function waitForAttempt(): Promise<number> {
  const [start, count] = [Date.now(), sockets.length];
  while (sockets.length === count && Date.now() - start < 60_000) await jest.advanceTimersByTimeAsync(100);
  return (Date.now() - start) / 1000;
}

test("each failed attempt is followed by a longer pause, and an open line by the shortest again", async () => {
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
  ["a lost line", true, 1006, "", "again later"],
  ["a refused token", false, 4401, "", "with a new token"],
  ["a refusal after an hour", true, 1008, "", "with a new token"],
  ["a refusal in words", true, 1011, "Unauthorized", "with a new token"],
  ["a word about the token before the line stood", false, 1000, "Token expired", "with a new token"],
  ["the same word later", true, 1000, "Token expired", "again later"],
])("%s", async (_, hasOpened, code, reason, what) => {
  if (hasOpened) latest().open();
  latest().close(code, reason);
  const pause = await waitForAttempt();
  expect(pause < 1 ? "with a new token" : "again later").toBe(what);
  expect(refresh).toHaveBeenCalledTimes(what === "with a new token" ? 1 : 0);
  expect(sockets).toHaveLength(2);
});

test("a server that refuses the new token too is asked at ever longer intervals", async () => {
  const pauses: number[] = [];
  for (let count = 0; count < 4; count++) {
    latest().close(4401);
    pauses.push(Math.floor(await waitForAttempt()));
  }
  expect(pauses).toEqual([0, 2, 4, 8]);
});

test("without a network no token can be renewed, and the line still comes back", async () => {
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

test("a sign-in that is no longer good ends the attempts", async () => {
  refresh.mockResolvedValue(undefined);
  latest().close(4401);
  await waitForAttempt();
  expect(onAuthError).toHaveBeenCalledTimes(1);
  expect(sockets).toHaveLength(1);
});

test("a line that was given up stays closed, even if its token was just being read", async () => {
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

test("a newer instance for the same person silences the older one", async () => {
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

test("a line that may be dead is heard until a new one stands, and each break costs one connection", async () => {
  const old = latest();
  old.open();
  const lostAt = Date.now();
  await jest.advanceTimersByTimeAsync(1000);
  await Promise.all([service.renew(), service.renew()]);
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

test("a silent line is asked whether it still stands, and a new one takes the place of one that doesn't answer", async () => {
  latest().hasEcho = true;
  latest().open();
  await jest.advanceTimersByTimeAsync(100_000);
  expect([latest().asked, sockets.length]).toEqual([6, 1]);
  latest().hasEcho = false;
  await jest.advanceTimersByTimeAsync(26_000);
  expect(sockets).toHaveLength(2);
  expect(onMessage).not.toHaveBeenCalled();

  // The next one dies at once. A server that has stopped to answer such questions looks the same, and causes no storm.
  for (let time = 0; time < 600; time++) {
    if (latest().readyState === 0) latest().open();
    await jest.advanceTimersByTimeAsync(1000);
  }
  expect(sockets.length).toBeGreaterThan(4);
  expect(sockets.length).toBeLessThan(10);
});

test("where no server has ever answered such a question, silence says nothing", async () => {
  latest().open();
  await jest.advanceTimersByTimeAsync(600_000);
  expect([latest().asked, sockets.length]).toEqual([1, 1]);
});

test("a phone that was put away opens no line, whoever waits for one", async () => {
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

test("a line that is only slow stays", async () => {
  Object.assign(latest(), { hasEcho: true, echoTime: 7000 });
  latest().open();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(sockets).toHaveLength(1);
  latest().hasEcho = false;
  await jest.advanceTimersByTimeAsync(30_000);
  expect(sockets).toHaveLength(2);
});

test("an attempt that nobody answers gives way to the next", async () => {
  latest().open();
  await jest.advanceTimersByTimeAsync(1000);
  await service.renew();
  expect(await waitForAttempt()).toBeLessThan(18);
  expect(sockets.map(({ readyState }) => readyState)).toEqual([1, 3, 0]);
});

test("whoever waits to send doesn't sit out the pause, and waits no longer than they want", async () => {
  latest().close(1006);
  const waiting = service.waitUntilOpen(1000);
  await jest.advanceTimersByTimeAsync(10);
  latest().open();
  await jest.advanceTimersByTimeAsync(150);
  expect(await waiting).toBe(true);

  latest().close(1006);
  getToken.mockReturnValueOnce(new Promise(() => {})); // a refresh that hangs, say
  const inVain = service.waitUntilOpen(1000);
  await jest.advanceTimersByTimeAsync(1200);
  expect(await inVain).toBe(false);
});

test("a wait in vain is followed by the usual pause, however often it tried", async () => {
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

test("only frames that can be read are handed on", () => {
  const { onmessage } = latest();
  for (const data of ["{", "null", "undefined", "7", '{"id":1}', '{"type":"text","id":1}'])
    onmessage({ data });
  expect(onMessage.mock.calls).toEqual([[{ type: "text", id: 1 }]]);
});

test("the token goes out encoded, and nothing before the line stands", () => {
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
