import { apiClient } from "core/api/apiClient";
import { log } from "core/log";
import * as tokens from "core/session/tokens";
import { callAudio } from "platform/callAudio";
import * as webrtc from "platform/webrtc";
import type { SignalingMessage } from "./signalling";
import { type CallResult, WebRTCService } from "./WebRTCService";

type Handler = (event: object) => void;

class FakeTrack {
  enabled = true;
  readyState = "live";
  readonly id = Math.random().toString();
  constructor(readonly kind: string) {}
  stop() {
    this.readyState = "ended";
  }
}

class FakeStream {
  constructor(readonly tracks: FakeTrack[] = []) {}
  getTracks = () => this.tracks;
  getAudioTracks = () => this.tracks.filter(({ kind }) => kind === "audio");
  getVideoTracks = () => this.tracks.filter(({ kind }) => kind === "video");
  addTrack = (track: FakeTrack) => this.tracks.push(track);
}

/** Finds its own candidates as soon as it has a local description, as the real ones do. */
class FakeConnection {
  static all: FakeConnection[] = [];
  handlers = new Map<string, Handler>();
  iceConnectionState = "new";
  connectionState = "new";
  remoteDescription: object | null = null;
  candidates: string[] = [];
  constructor(readonly configuration: object) {
    FakeConnection.all.push(this);
  }
  addEventListener = (name: string, handler: Handler) => this.handlers.set(name, handler);
  tell = (name: string, event: object = {}) => this.handlers.get(name)?.(event);
  addTrack = () => {};
  getSenders = () => [];
  createOffer = async () => ({ type: "offer", sdp: "ours" });
  createAnswer = async () => ({ type: "answer", sdp: "ours" });
  async setLocalDescription() {
    this.tell("icecandidate", { candidate: { candidate: "own" } });
  }
  async setRemoteDescription(description: object) {
    this.remoteDescription = description;
  }
  async addIceCandidate({ candidate }: { candidate: string }) {
    if (candidate === "bad") throw new Error("Unreadable candidate");
    this.candidates.push(candidate);
  }
  close() {
    this.connectionState = "closed";
  }
}

const me = 5;
const peer = 7;
const stranger = 9;
let offers = 0;
const offerFrom = (senderId: unknown, type = "offer") => ({
  type,
  senderId,
  payload: { type: "offer", sdp: `theirs ${++offers}` },
});
const candidate = (text: string, senderId: unknown = peer) => ({
  type: "candidate",
  senderId,
  payload: { candidate: text },
});

const post = jest.spyOn(apiClient, "post");
const getServers = jest.spyOn(apiClient, "get");
const openCamera = jest.fn<Promise<FakeStream>, []>();
const waitUntilOpen = jest.fn<Promise<boolean>, []>();
let sent: SignalingMessage[];
let ends: CallResult[];
let engine: WebRTCService;
const connection = () => FakeConnection.all.at(-1) as FakeConnection;
const sentTypes = () => sent.map(({ type }) => type);
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const reports = () =>
  post.mock.calls.map(([, body]) => body as { event: string; result: string; message?: string });

beforeEach(() => {
  jest.clearAllMocks();
  for (const level of ["info", "warn", "failure"] as const) jest.spyOn(log, level).mockReturnValue();
  for (const name of Object.keys(callAudio) as (keyof typeof callAudio)[])
    jest.spyOn(callAudio, name).mockReturnValue();
  jest.spyOn(tokens, "getAccessToken").mockResolvedValue("token");
  jest.spyOn(webrtc, "releaseStream").mockImplementation((stream) => {
    for (const track of stream.getTracks()) track.stop();
  });
  jest.spyOn(webrtc, "loadWebRtc").mockResolvedValue({
    PeerConnection: FakeConnection,
    MediaStream: FakeStream,
    mediaDevices: { getUserMedia: openCamera },
  } as never);
  post.mockResolvedValue({ data: {}, status: 200, headers: {} });
  getServers.mockResolvedValue({ data: {}, status: 200, headers: {} });
  openCamera.mockImplementation(async () => new FakeStream([new FakeTrack("audio"), new FakeTrack("video")]));
  waitUntilOpen.mockResolvedValue(true);
  FakeConnection.all = [];
  sent = [];
  ends = [];
  engine = new WebRTCService();
  engine.setWebSocketService({ userId: me, waitUntilOpen, send: (message) => sent.push(message) });
  engine.setOnCallEnded((result) => ends.push(result));
  engine.setCallDiagnosticsContext({ callSessionId: "call-1", peerUserId: peer });
});

