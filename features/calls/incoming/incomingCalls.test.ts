/*
 * Drives ringing from both ends: pushes enter through showIncomingCall or returnToCall, offers
 * through hearIncomingCall. The results are read from the mocked navigation, the mocked system
 * screen and the call history. The tests set the mocked engine's peerId and isInCall to say who is
 * calling and whether a call is running. The code under test keeps the ids of past offers and the
 * call shown between tests, so ids must not be reused carelessly and the shown call is ended after
 * each system test. Timers are fake because ringing waits and retries.
 */
import { captureFocus } from "core/captureFocus";
import { contactService } from "core/directory/contactService";
import { changeLanguage, textsReady } from "core/language/i18n";
import { log } from "core/log";
import { navigationRef, open } from "core/navigation/open";
import { queryClient } from "core/query/queryClient";
import { changeSession } from "core/session/session";
import { findSystemCalls } from "platform/systemCalls";
import type { SystemCalls } from "platform/systemCalls.types";
import { carryOut } from "../call/presentCall";
import { webRTCService } from "../engine/WebRTCService";
import { callHistoryService } from "../history/callHistoryService";
import { hearIncomingCall, returnToCall, showIncomingCall, watchSystemCalls } from "./incomingCalls";
import { endShownCall } from "./systemScreen";

jest.mock("core/navigation/open", () => ({
  navigationRef: { isReady: jest.fn(() => true) },
  open: jest.fn(),
  replaceWith: jest.fn(),
}));
// Returns undefined until a test sets a system, so the first group rings on our own screen.
jest.mock("platform/systemCalls", () => ({ findSystemCalls: jest.fn() }));
jest.mock("../engine/WebRTCService", () => ({
  webRTCService: { sendHangup: jest.fn(), waitForOffer: jest.fn() },
}));

const engine = webRTCService as unknown as { peerId?: number; isInCall: boolean };
const uuid = "0b6d8c9e-1c4f-4f5e-9a3b-2f1d3c4b5a69";
/**
 * Long enough for pending promises, but shorter than the 500 ms wait for a profile and the 1000 ms
 * between attempts to open the screen.
 */
const settle = () => jest.advanceTimersByTimeAsync(10);

beforeAll(async () => {
  await textsReady();
  await changeLanguage("en");
});
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(log, "info").mockReturnValue();
  jest.spyOn(log, "warn").mockReturnValue();
  jest.spyOn(contactService, "getUserById").mockResolvedValue(undefined);
  // Profiles are cached without expiry, so a person from one test would otherwise name the caller
  // in the next.
  queryClient.clear();
  changeSession({ user: { ID: 17 } as never });
  Object.assign(engine, { peerId: undefined, isInCall: false });
  jest.mocked(webRTCService.waitForOffer).mockResolvedValue(true);
  // The call screen mounts at once.
  jest.mocked(open).mockImplementation((_name, params) => carryOut(Object(params)));
});

/** The engine handles the offer first. */
async function offer(senderId: number, more = {}) {
  // A running call keeps its peer, so an offer from someone else finds the engine busy.
  if (!engine.isInCall) engine.peerId = senderId;
  hearIncomingCall({ type: "offer", senderId, ...more } as never);
  await settle();
}

