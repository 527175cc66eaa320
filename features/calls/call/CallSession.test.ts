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
jest.mock("../engine/WebRTCService", () => ({ webRTCService: {} }));
jest.useFakeTimers();

/** Holds what the real one would, and tells of an end once. */
class FakeEngine {
  peerId?: number;
  localStream?: object;
  remoteStream?: object;
  peerConnection?: object;
  wishes = { isMuted: false, isCameraOn: true };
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
  waitForOffer = jest.fn(async () => this.peerId !== undefined);
  acceptCall = jest.fn(async () => "answered");
  sendHangup = jest.fn(() => this.end("local"));

  setOnCallEnded = (callback?: (result: CallResult) => void) => {
    this.onCallEnded = callback;
  };
  end = (result: CallResult) => {
    const { onCallEnded, peerId, localStream } = this;
    this.peerId = this.localStream = this.remoteStream = this.onCallEnded = undefined;
    if (peerId || localStream) onCallEnded?.(result);
  };
}

function createStream(...kinds: string[]) {
  const tracks = kinds.map((kind) => ({ kind, enabled: true }));
  const getVideoTracks = () => tracks.filter(({ kind }) => kind === "video");
  return { id: kinds.join(), getTracks: () => tracks, getVideoTracks };
}

const engine = new FakeEngine();
Object.setPrototypeOf(webRTCService, engine);
const watchPageEnd = jest.spyOn(pageEnd, "watchPageEnd");
const leave = jest.fn();
const addEntry = jest.spyOn(callHistoryService, "addEntry").mockResolvedValue([]);
let close = () => {};

beforeEach(() => {
  jest.clearAllMocks();
  engine.canOpenCamera = true;
  jest.spyOn(log, "failure").mockReturnValue();
  engine.peerId = engine.localStream = engine.remoteStream = engine.peerConnection = undefined;
});
afterEach(() => {
  close();
  return pass(0);
});

const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);

async function start(params: CallScreenParams): Promise<CallSession> {
  const call = new CallSession(params, 17, leave);
  call.setPeerName("Anna");
  call.take(params);
  close = call.open();
  await pass(0);
  return call;
}
const place = () => start({ targetId: 7 });
const ring = () => {
  engine.peerId = 7;
  return start({ targetId: 7, isIncoming: true });
};
const reach = async (iceConnectionState: string) => {
  engine.peerConnection = { iceConnectionState };
  await pass(0.4);
};
const connect = async (...kinds: string[]) => {
  engine.remoteStream = createStream(...kinds);
  await reach("connected");
};

test("an unanswered call is kept with the time that it rang", async () => {
  const call = await place();
  expect(engine.startCall).toHaveBeenCalledWith(7);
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

test.each([
  [9.4, "remote", false],
  [9.5, "remote", true],
  [9.5, "local", true],
  [60, "system", false],
] as const)(
  "after %d s with an end from the %s side people are asked how it was: %s",
  async (time, result, isAsked) => {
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
    await pass(5);
    expect(leave).toHaveBeenCalledTimes(isAsked ? 0 : 1);
  },
);

test("pictures that come after the sound are noticed", async () => {
  const call = await place();
  await connect("audio");
  expect(call.state.get().status).toBe("connectingVideo");
  await connect("audio", "video");
  expect(call.state.get()).toMatchObject({ status: "connectedAv", hasRemoteVideo: true });
});

test("whoever has taken the call is only shown as connected once there is a way to them", async () => {
  const call = await place();
  await pass(50);
  engine.remoteStream = createStream("audio", "video");
  await reach("checking");
  expect(callAudio.stopRingback).toHaveBeenCalled();
  await pass(30);
  expect(call.state.get()).toMatchObject({ status: "connecting", hasRemoteVideo: false });
  await reach("connected");
  expect(call.state.get()).toMatchObject({ status: "connectedTrack", hasRemoteVideo: true });
});

test("a call whose way breaks may come back, or ends and says so", async () => {
  const call = await place();
  await connect("audio", "video");
  const seen = [];
  for (const state of ["disconnected", "checking", "connected", "failed"]) {
    await reach(state);
    await pass(40);
    const { status, hasRemoteVideo } = call.state.get();
    seen.push([status, hasRemoteVideo]);
    if (state === "disconnected") await reach("connected");
  }
  expect(seen).toEqual([
    ["reconnecting", false],
    ["reconnecting", false],
    ["connectedAv", true],
    ["reconnecting", false],
  ]);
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
])("a ringing call that is %s was missed", async (_, end) => {
  end(await ring());
  await pass(0);
  expect(callAudio.stopRingtone).toHaveBeenCalled();
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "missed", durationSec: 0 }));
  expect(engine.peerId).toBeUndefined();
});