test("an offer leaves before its candidates, also when all of them waited for the line", async () => {
  const waits: (() => void)[] = [];
  waitUntilOpen
    .mockResolvedValueOnce(true)
    .mockImplementation(() => new Promise((resolve) => waits.push(() => resolve(true))));
  const calling = engine.startCall(peer);
  await settle();
  for (const open of waits.reverse()) open(); // the wait of the offer ends last
  await calling;
  await settle();
  expect(sentTypes()).toEqual(["offer", "candidate"]);
  expect(sent[0]).toMatchObject({ type: "offer", targetId: peer, payload: { type: "offer", sdp: "ours" } });
});

test("what came while it rang is used once the call is taken, except what can't be read", async () => {
  await engine.handleSignalingMessage(candidate("of a call before"));
  await engine.handleSignalingMessage(offerFrom(String(peer)));
  for (const text of ["first", "bad", "last"]) await engine.handleSignalingMessage(candidate(text));
  expect(await engine.acceptCall(peer)).toBe("answered");
  expect(connection().candidates).toEqual(["first", "last"]);
  expect(sentTypes()).toEqual(["answer", "candidate"]);
  expect(reports()).toContainEqual(
    expect.objectContaining({ event: "remote_candidate_add", message: "Unreadable candidate" }),
  );
});

describe("a hang-up that nobody may have heard", () => {
  const callId = (): string => Object(sent[0]?.payload).callId;
  const answer = (given: object) => ({
    type: "answer",
    senderId: peer,
    payload: { sdp: "theirs", ...given },
  });
  const hangupsAfter = async (happens: () => unknown) => {
    const before = sentTypes().filter((type) => type === "hangup").length;
    await happens();
    await settle();
    return sentTypes().filter((type) => type === "hangup").length - before;
  };
  const giveUp = async () => {
    await engine.startCall(peer);
    engine.sendHangup();
    await settle();
  };

  test("goes out with each new line, and to whoever answers late", async () => {
    await giveUp();
    expect(await hangupsAfter(() => engine.catchUp())).toBe(1);
    expect(await hangupsAfter(() => engine.handleSignalingMessage(answer({ callId: callId() })))).toBe(1);
    expect(await hangupsAfter(() => engine.handleSignalingMessage(answer({})))).toBe(1); // an older app
    jest.spyOn(Date, "now").mockReturnValueOnce(Date.now() + 100_000);
    expect(await hangupsAfter(() => engine.catchUp())).toBe(0);
  });

  test.each([
    ["we call them again", () => engine.startCall(peer)],
    ["they call us", () => engine.handleSignalingMessage(offerFrom(peer))],
    ["another device of ours is answered", () => engine.handleSignalingMessage(answer({ callId: "its" }))],
    [
      "somebody else signs in",
      () => engine.setWebSocketService({ userId: 6, waitUntilOpen, send: (message) => sent.push(message) }),
    ],
  ])("is forgotten when %s", async (_, happens) => {
    await giveUp();
    await happens();
    expect(await hangupsAfter(() => engine.catchUp())).toBe(0);
  });

  test("keeps a call from ringing again that was declined", async () => {
    const offer = offerFrom(peer);
    await engine.handleSignalingMessage(offer);
    engine.sendHangup();
    await engine.handleSignalingMessage(offer);
    expect(engine.peerId).toBeUndefined();
  });
});

test("frames that come twice, or from the call before, change nothing", async () => {
  const starting = engine.startCall(peer);
  await engine.handleSignalingMessage({ type: "hangup", senderId: peer });
  await starting;
  const setRemote = jest.spyOn(FakeConnection.prototype, "setRemoteDescription");
  for (const _ of ["once", "twice"])
    await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs" } });
  expect(setRemote).toHaveBeenCalledTimes(1);
  await engine.handleSignalingMessage({ type: "hangup", senderId: peer, isTaken: true }); // a call of theirs
  expect(ends).toEqual([]);

  const offer = offerFrom(stranger);
  engine.sendHangup();
  await engine.handleSignalingMessage(offer);
  await engine.acceptCall(stranger);
  await engine.handleSignalingMessage(offer);
  expect([engine.isInCall, engine.peerId]).toEqual([true, stranger]);
});

/** The waits of a call, each with what it waits for. */
const waits = {
  "the relay servers are asked for": () => getServers,
  "the line opens": () => waitUntilOpen,
  "the camera opens": () => openCamera,
  "our description is made": () => jest.spyOn(FakeConnection.prototype, "setLocalDescription"),
} as Record<string, () => jest.SpyInstance>;