describe("on our own call screen", () => {
  test.each([
    [{ senderId: "42" }, { targetId: 42, callerName: "User #42" }],
    [
      { senderId: 0, targetId: "7", title: " Anna " },
      { targetId: 7, callerName: "Anna" },
    ],
    [
      { params: { callerId: "8" }, callerName: "Ilya" },
      { targetId: 8, callerName: "Ilya" },
    ],
    [{ params: '{"callerId":8}' }, { callerName: "Incoming call" }],
    ["nonsense", { callerName: "Incoming call" }],
  ])("a push with %j rings", async (push, caller) => {
    // A params string isn't parsed as JSON, and a push that is no object is read as an empty one.
    // Both still ring, without a targetId.
    showIncomingCall(push);
    await settle();
    const params = jest.mocked(open).mock.calls[0]?.[1];
    expect(params).toMatchObject({ isIncoming: true, ...caller, callUUID: expect.any(String) });
  });

  test("prefers the name in the directory, and requests each person once", async () => {
    const person = { ID: 42, spiritualName: "Vraja Lata", karmicName: "Vera" };
    jest.mocked(contactService.getUserById).mockResolvedValue(person);
    // Differs from the shared uuid because ids of past offers are remembered across tests. A later
    // test needs that uuid to be new.
    const first = uuid.replace("0b", "1c");
    await offer(42, { callerName: "V.", payload: { roomId: first } });
    // "room 5" is no UUID, so this call gets a generated one. Its profile comes from the cache.
    await offer(42, { roomId: "room 5" });
    const [known, unknown] = jest.mocked(open).mock.calls.map(([, params]) => params as { callUUID: string });
    expect(known).toMatchObject({ callerName: "Vraja Lata (Vera)", callUUID: first });
    expect(unknown?.callUUID).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
    expect(contactService.getUserById).toHaveBeenCalledTimes(1);
  });

  test("doesn't ring during another call, but adds a missed call", async () => {
    Object.assign(engine, { peerId: 7, isInCall: true });
    await offer(9, { callerName: "Ilya" });
    const missed = { userId: 9, name: "Ilya", type: "missed" };
    expect(await callHistoryService.getHistory(17)).toEqual([expect.objectContaining(missed)]);
    // A push from the second caller is held back as well, since the engine's peer is still 7.
    showIncomingCall({ senderId: 9 });
    await settle();
    expect(open).not.toHaveBeenCalled();
  });

  test("a press on an old push opens the call history, unless the call still rings", async () => {
    // The engine has no peer yet, so nothing rings and the history opens.
    returnToCall({ senderId: "7" });
    expect(jest.mocked(open).mock.calls).toEqual([["CallsHome"]]);
    engine.peerId = 7;
    returnToCall({ senderId: "7" });
    await settle();
    expect(open).toHaveBeenLastCalledWith("CallScreen", expect.objectContaining({ targetId: 7 }));
  });

  test("doesn't ring if the caller hangs up before the name is known", async () => {
    engine.peerId = 7;
    hearIncomingCall({ type: "offer", senderId: 7 } as never);
    // The name is still being looked up. Once it is known, the offer has been recorded but the
    // engine has no peer, so the call isn't let through.
    engine.peerId = undefined;
    await settle();
    expect(open).not.toHaveBeenCalled();
  });

  test("retries until the call screen is mounted or the caller hangs up", async () => {
    const ring = async () => {
      hearIncomingCall({ type: "offer", senderId: 7 } as never);
      // Stops short of the 1000 ms retry, so just the first attempt has run.
      await jest.advanceTimersByTimeAsync(900);
    };
    engine.peerId = 7;
    jest.mocked(navigationRef).isReady.mockReturnValueOnce(false); // the app is starting
    await ring();
    expect(open).not.toHaveBeenCalled();
    jest.mocked(open).mockImplementationOnce(() => {}); // "Back" was pressed at the same moment
    // The second attempt calls open without mounting the screen, the third mounts it and ends the
    // loop: two calls of open in all.
    await jest.advanceTimersByTimeAsync(5000);
    expect(open).toHaveBeenCalledTimes(2);

    jest.mocked(open).mockImplementationOnce(() => {});
    await ring();
    // The screen never mounted, but without a peer the call is no longer wanted. The loop stops
    // after its one attempt, the third call of open.
    engine.peerId = undefined;
    await jest.advanceTimersByTimeAsync(5000);
    expect(open).toHaveBeenCalledTimes(3);
  });

  test("doesn't ring after the user has signed out", async () => {
    changeSession({ user: undefined });
    await offer(7);
    expect(open).not.toHaveBeenCalled();
  });
});

