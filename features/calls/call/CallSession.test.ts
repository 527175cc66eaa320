/*
 * Drives real CallSession objects through whole calls, with a fake engine, fake time and a stubbed
 * history. `place` and `ring` open an outgoing or an incoming call, `connect` and `reach` change
 * the connection, and `pass` moves the clock so that polls, delays and pending promises take
 * effect. The engine and the mocks are shared by all tests, so they are reset before each one, and
 * the last opened session is closed after it.
 */
import { log } from "core/log";
import { markNoticesRead } from "features/notifications";
import { callAudio } from "platform/callAudio";
import * as pageEnd from "platform/pageEnd";
import { type CallResult, webRTCService } from "../engine/WebRTCService";
import { callHistoryService } from "../history/callHistoryService";
import type { CallScreenParams } from "../routes";
import { CallSession } from "./CallSession";

jest.mock("platform/callAudio");
jest.mock("features/notifications", () => ({ markNoticesRead: jest.fn() }));
// Starts empty because jest lifts this call above the class; the fake engine is put behind it
// further down.
jest.mock("../engine/WebRTCService", () => ({ webRTCService: {} }));
// The clock is faked too, so the durations that the session computes from `Date.now()` follow
// `pass`.
jest.useFakeTimers();

/** Keeps the same state as the real engine, and fires its callback once. */
class FakeEngine {
  peerId?: number;
  localStream?: object;
  remoteStream?: object;
  peerConnection?: object;
  wishes = { isMuted: false, isCameraOn: true };
  /**
   * The functions here are arrow functions on purpose. Called through `webRTCService`, an ordinary
   * method would write its fields there, and they would hide those of the fake engine.
   */
  wish = (wishes: object) => {
    Object.assign(this.wishes, wishes);
  };
  onCallEnded?: (result: CallResult) => void;
  setOnRemoteStream = jest.fn();
  setOnIceStateChange = jest.fn();
  setCallDiagnosticsContext = jest.fn();
  clearCallDiagnosticsContext = jest.fn();
  canOpenCamera = true;
  startLocalStream = jest.fn(async () => {
    if (!this.canOpenCamera) throw new Error("refused");
    this.localStream = createStream("audio", "video");
    return this.localStream;
  });
  startCall = jest.fn(async (peerId: number) => {
    this.peerId = peerId;
  });
  /**
   * An offer exists as long as a peer is set, whichever peer is asked for.
   */
  waitForOffer = jest.fn(async () => this.peerId !== undefined);
  acceptCall = jest.fn(async () => "answered");
  sendHangup = jest.fn(() => this.end("local"));

  setOnCallEnded = (callback?: (result: CallResult) => void) => {
    this.onCallEnded = callback;
  };
  end = (result: CallResult) => {
    const { onCallEnded, peerId, localStream } = this;
    // Cleared before the callback runs, because the session's ending calls `sendHangup`, which
    // comes back here. That second round finds no callback and stops.
    this.peerId = this.localStream = this.remoteStream = this.onCallEnded = undefined;
    // With neither a peer nor a stream there is no call to end, so nothing is reported.
    if (peerId || localStream) onCallEnded?.(result);
  };
}

function createStream(...kinds: string[]) {
  const tracks = kinds.map((kind) => ({ kind, enabled: true }));
  const getVideoTracks = () => tracks.filter(({ kind }) => kind === "video");
  return { id: kinds.join(), getTracks: () => tracks, getVideoTracks };
}

const engine = new FakeEngine();
// Reads that miss on the empty mock land on the fake engine, so a test can simply change a field
// of `engine`.
Object.setPrototypeOf(webRTCService, engine);
const watchPageEnd = jest.spyOn(pageEnd, "watchPageEnd");
const leave = jest.fn();
const addEntry = jest.spyOn(callHistoryService, "addEntry").mockResolvedValue([]);
/**
 * Closes the session opened last. Tests that reopen a session must store the new function here.
 */
let close = () => {};