describe.each(["startCall", "acceptCall"] as const)("%s", (operation) => {
  test.each(Object.keys(waits))("a hang-up while %s leaves nothing behind", async (wait) => {
    if (operation === "acceptCall") await engine.handleSignalingMessage(offerFrom(peer));
    const mock = waits[wait]?.() as jest.SpyInstance;
    const usual = mock.getMockImplementation() as ((...args: unknown[]) => unknown) | undefined;
    let goOn = () => {};
    const pause = new Promise<void>((resolve) => (goOn = resolve));
    mock.mockImplementationOnce(async (...args) => {
      await pause;
      return usual?.(...args);
    });
    const working = engine[operation](peer);
    await settle();
    engine.sendHangup();
    const before = sentTypes();
    goOn();
    await working;
    await settle();

    expect(ends).toEqual(["local"]);
    expect(sentTypes().filter((type) => type !== "hangup")).toEqual(
      before.filter((type) => type !== "hangup"),
    );
    expect(sentTypes()).toContain("hangup");
    expect(engine.isInCall).toBe(false);
    expect(engine.localStream).toBeUndefined();
    const streams = (await Promise.all(openCamera.mock.results.map(({ value }) => value))) as FakeStream[];
    expect(streams.flatMap(({ tracks }) => tracks).filter(({ readyState }) => readyState === "live")).toEqual(
      [],
    );
    expect(FakeConnection.all.filter(({ connectionState }) => connectionState !== "closed")).toEqual([]);
  });
});

test("nobody but the peer can touch a call", async () => {
  await engine.startCall(peer);
  await engine.handleSignalingMessage(offerFrom(stranger));
  await engine.handleSignalingMessage({ type: "answer", senderId: stranger, payload: {} });
  await engine.handleSignalingMessage(candidate("foreign", stranger));
  await engine.handleSignalingMessage({ type: "hangup", senderId: String(stranger) });
  expect([engine.peerId, engine.isInCall, connection().remoteDescription]).toEqual([peer, true, null]);
  expect(sent.at(-1)).toEqual({ type: "hangup", targetId: stranger, isTalking: true });

  await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs" } });
  expect(connection().remoteDescription).toEqual({ sdp: "theirs" });
  await engine.handleSignalingMessage({ type: "hangup", senderId: String(peer) });
  engine.sendHangup();
  expect(ends).toEqual(["remote"]);
});

test("a stranger can't get into a call that is only beginning", async () => {
  let open = (_: FakeStream) => {};
  openCamera.mockReturnValueOnce(new Promise((resolve) => (open = resolve)));
  const calling = engine.startCall(peer);
  await settle();
  await engine.handleSignalingMessage(offerFrom(stranger));
  open(new FakeStream());
  await calling.catch(() => {});
  expect(engine.peerId).toBe(peer);
});

test("a second caller takes the place of the first, whose call can't be taken any more", async () => {
  await engine.handleSignalingMessage(offerFrom(peer));
  await engine.handleSignalingMessage(offerFrom(stranger));
  await settle();
  expect(sent).toEqual([{ type: "hangup", targetId: peer, payload: {} }]); // or they would wait on
  expect(await engine.acceptCall(peer)).toBe("over");
  expect(await engine.acceptCall(stranger)).toBe("answered");
  expect(sent[1]).toMatchObject({ type: "answer", targetId: stranger });
});

test.each([
  [peer, me, "answer"],
  [me, peer, "nothing"],
])("when two call each other, %d gets from %d: %s", async (other, own, reply) => {
  engine.setWebSocketService({ userId: own, waitUntilOpen, send: (message) => sent.push(message) });
  await engine.startCall(other);
  sent = [];
  await engine.handleSignalingMessage(offerFrom(other));
  await settle();
  expect(sentTypes()[0] ?? "nothing").toBe(reply);
  expect(engine.isInCall).toBe(true);
});

test.each([
  { caller: peer, line: "connected", told: "who has lost a call can call again" },
  { caller: stranger, line: "failed", told: "a call that has broken off holds up nobody" },
])("$told, though this side still holds it", async ({ caller, line }) => {
  await engine.handleSignalingMessage(offerFrom(peer));
  await engine.acceptCall(peer);
  connection().iceConnectionState = line;
  await engine.handleSignalingMessage(offerFrom(caller));
  expect(ends).toEqual(["remote"]);
  expect(engine.isInCall).toBe(false);
  expect(await engine.acceptCall(caller)).toBe("answered");
  expect(sentTypes()).not.toContain("hangup");
});

test("whoever is called while their own camera opens takes that call", async () => {
  await engine.startLocalStream();
  await engine.handleSignalingMessage(offerFrom(peer));
  await engine.startCall(peer);
  expect(sent[0]).toMatchObject({ type: "answer", targetId: peer });
  expect(sentTypes()).not.toContain("offer");
});

test("a call in a room answers in its own words", async () => {
  await engine.handleSignalingMessage({ ...offerFrom(peer, "room_offer"), roomId: "12" });
  await engine.acceptCall();
  engine.sendHangup();
  await settle();
  expect(sent.map(({ type, roomId }) => [type, roomId])).toEqual([
    ["room_answer", 12],
    ["room_candidate", 12],
    ["room_hangup", 12],
  ]);
  await engine.handleSignalingMessage({ ...offerFrom(peer, "room_offer"), roomId: 0 });
  await engine.acceptCall();
  expect(sentTypes()[3]).toBe("answer");
});

