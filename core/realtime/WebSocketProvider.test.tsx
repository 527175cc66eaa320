import { renderHook, waitFor } from "@testing-library/react-native";
import { captureFocus } from "core/captureFocus";
import { log } from "core/log";
import { reportAnswer, reportNetworkFailure } from "core/network/networkHealth";
import * as session from "core/session/session";
import * as tokens from "core/session/tokens";
import * as users from "core/session/UserProvider";
import * as appState from "platform/appState";
import * as reachability from "platform/reachability";
import { type Realtime, registerCallEngine, useWebSocket, WebSocketProvider } from "./index";
import { WebSocketService } from "./WebSocketService";

const connect = jest.spyOn(WebSocketService.prototype, "connect").mockResolvedValue();
const disconnect = jest.spyOn(WebSocketService.prototype, "disconnect");
const typing = jest.spyOn(WebSocketService.prototype, "sendTypingIndicator");
const useUserId = jest.spyOn(users, "usePresentUserId");
const engine = {
  isInCall: false,
  setWebSocketService: jest.fn(),
  handleSignalingMessage: jest.fn(),
  catchUp: jest.fn(),
  sendHangup: jest.fn(),
};
registerCallEngine(async () => engine);
const current = () => connect.mock.contexts.at(-1) as WebSocketService;

let live: Realtime;
let rerender: (userId?: number) => Promise<void>;
beforeEach(async () => {
  jest.clearAllMocks();
  for (const level of ["info", "warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  useUserId.mockReturnValue(undefined);
  const screen = await renderHook(useWebSocket, { wrapper: WebSocketProvider });
  live = screen.result.current;
  rerender = async (userId) => {
    useUserId.mockReturnValue(userId);
    await screen.rerender(undefined);
  };
});

test("opens a connection for each user, and keeps the listeners", async () => {
  const heard = jest.fn();
  live.addListener(heard);
  live.addListener(heard);
  live.sendTypingIndicator(9, true); // before the sign-in

  await rerender(1);
  const first = current();
  await rerender(2);
  const second = current();
  expect(disconnect.mock.contexts).toEqual([first]);
  expect([first.userId, second.userId]).toEqual([1, 2]);
  expect(second.instanceId).toBeGreaterThan(first.instanceId);

  live.sendTypingIndicator(9, true);
  expect(typing.mock.contexts).toEqual([second]);
  second.onMessage({ type: "text" });
  expect(heard).toHaveBeenCalledTimes(1);
  await rerender(undefined);
  expect(disconnect).toHaveBeenCalledTimes(2);
});

test("signing out during a call hangs up before the connection closes", async () => {
  await rerender(1);
  await new Promise((resolve) => setTimeout(resolve)); // the engine is loaded
  engine.isInCall = true;
  engine.sendHangup.mockImplementationOnce(() => {
    engine.isInCall = false;
    expect(disconnect).not.toHaveBeenCalled();
  });
  await rerender(undefined);
  await waitFor(() => expect(disconnect).toHaveBeenCalledTimes(1));
  expect(engine.sendHangup).toHaveBeenCalledTimes(1);
});

test("fires the open listeners for each new connection", async () => {
  const opened = jest.fn();
  const stop = live.addOpenListener(opened);
  await rerender(1);
  current().onOpen();
  current().onOpen();
  stop();
  current().onOpen();
  expect(opened).toHaveBeenCalledTimes(2);
});

test("renews the connection after an outage or a long time in the background", async () => {
  jest.useFakeTimers();
  const renew = jest.spyOn(WebSocketService.prototype, "renew").mockResolvedValue();
  const rest = jest.spyOn(WebSocketService.prototype, "rest");
  let arrive = () => {};
  let tellApp = (_: string) => {};
  jest.spyOn(reachability, "watchArrival").mockImplementation((listener) => {
    arrive = listener;
    return () => {};
  });
  jest.spyOn(appState, "watchAppState").mockImplementation((listener) => {
    tellApp = listener;
    return () => {};
  });
  await rerender(1);
  const beAway = async (time: number) => {
    tellApp("inactive");
    tellApp("background");
    await jest.advanceTimersByTimeAsync(time);
    tellApp("active");
  };
  const countAfter = async (happens: () => unknown) => {
    renew.mockClear();
    await happens();
    return renew.mock.calls.length;
  };

  expect(await countAfter(arrive)).toBe(1);
  expect(await countAfter(() => beAway(2000))).toBe(0);
  expect(await countAfter(() => beAway(60_000))).toBe(1);

  // In the background the phone disconnects to receive pushes, but not during a call.
  expect(rest).toHaveBeenCalledTimes(2);
  const hangUp = captureFocus.take();
  await beAway(2000);
  tellApp("background");
  expect(rest).toHaveBeenCalledTimes(2);
  hangUp();
  await jest.advanceTimersByTimeAsync(5000);
  expect(rest).toHaveBeenCalledTimes(3);
  expect(current().isWanted()).toBe(false);
  tellApp("active");
  expect(current().isWanted()).toBe(true);
  jest.spyOn(WebSocketService.prototype, "isOpen", "get").mockReturnValue(true);
  expect(await countAfter(reportAnswer)).toBe(0);
  expect(await countAfter(() => reportNetworkFailure("timeout"))).toBe(1);
  expect(await countAfter(reportAnswer)).toBe(1);
  expect(await countAfter(reportAnswer)).toBe(0);
  jest.useRealTimers();
});

test("the call engine gets its frames first, and a listener that throws doesn't affect the others", async () => {
  await rerender(1);
  const order: string[] = [];
  engine.handleSignalingMessage.mockImplementationOnce(async () => {
    order.push("engine");
    throw new Error("A bad description");
  });
  const stops = ["first", "second"].map((name) =>
    live.addListener(({ type }) => {
      order.push(name);
      if (name === "first") throw new Error(`A broken listener of ${type}`);
    }),
  );
  current().onMessage({ type: "room_hangup", senderId: 5 });
  current().onMessage({ type: "typing" });
  expect(order).toEqual(["engine", "first", "second", "first", "second"]);
  for (const stop of stops) stop();
});

test.each([
  ["new tokens", { accessToken: "new" }, true, 0],
  ["a refusal", undefined, false, 1],
])("renewing the token, with %s", async (_, renewed, isGood, signOuts) => {
  jest.spyOn(tokens, "refreshAuthTokens").mockResolvedValue(renewed);
  const logout = jest.spyOn(session, "logout").mockResolvedValue();
  await rerender(1);
  expect(await current().onAuthError()).toBe(isGood);
  expect(logout).toHaveBeenCalledTimes(signOuts);
});