beforeEach(() => {
  // Forgets the calls but keeps the implementations, which the fake engine needs.
  jest.clearAllMocks();
  engine.canOpenCamera = true;
  jest.spyOn(log, "failure").mockReturnValue();
  engine.peerId = engine.localStream = engine.remoteStream = engine.peerConnection = undefined;
});
afterEach(() => {
  close();
  // Closing is deferred with `queueMicrotask`, so it happens only during this pass. Without it the
  // session would still be the present call when the next test begins.
  return pass(0);
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

/**
 * Follows the order of the effects in CallScreen: name, parameters, opening. The pass then lets
 * the camera and the sending settle.
 */
async function start(params: CallScreenParams): Promise<CallSession> {
  const call = new CallSession(params, 17, leave);
  call.setPeerName("Anna");
  call.take(params);
  close = call.open();
  await pass(0);
  return call;
}
const place = () => start({ targetId: 7 });
/**
 * The peer is set first; otherwise the session finds no offer and ends at once.
 */
const ring = () => {
  engine.peerId = 7;
  return start({ targetId: 7, isIncoming: true });
};
/**
 * Waits for one poll of 400 ms, since the fake engine never fires its stream and connection
 * events.
 */
const reach = async (iceConnectionState: string) => {
  engine.peerConnection = { iceConnectionState };
  await pass(0.4);
};
const connect = async (...kinds: string[]) => {
  engine.remoteStream = createStream(...kinds);
  await reach("connected");
};

test("adds an unanswered call to the history with the time that it rang", async () => {
  const call = await place();
  expect(engine.startCall).toHaveBeenCalledWith(7);
  // The call never connects, so its duration counts from the moment it was placed.
  await pass(20);
  call.hangUp();
  call.hangUp();
  expect(engine.sendHangup).toHaveBeenCalledTimes(1);
  expect(addEntry).toHaveBeenCalledTimes(1);
  expect(addEntry).toHaveBeenCalledWith(17, {
    id: call.id,
    userId: 7,
    name: "Anna",
    type: "outgoing",
    durationSec: 20,
  });
  expect(leave).toHaveBeenCalled();
});

test("plays the ringback tone once the call is sent, unless it was cancelled before", async () => {
  // The cancelled round comes first because the counts aren't cleared in between: 0 after it, then
  // 1.
  for (const isCancelled of [true, false]) {
    let send = () => {};
    // Holds the sending back until the test calls `send`, so that hanging up can come before it.
    engine.startCall.mockReturnValueOnce(
      new Promise((resolve) => {
        send = resolve;
      }),
    );
    const call = await place();
    expect(callAudio.startRingback).not.toHaveBeenCalled();
    if (isCancelled) call.hangUp();
    send();
    await pass(0);
    expect(callAudio.startRingback).toHaveBeenCalledTimes(isCancelled ? 0 : 1);
    close();
  }
});

// The time is rounded before it is compared with 10 seconds: 9.4 counts as 9, 9.5 as 10. The
// ending "system" never asks for a rating, not even after 60 seconds.
test.each([
  [9.4, "remote", false],
  [9.5, "remote", true],
  [9.5, "local", true],
  [60, "system", false],
] as const)('after %d s, a call that ends with "%s" asks for a rating: %s', async (time, result, isAsked) => {
  const call = await ring();
  void call.accept();
  await connect("audio", "video");
  expect(call.state.get()).toMatchObject({
    status: "connectedTrack",
    trackInfo: "A/V",
    hasRemoteVideo: true,
  });
  await pass(time);
  engine.end(result);
  expect(call.state.get().finished !== undefined).toBe(isAsked);
  // Long enough for the 1.2 seconds that a "remote" ending stays on screen; "system" leaves at
  // once.
  await pass(5);
  expect(leave).toHaveBeenCalledTimes(isAsked ? 0 : 1);
});

test("shows a video track that arrives after the audio", async () => {
  const call = await place();
  await connect("audio");
  expect(call.state.get().status).toBe("connectingVideo");
  // The session already shows a stream without video, so this counts as late video and gives
  // "connectedAv" instead of "connectedTrack".
  await connect("audio", "video");
  expect(call.state.get()).toMatchObject({ status: "connectedAv", hasRemoteVideo: true });
});

test("shows an answered call as connected only once the devices are connected", async () => {
  const call = await place();
  await pass(50);
  // Tracks before a connection mean that the peer has accepted: the ringback stops, but the video
  // stays hidden.
  engine.remoteStream = createStream("audio", "video");
  await reach("checking");
  expect(callAudio.stopRingback).toHaveBeenCalled();
  await pass(30);
  expect(call.state.get()).toMatchObject({ status: "connecting", hasRemoteVideo: false });
  await reach("connected");
  expect(call.state.get()).toMatchObject({ status: "connectedTrack", hasRemoteVideo: true });
});

test("shows a broken connection until it recovers or the call ends", async () => {
  const call = await place();
  await connect("audio", "video");
  const seen = [];
  for (const state of ["disconnected", "checking", "connected", "failed"]) {
    await reach(state);
    // However long the break lasts, the session waits for the engine to report the end.
    await pass(40);
    const { status, hasRemoteVideo } = call.state.get();
    seen.push([status, hasRemoteVideo]);
    // Restores the connection, so that "checking" is also tried as a break of a working call.
    if (state === "disconnected") await reach("connected");
  }
  expect(seen).toEqual([
    ["reconnecting", false],
    ["reconnecting", false],
    ["connectedAv", true],
    ["reconnecting", false],
  ]);
  // The talk counts from the first connection and isn't restarted by breaks, so this call is long
  // enough for a rating.
  engine.end("lost");
  expect(call.state.get()).toMatchObject({
    status: "ended",
    reason: "connectionLost",
    finished: { isLost: true },
  });
});

test.each([
  ["declined", (call: CallSession) => call.hangUp()],
  ["given up by the caller", () => engine.end("remote")],
  ["closed", () => close()],
])("adds a ringing call that is %s to the missed calls", async (_, end) => {
  end(await ring());
  // Needed for the closed call, whose ending is deferred.
  await pass(0);
  expect(callAudio.stopRingtone).toHaveBeenCalled();
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "missed", durationSec: 0 }));
  expect(engine.peerId).toBeUndefined();
});