test("an answer that can't be made is told, one that can't begin fails", async () => {
  await engine.handleSignalingMessage(offerFrom(peer));
  waitUntilOpen.mockResolvedValueOnce(false);
  await expect(engine.acceptCall(peer)).rejects.toThrow("not connected");
  jest
    .spyOn(FakeConnection.prototype, "setRemoteDescription")
    .mockRejectedValueOnce(new Error("Bad description"));
  expect(await engine.acceptCall(peer)).toBe("failed");
  expect(reports()).toContainEqual(
    expect.objectContaining({ event: "accept_call", message: "Bad description" }),
  );
  expect(sent).toEqual([]);
});

test("listeners hear what is there already, and nothing after the end", async () => {
  await engine.startCall(peer);
  const [streams, states] = [jest.fn(), jest.fn()];
  connection().tell("track", { track: new FakeTrack("audio"), streams: [] });
  engine.setOnRemoteStream(streams);
  expect(streams).toHaveBeenCalledTimes(1);

  engine.setOnIceStateChange(states);
  for (const text of ["a", "b"]) await engine.handleSignalingMessage(candidate(text));
  connection().iceConnectionState = "connected";
  connection().tell("iceconnectionstatechange");
  expect(states).toHaveBeenLastCalledWith("connected (L:1 R:2)");

  // Whoever hears of the end may begin the next call at once.
  engine.setOnCallEnded(() => engine.setOnRemoteStream(streams));
  engine.endCall();
  states.mockClear();
  connection().tell("iceconnectionstatechange"); // the phones' kit does that
  expect(states).not.toHaveBeenCalled();
  await engine.startCall(peer);
  connection().tell("track", { track: new FakeTrack("video"), streams: [] });
  expect(streams).toHaveBeenCalledTimes(2);
});

describe("after a change of network", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => {
    engine.endCall();
    jest.useRealTimers();
  });
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  const reach = (state: string) => {
    connection().iceConnectionState = state;
    connection().tell("iceconnectionstatechange");
    return pass(0);
  };
  const descriptions = () =>
    sent.flatMap(({ type, payload }) => (Object(payload).sdp ? [[type, payload]] : []));

  test("the caller looks for a new way until there is one, as far as the other's app can follow", async () => {
    await engine.startCall(peer);
    const { callId } = Object(sent[0]?.payload);
    await engine.handleSignalingMessage({
      type: "answer",
      senderId: peer,
      payload: { sdp: "theirs", callId },
    });
    sent = [];
    await reach("disconnected");
    await pass(4);
    const offer = { type: "offer", sdp: "ours", callId };
    expect(descriptions()).toEqual([
      ["candidate", { ...offer, round: 1 }],
      ["candidate", { ...offer, round: 2 }],
    ]);
    const answer = { type: "answer", sdp: "new", callId };
    const follow = (round: number) =>
      engine.handleSignalingMessage({ type: "candidate", senderId: peer, payload: { ...answer, round } });
    await follow(1); // too late
    expect(connection().remoteDescription).toMatchObject({ sdp: "theirs" });
    await follow(2);
    expect(connection().remoteDescription).toMatchObject({ sdp: "new" });
    await reach("connected");
    await pass(60);
    expect(descriptions()).toHaveLength(2);
  });

  test("an older app is sent nothing that it doesn't know", async () => {
    await engine.startCall(peer);
    await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs" } });
    sent = [];
    await reach("failed");
    await pass(60);
    expect(sent).toEqual([]);
  });

  test("whoever was called follows each new way once, and only within this call", async () => {
    const offer = offerFrom(peer);
    await engine.handleSignalingMessage({ ...offer, payload: { ...offer.payload, callId: "this" } });
    await engine.acceptCall(peer);
    sent = [];
    const ways = [
      { callId: "this", round: 1 },
      { callId: "this", round: 1 },
      { callId: "another", round: 2 },
    ];
    for (const way of ways)
      await engine.handleSignalingMessage({
        type: "candidate",
        senderId: peer,
        payload: { type: "offer", sdp: "new", ...way },
      });
    expect(descriptions()).toEqual([
      ["candidate", { type: "answer", sdp: "ours", callId: "this", round: 1 }],
    ]);
  });
});

test("an offer may come some seconds after its push", async () => {
  jest.useFakeTimers();
  const waiting = engine.waitForOffer(peer);
  await jest.advanceTimersByTimeAsync(8000);
  await engine.handleSignalingMessage(offerFrom(peer));
  await jest.advanceTimersByTimeAsync(100);
  expect(await waiting).toBe(true);
  const inVain = engine.waitForOffer(stranger);
  await jest.advanceTimersByTimeAsync(10_100);
  expect(await inVain).toBe(false);
  jest.useRealTimers();
});