describe("on the system's call screen", () => {
  const system = { setUp: jest.fn(), show: jest.fn(), end: jest.fn(), watch: jest.fn(() => () => {}) };
  // The answer and end handlers that watchSystemCalls registered, called here as if the user had
  // pressed the buttons.
  const pressed = () => system.watch.mock.calls[0] as unknown as Parameters<SystemCalls["watch"]>;
  // Calls without a valid id get a random one, so it is looked up by the caller's name.
  const shownAs = (name: string): string =>
    system.show.mock.calls.map(([call]) => call).find(({ callerName }) => callerName === name).callUUID;

  let stop = () => {};
  // Runs after the outer beforeEach, so clearing the mocks there doesn't erase the handlers
  // recorded here.
  beforeEach(() => {
    jest.mocked(findSystemCalls).mockReturnValue(system);
    stop = watchSystemCalls();
  });
  afterEach(() => {
    // The shown call outlives a test. Left in place, it would hold the capture focus and be
    // replaced as a missed call later.
    endShownCall();
    stop();
  });

  test("a push and its repeated offer ring once, and not after their call has ended", async () => {
    showIncomingCall({ senderId: 7, callerName: "Anna", callUUID: uuid });
    await settle();
    // The offer has the id of the call shown, so it neither shows a second call nor ends the
    // first.
    await offer(7, { callerName: "Anna", roomId: uuid });
    expect(system.show).toHaveBeenCalledTimes(1);
    expect(system.show).toHaveBeenCalledWith(expect.objectContaining({ callUUID: uuid, handle: "7" }));
    expect(open).not.toHaveBeenCalled();
    engine.peerId = undefined;
    endShownCall();
    expect(system.end).toHaveBeenCalledWith(uuid);
    // The engine has no peer, as with a push that precedes its offer, but the remembered offer
    // shows that this call is over.
    showIncomingCall({ senderId: 7, callerName: "Anna", callUUID: uuid });
    await settle();
    await offer(7, { callerName: "Anna", roomId: uuid });
    expect(system.show).toHaveBeenCalledTimes(1);
  });

  test("keeps the app connected while it rings, and ends if no offer arrives", async () => {
    // Keeps waitForOffer pending, so the state while ringing can be checked before the answer is
    // given.
    let tellOffer = (_: boolean) => {};
    jest
      .mocked(webRTCService.waitForOffer)
      .mockReturnValueOnce(new Promise((resolve) => (tellOffer = resolve)));
    showIncomingCall({ senderId: 7, callerName: "Anna" });
    await settle();
    expect(captureFocus.isTaken()).toBe(true);
    // No offer came and the call is still shown, so it is ended and its focus released.
    tellOffer(false);
    await settle();
    expect(system.end).toHaveBeenCalledWith(shownAs("Anna"));
    expect(captureFocus.isTaken()).toBe(false);
  });

  test("a second caller replaces the first, and answering or declining affects only the caller shown", async () => {
    await offer(7, { callerName: "Anna" });
    // No call is running, so the engine's peer becomes 9. Showing Ilya ends Anna's call and
    // records it as missed.
    await offer(9, { callerName: "Ilya" });
    expect(system.end.mock.calls).toEqual([[shownAs("Anna")]]);
    expect(await callHistoryService.getHistory(17)).toContainEqual(
      expect.objectContaining({ name: "Anna", type: "missed" }),
    );
    const [answer, end] = pressed();
    // Anna's call is no longer shown, so a late press on it must not hang up on Ilya.
    end(shownAs("Anna"));
    expect(webRTCService.sendHangup).not.toHaveBeenCalled();
    answer(shownAs("Ilya"));
    const answered = { targetId: 9, callerName: "Ilya", autoAccept: true, presentedByCallKeep: true };
    expect(open).toHaveBeenCalledWith("CallScreen", expect.objectContaining(answered));
    // An answered call stays on the system's screen. Its targetId 9 matches the engine's peer, so
    // this press does hang up.
    end(shownAs("Ilya"));
    expect(webRTCService.sendHangup).toHaveBeenCalledTimes(1);
  });
});