// Only a call that the user has dealt with, here or on another device, clears its notification.
// One that the caller gave up keeps it.
test.each([
  ["accepted", async (call: CallSession) => call.accept().then(() => engine.end("remote")), true],
  ["declined", (call: CallSession) => call.hangUp(), true],
  ["accepted on another device", () => engine.end("elsewhere"), true],
  ["given up by the caller", () => engine.end("remote"), false],
])("marks the notification of a call that was %s as read: %s", async (_, end, isRead) => {
  await end(await ring());
  expect(jest.mocked(markNoticesRead).mock.calls).toEqual(isRead ? [[17, "CallScreen", [7]]] : []);
});

test("goes on ringing without a camera or a connection, and can be accepted later", async () => {
  engine.canOpenCamera = false;
  const call = await ring();
  expect(call.state.get().status).toBe("noMediaAccess");
  await call.accept();
  expect(call.state.get()).toMatchObject({ isActive: false, status: "cameraEnableFailed" });
  expect(engine.acceptCall).not.toHaveBeenCalled();
  engine.canOpenCamera = true;
  // Fails once only, so the next attempt can go through.
  engine.acceptCall.mockRejectedValueOnce(new Error("offline"));
  await call.accept();
  expect(call.state.get()).toMatchObject({ isActive: false, status: "failed" });
  call.own.toggleCamera();
  // The second press finds an acceptance under way and returns, so the count of 2 is the failed
  // attempt and this one.
  await Promise.all([call.accept(), call.accept()]);
  expect(engine.acceptCall).toHaveBeenCalledTimes(2);
  expect(call.state.get()).toMatchObject({ isActive: true, status: "connecting", isCameraOn: false });
  call.own.toggleCamera();
  expect(call.state.get().isCameraOn && engine.wishes.isCameraOn).toBe(true);
  engine.end("remote");
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "incoming" }));
});

test("a call that couldn't be accepted without a camera is missed", async () => {
  engine.canOpenCamera = false;
  const call = await ring();
  await call.accept();
  call.hangUp();
  // What counts is whether an answer was sent, not whether "accept" was pressed.
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "missed", durationSec: 0 }));
});

test("shows that the peer is on another call before the screen closes", async () => {
  const call = await place();
  engine.end("talking");
  expect(call.state.get()).toMatchObject({ status: "ended", reason: "talking" });
  // The reason is shown for 3 seconds: still there after 2, gone after 4.
  await pass(2);
  expect(leave).not.toHaveBeenCalled();
  await pass(2);
  expect(leave).toHaveBeenCalled();
});