test.each([
  ["taken", async (call: CallSession) => call.accept().then(() => engine.end("remote")), true],
  ["declined", (call: CallSession) => call.hangUp(), true],
  ["taken elsewhere", () => engine.end("elsewhere"), true],
  ["given up by the caller", () => engine.end("remote"), false],
])("the notice of a call that was %s is read: %s", async (_, end, isRead) => {
  await end(await ring());
  expect(jest.mocked(markNoticesRead).mock.calls).toEqual(isRead ? [[17, "CallScreen", [7]]] : []);
});

test("without a camera or a line it goes on ringing, and can be accepted once they are there", async () => {
  engine.canOpenCamera = false;
  const call = await ring();
  expect(call.state.get().status).toBe("noMediaAccess");
  await call.accept();
  expect(call.state.get()).toMatchObject({ isActive: false, status: "cameraEnableFailed" });
  expect(engine.acceptCall).not.toHaveBeenCalled();
  engine.canOpenCamera = true;
  engine.acceptCall.mockRejectedValueOnce(new Error("no line"));
  await call.accept();
  expect(call.state.get()).toMatchObject({ isActive: false, status: "failed" });
  call.own.toggleCamera();
  await Promise.all([call.accept(), call.accept()]);
  expect(engine.acceptCall).toHaveBeenCalledTimes(2);
  expect(call.state.get()).toMatchObject({ isActive: true, status: "connecting", isCameraOn: false });
  call.own.toggleCamera();
  expect(call.state.get().isCameraOn && engine.wishes.isCameraOn).toBe(true);
  engine.end("remote");
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "incoming" }));
});

test("who couldn't accept for want of a camera has missed the call", async () => {
  engine.canOpenCamera = false;
  const call = await ring();
  await call.accept();
  call.hangUp();
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "missed", durationSec: 0 }));
});

test("who calls somebody who is talking can read so before the screen closes", async () => {
  const call = await place();
  engine.end("talking");
  expect(call.state.get()).toMatchObject({ status: "ended", reason: "talking" });
  await pass(2);
  expect(leave).not.toHaveBeenCalled();
  await pass(2);
  expect(leave).toHaveBeenCalled();
});

test("a call that was taken on another device is neither missed nor spoken of", async () => {
  await ring();
  engine.end("elsewhere");
  expect(leave).toHaveBeenCalled();
  expect(addEntry).not.toHaveBeenCalled();
});

test("a page that is loaded anew declines nothing while it rings, and ends what was accepted", async () => {
  const endPage = () => watchPageEnd.mock.calls.at(-1)?.[0]();
  const call = await ring();
  endPage();
  expect(call.isOver).toBe(false);
  expect(engine.sendHangup).not.toHaveBeenCalled();
  await call.accept();
  endPage();
  expect(engine.sendHangup).toHaveBeenCalledTimes(1);
});

test("a screen that a browser's Forward brings back calls nobody again", async () => {
  const params = { targetId: 7 };
  (await start(params)).hangUp();
  close();
  await pass(0);
  jest.clearAllMocks();
  const call = await start(params);
  expect(call.isOver).toBe(true);
  expect(leave).toHaveBeenCalled();
  expect(engine.startLocalStream).not.toHaveBeenCalled();
  expect(addEntry).not.toHaveBeenCalled();
});

test("a notice without a call behind it rings for nobody", async () => {
  const call = await start({ targetId: 7, isIncoming: true });
  expect(call.isOver).toBe(true);
  expect(engine.localStream).toBeUndefined();
  await pass(2);
  expect(leave).toHaveBeenCalled();
});

test("whoever takes the place of a ringing caller is neither answered nor hung up on in their name", async () => {
  const call = await ring();
  engine.end("remote");
  engine.peerId = 9;
  engine.sendHangup.mockClear();
  await call.accept();
  expect(call.isOver).toBe(true);
  expect(engine.acceptCall).not.toHaveBeenCalled();
  expect(engine.sendHangup).not.toHaveBeenCalled();
});

test("a call that fails is over, and stays to be read until one hangs up", async () => {
  engine.canOpenCamera = false;
  const call = await place();
  expect(call.state.get()).toMatchObject({ status: "ended", reason: "failed" });
  expect(addEntry).toHaveBeenCalledWith(17, expect.objectContaining({ type: "outgoing", durationSec: 0 }));
  await pass(60);
  expect(leave).not.toHaveBeenCalled();
  engine.peerId = 7; // who calls now
  engine.sendHangup.mockClear();
  call.hangUp();
  expect(leave).toHaveBeenCalled();
  expect(engine.sendHangup).not.toHaveBeenCalled();
});

test("whoever calls somebody who is calling them takes their call", async () => {
  const call = await ring();
  call.take({ targetId: 7 });
  await pass(0);
  expect(engine.acceptCall).toHaveBeenCalledTimes(1);
});

test("a screen that a development mode closes for a moment ends no call", async () => {
  const call = await place();
  close();
  close = call.open();
  await pass(0);
  expect(call.isOver).toBe(false);
  close();
  await pass(0);
  expect(engine.sendHangup).toHaveBeenCalled();
  expect(leave).not.toHaveBeenCalled();
});