test("a call accepted on another device isn't missed, and shows no message", async () => {
  await ring();
  engine.end("elsewhere");
  // No time has to pass, as this ending has no delay.
  expect(leave).toHaveBeenCalled();
  expect(addEntry).not.toHaveBeenCalled();
});

test("a page reload doesn't decline a ringing call, but ends an accepted one", async () => {
  // Runs the callback that the session gave to `watchPageEnd` last, as the end of the page would.
  const endPage = () => watchPageEnd.mock.calls.at(-1)?.[0]();
  const call = await ring();
  endPage();
  expect(call.isOver).toBe(false);
  expect(engine.sendHangup).not.toHaveBeenCalled();
  await call.accept();
  endPage();
  expect(engine.sendHangup).toHaveBeenCalledTimes(1);
});

test("a browser's Forward reopens the screen without calling again", async () => {
  // One object for both starts, because the session recognises a used call by the object itself.
  // An equal copy would call again.
  const params = { targetId: 7 };
  (await start(params)).hangUp();
  close();
  // Lets the first session finish closing before the counts are cleared for the second.
  await pass(0);
  jest.clearAllMocks();
  const call = await start(params);
  expect(call.isOver).toBe(true);
  expect(leave).toHaveBeenCalled();
  expect(engine.startLocalStream).not.toHaveBeenCalled();
  expect(addEntry).not.toHaveBeenCalled();
});

test("closes when the call of a push no longer exists", async () => {
  // Doesn't use `ring`, so the engine has no offer and the session ends as if the caller had hung
  // up.
  const call = await start({ targetId: 7, isIncoming: true });
  expect(call.isOver).toBe(true);
  expect(engine.localStream).toBeUndefined();
  await pass(2);
  expect(leave).toHaveBeenCalled();
});

test("a call that ended unnoticed closes when accepting it fails", async () => {
  const call = await ring();
  // Empties the engine without its callback, so the session still believes that it is ringing. The
  // failed camera then makes it look for the offer again, and it finds none.
  Object.assign(engine, { peerId: undefined, canOpenCamera: false, localStream: undefined });
  await call.accept();
  await pass(0);
  expect(call.isOver).toBe(true);
});

test("accepting or declining a replaced call doesn't affect the new caller", async () => {
  const call = await ring();
  engine.end("remote");
  engine.peerId = 9;
  // The first ending has already called this, which must not count below.
  engine.sendHangup.mockClear();
  await call.accept();
  expect(call.isOver).toBe(true);
  expect(engine.acceptCall).not.toHaveBeenCalled();
  expect(engine.sendHangup).not.toHaveBeenCalled();
});

test.each([
  ["noMediaAccess", () => Object.assign(engine, { canOpenCamera: false })],
  ["failed", () => engine.startCall.mockRejectedValueOnce(new Error("offline"))],
])(
  'a call that ends with "%s" is over, but its screen stays until the user closes it',
  async (reason, fail) => {
    fail();
    const call = await place();
    // The refused camera reports its own reason first; the general failure that follows finds the
    // call over and can't replace it.
    expect(call.state.get()).toMatchObject({ status: "ended", reason });
    // A failed call never rang, so its duration is 0 rather than the time since it was placed.
    expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "outgoing", durationSec: 0 }));
    await pass(60);
    expect(leave).not.toHaveBeenCalled();
    engine.peerId = 7; // the same peer calls now
    engine.sendHangup.mockClear();
    call.hangUp();
    expect(leave).toHaveBeenCalled();
    expect(engine.sendHangup).not.toHaveBeenCalled();
  },
);

test("calling a user who is calling accepts their call", async () => {
  const call = await ring();
  // Parameters of an outgoing call, given to a session that is ringing.
  call.take({ targetId: 7 });
  await pass(0);
  expect(engine.acceptCall).toHaveBeenCalledTimes(1);
});

test("strict mode, which remounts the screen, doesn't end the call", async () => {
  const call = await place();
  close();
  // Reopened before the deferred closing runs, which then sees an open screen and does nothing.
  close = call.open();
  await pass(0);
  expect(call.isOver).toBe(false);
  close();
  await pass(0);
  expect(engine.sendHangup).toHaveBeenCalled();
  // The screen is already gone when it closes the call, so the session doesn't ask it to leave.
  expect(leave).not.toHaveBeenCalled();
});
