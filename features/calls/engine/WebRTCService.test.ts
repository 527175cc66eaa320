/*
 * Plays whole calls through WebRTCService with a fake camera, connection and server, and checks
 * what is sent, how the call ends and what is left open. Messages of the other side go in through
 * handleSignalingMessage. What the engine sends lands in sent, the results of ended calls in ends,
 * and each connection in FakeConnection.all. Tests change the ICE state by setting it and then
 * emitting the event by hand. Most wait for pending work with settle(), while the tests of time
 * limits use fake timers.
 */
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
  /**
   * PeerLink compares tracks by id, so two fake tracks need different ones.
   */
  readonly id = Math.random().toString();
  constructor(readonly kind: string) {}
  stop() {
    this.readyState = "ended";
  }
}

class FakeStream {
  constructor(readonly tracks: FakeTrack[] = []) {}
  /**
   * The lists are worked out at each call, so they include tracks that were added later.
   */
  getTracks = () => this.tracks;
  getAudioTracks = () => this.tracks.filter(({ kind }) => kind === "audio");
  getVideoTracks = () => this.tracks.filter(({ kind }) => kind === "video");
  addTrack = (track: FakeTrack) => this.tracks.push(track);
}

/** Like a real connection, fires candidates as soon as it has a local description. */
class FakeConnection {
  /**
   * Filled by the constructor and replaced before each test, so a test can find the connections
   * that the engine created, also those it gave up.
   */
  static all: FakeConnection[] = [];
  handlers = new Map<string, Handler>();
  iceConnectionState = "new";
  connectionState = "new";
  remoteDescription: object | null = null;
  candidates: string[] = [];
  constructor(readonly configuration: object) {
    FakeConnection.all.push(this);
  }
  /**
   * Keeps one handler for each event name; a second one would replace the first. PeerLink adds one
   * for each name.
   */
  addEventListener = (name: string, handler: Handler) => this.handlers.set(name, handler);
  emit = (name: string, event: object = {}) => this.handlers.get(name)?.(event);
  addTrack = () => {};
  getSenders = () => [];
  createOffer = async () => ({ type: "offer", sdp: "ours" });
  createAnswer = async () => ({ type: "answer", sdp: "ours" });
  /**
   * This is a method on the prototype, like setRemoteDescription, so that tests can spy on it
   * before the connection exists. The candidate is fired before the returned promise resolves, so
   * it can reach the outbox very early.
   */
  async setLocalDescription() {
    this.emit("icecandidate", { candidate: { candidate: "own" } });
  }
  async setRemoteDescription(description: object) {
    this.remoteDescription = description;
  }
  async addIceCandidate({ candidate }: { candidate: string }) {
    // One refused candidate lets a test check that those after it are still applied.
    if (candidate === "bad") throw new Error("Unreadable candidate");
    this.candidates.push(candidate);
  }
  close() {
    this.connectionState = "closed";
  }
}

/**
 * The order of the numbers matters when two users call each other: the one with the lower id
 * answers.
 */
const me = 5;
const peer = 7;
const stranger = 9;
let offers = 0;
/**
 * Each offer gets a new sdp, so two calls of this function make two different calls. To deliver a
 * duplicate, a test passes the same object twice. The sender may be a number or a string.
 */
const offerFrom = (senderId: unknown, type = "offer", callId?: string) => ({
  type,
  senderId,
  payload: { type: "offer", sdp: `theirs ${++offers}`, callId },
});
const candidate = (text: string, senderId: unknown = peer) => ({
  type: "candidate",
  senderId,
  payload: { candidate: text },
});

/**
 * The diagnostic reports are posted through this client, and reports() reads them from the
 * recorded calls.
 */
const post = jest.spyOn(apiClient, "post");
const getServers = jest.spyOn(apiClient, "get");
const openCamera = jest.fn<Promise<FakeStream>, []>();
const waitUntilOpen = jest.fn<Promise<boolean>, []>();
let sent: SignalingMessage[];
let ends: CallResult[];
let engine: WebRTCService;
/**
 * Looks up the newest connection at each use. The cast hides that there is none before a call has
 * been set up.
 */
const connection = () => FakeConnection.all.at(-1) as FakeConnection;
/** The types of the sent messages. For news, the news themselves. */
const sentTypes = (): string[] => sent.map(({ type, payload }) => Object(payload).news ?? type);
const connectToServer = () =>
  engine.setWebSocketService({ userId: me, waitUntilOpen, send: (message) => sent.push(message) });
/**
 * Gives pending promises real time to finish. With fake timers it would hang until the time is
 * advanced, so those tests use pass().
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));
const reports = () =>
  post.mock.calls.map(([, body]) => body as { event: string; result: string; message?: string });

beforeEach(() => {
  // Clears the recorded calls but not the implementations, so the defaults are set again below.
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
  connectToServer();
  engine.setOnCallEnded((result) => ends.push(result));
  engine.setCallDiagnosticsContext({ callSessionId: "call-1", peerUserId: peer });
});
// Ends a call that a test has left open, so that it doesn't go on into the next test.
afterEach(() => engine.endCall());

test("sends the offer before its candidates, even if all of them had to wait for the connection", async () => {
  const waits: (() => void)[] = [];
  // The first wait succeeds, so that the call can be set up. Each later one stays pending until
  // its function in waits is called.
  waitUntilOpen
    .mockResolvedValueOnce(true)
    .mockImplementation(() => new Promise((resolve) => waits.push(() => resolve(true))));
  const calling = engine.startCall(peer);
  await settle();
  // Opening the waits in reverse lets the candidate's wait finish before the offer's. The order
  // then depends on the queue alone.
  for (const open of waits.reverse()) open(); // the offer is the last one that may be sent
  await calling;
  await settle();
  expect(sentTypes()).toEqual(["offer", "candidate"]);
  expect(sent[0]).toMatchObject({ type: "offer", targetId: peer, payload: { type: "offer", sdp: "ours" } });
});

test("a call that was placed while the app was starting can be answered", async () => {
  // Replaces the engine of the setup, which already has a socket. This one gets its socket after
  // startCall has begun.
  engine = new WebRTCService();
  const calling = engine.startCall(peer);
  connectToServer();
  await calling;
  const { callId } = Object(sent[0]?.payload);
  await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs", callId } });
  expect(connection().remoteDescription).toMatchObject({ sdp: "theirs" });
});

test("applies the candidates that arrived while the call rang, and skips invalid ones", async () => {
  // Arrives before there is an offer, so it belongs to no call we know and must not show up among
  // the applied candidates.
  await engine.handleSignalingMessage(candidate("of a call before"));
  // The id comes as a string, and acceptCall must still find the call by the number.
  await engine.handleSignalingMessage(offerFrom(String(peer)));
  for (const text of ["first", "bad", "last"]) await engine.handleSignalingMessage(candidate(text));
  expect(await engine.acceptCall(peer)).toBe("answered");
  expect(connection().candidates).toEqual(["first", "last"]);
  expect(sentTypes()).toEqual(["answer", "candidate"]);
  expect(reports()).toContainEqual(
    expect.objectContaining({ event: "remote_candidate_add", message: "Unreadable candidate" }),
  );
});

/**
 * Reads the first message in sent, so it must be called before a test empties that list.
 */
const ourCallId = (): string => Object(sent[0]?.payload).callId;
const answer = (given: object) => ({ type: "answer", senderId: peer, payload: { sdp: "theirs", ...given } });

describe("messages that may be lost", () => {
  // Empties the list first, so the result holds just what this step has caused.
  const saidAfter = async (happens: () => unknown) => {
    sent = [];
    await happens();
    await settle();
    return sentTypes();
  };

  test("are repeated on each new connection until the devices are connected", async () => {
    await engine.startCall(peer);
    const callId = ourCallId();
    const call = sent[0];
    expect(await saidAfter(() => engine.catchUp())).toEqual(["offer", "candidate"]);
    expect(sent[0]).toEqual(call); // with the same id, so it doesn't ring as a new call
    await engine.handleSignalingMessage(answer({ callId, answerId: "phone" }));
    connection().iceConnectionState = "connected";
    connection().emit("iceconnectionstatechange");
    // Once connected, the offer and the candidate have done their work and are no longer repeated.
    expect(await saidAfter(() => engine.catchUp())).toEqual([]);
  });

  test("include the end of a call, also for a peer who answers after it", async () => {
    await engine.startCall(peer);
    const callId = ourCallId();
    // The end goes out twice: as news that names the call, and as a plain hangup. Just the news is
    // repeated later.
    expect(await saidAfter(() => engine.sendHangup())).toEqual(["over", "hangup"]);
    expect(await saidAfter(() => engine.catchUp())).toEqual(["over"]);
    expect(await saidAfter(() => engine.handleSignalingMessage(answer({ callId })))).toEqual(["over"]);
    // The next reading of the clock is 100 seconds ahead. The news of the end is too old by then
    // and isn't repeated.
    jest.spyOn(Date, "now").mockReturnValueOnce(Date.now() + 100_000);
    expect(await saidAfter(() => engine.catchUp())).toEqual([]);
  });

  test("aren't repeated for another user", async () => {
    await engine.startCall(peer);
    engine.sendHangup();
    // Another user has signed in on the same engine, and must not send the news of the previous
    // one.
    engine.setWebSocketService({ userId: 6, waitUntilOpen, send: (message) => sent.push(message) });
    await settle();
    expect(await saidAfter(() => engine.catchUp())).toEqual([]);
  });
});

test("a declined call doesn't ring again", async () => {
  const offer = offerFrom(peer);
  await engine.handleSignalingMessage(offer);
  engine.sendHangup();
  // The same object again, so the same sdp. A new offer of this peer would ring, as tests below
  // show.
  await engine.handleSignalingMessage(offer);
  expect(engine.peerId).toBeUndefined();
});

describe("with several devices", () => {
  // News travels as a message of type "candidate" with an empty candidate, and the payload says
  // which call and which answering device it is about.
  const news = (word: string, callId: string, answerId?: string) =>
    engine.handleSignalingMessage({
      type: "candidate",
      senderId: peer,
      payload: { news: word, callId, answerId, candidate: "" },
    });

  // Each row gives our state, the news, the device it names and the expected result, where
  // undefined means that the call goes on. "taken" ends the call here unless it names our own
  // answer. Once we talk to a device, "over" counts only if it comes from that device.
  test.each([
    { we: "are called", word: "taken", answerId: "tablet", end: "elsewhere" },
    { we: "are called", word: "over", end: "remote" },
    { we: "have accepted", word: "taken", answerId: "tablet", end: "elsewhere" },
    { we: "have accepted", word: "taken", answerId: "ours", end: undefined },
    { we: "have accepted", word: "over", answerId: "ours", end: "remote" },
    { we: "call", word: "over", end: "remote" },
    { we: "call", word: "talking", end: "talking" },
    { we: "talk to their phone", word: "over", answerId: "phone", end: "remote" },
    { we: "talk to their phone", word: "over", answerId: "tablet", end: undefined },
    { we: "talk to their phone", word: "over", end: undefined }, // a device that only rang
  ])('while we $we, "$word" from $answerId ends the call with $end', async ({ we, word, answerId, end }) => {
    const isCalled = we === "are called" || we === "have accepted";
    if (isCalled) await engine.handleSignalingMessage(offerFrom(peer, "offer", "call"));
    else await engine.startCall(peer);
    if (we === "have accepted") await engine.acceptCall(peer);
    // An incoming call has the id that its offer carried, while for our own call the engine has
    // made one up.
    const callId = isCalled ? "call" : ourCallId();
    if (we === "talk to their phone")
      await engine.handleSignalingMessage(answer({ callId, answerId: "phone" }));
    // "ours" stands for the id that the engine chose for its answer. That is known only now, from
    // the first message it sent.
    await news(word, callId, answerId === "ours" ? Object(sent[0]?.payload).answerId : answerId);
    await engine.handleSignalingMessage({ type: "hangup", senderId: peer }); // repeats the news
    // Compares the first result, so the hangup can neither change it nor end a call that should go
    // on.
    expect(ends[0]).toBe(end);
  });

  test("news about another call are ignored", async () => {
    await engine.startCall(peer);
    await news("over", "an earlier one");
    // After news about another call, the hangup belongs to that call too. Without such news a
    // plain hangup of the peer ends the call.
    await engine.handleSignalingMessage({ type: "hangup", senderId: peer });
    expect(ends).toEqual([]);
  });

  test("tells each device that answers which one has the call", async () => {
    await engine.startCall(peer);
    const callId = ourCallId();
    sent = [];
    for (const answerId of ["phone", "tablet"])
      await engine.handleSignalingMessage(answer({ callId, answerId }));
    await settle();
    // The first device to answer gets the call. Both are told "phone", so the tablet learns that
    // it was too late.
    expect(sent.map(({ payload }) => payload)).toEqual(
      Array(2).fill({ news: "taken", callId, answerId: "phone", candidate: "" }),
    );
  });
});

test("ignores duplicates, and messages of the previous call", async () => {
  const starting = engine.startCall(peer);
  // Arrives while our call is still being set up, so it can only belong to an earlier one and must
  // not end this.
  await engine.handleSignalingMessage({ type: "hangup", senderId: peer });
  await starting;
  const setRemote = jest.spyOn(FakeConnection.prototype, "setRemoteDescription");
  // The answer has no callId and is still accepted, but the second copy must not be applied again.
  for (const _ of ["once", "twice"])
    await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs" } });
  expect(setRemote).toHaveBeenCalledTimes(1);
  expect(ends).toEqual([]);

  const offer = offerFrom(stranger);
  engine.sendHangup();
  await engine.handleSignalingMessage(offer);
  await engine.acceptCall(stranger);
  // A repeated offer of the call we are in must neither end it nor let it ring anew.
  await engine.handleSignalingMessage(offer);
  expect([engine.isInCall, engine.peerId]).toEqual([true, stranger]);
});

/** The asynchronous steps of a call, each with the function to delay. */
const waits = {
  "requesting the relay servers": () => getServers,
  "connecting to the server": () => waitUntilOpen,
  "opening the camera": () => openCamera,
  "applying the session description": () => jest.spyOn(FakeConnection.prototype, "setLocalDescription"),
} as Record<string, () => jest.SpyInstance>;

// The names are used to call the method itself, so both ways into a call go through the same four
// delays.
describe.each(["startCall", "acceptCall"] as const)("%s", (operation) => {
  test.each(Object.keys(waits))("a hang-up while %s cleans up everything", async (wait) => {
    // There must be an offer to accept; startCall needs none.
    if (operation === "acceptCall") await engine.handleSignalingMessage(offerFrom(peer));
    const mock = waits[wait]?.() as jest.SpyInstance;
    const original = mock.getMockImplementation() as ((...args: unknown[]) => unknown) | undefined;
    let goOn = () => {};
    const pause = new Promise<void>((resolve) => (goOn = resolve));
    // Holds back just the next call of the step. It then goes on with the usual result, as if the
    // device or server had been slow.
    mock.mockImplementationOnce(async (...args) => {
      await pause;
      return original?.(...args);
    });
    const working = engine[operation](peer);
    // Lets the operation get as far as the delayed step, so that the hang-up falls right into it.
    await settle();
    engine.sendHangup();
    const before = sentTypes();
    goOn();
    await working;
    await settle();

    expect(ends).toEqual(["local"]);
    // The messages about the end may still be waiting for the connection when before is taken, so
    // they are left out. Nothing else may be sent after the hang-up.
    const withoutEnd = (types: string[]) => types.filter((type) => !/over|hangup/.test(type));
    expect(withoutEnd(sentTypes())).toEqual(withoutEnd(before));
    expect(sentTypes()).toContain("hangup");
    expect(engine.isInCall).toBe(false);
    expect(engine.localStream).toBeUndefined();
    // The mock returned promises, so they are awaited first. This also covers a camera that opened
    // after the hang-up, whose tracks must have ended as well.
    const streams = (await Promise.all(openCamera.mock.results.map(({ value }) => value))) as FakeStream[];
    expect(streams.flatMap(({ tracks }) => tracks).filter(({ readyState }) => readyState === "live")).toEqual(
      [],
    );
    expect(FakeConnection.all.filter(({ connectionState }) => connectionState !== "closed")).toEqual([]);
  });
});

test("only the peer can answer or end a call", async () => {
  await engine.startCall(peer);
  await engine.handleSignalingMessage(offerFrom(stranger));
  await engine.handleSignalingMessage({ type: "answer", senderId: stranger, payload: {} });
  await engine.handleSignalingMessage(candidate("foreign", stranger));
  await engine.handleSignalingMessage({ type: "hangup", senderId: String(stranger) });
  // The description is still null, so the stranger's answer was not applied.
  expect([engine.peerId, engine.isInCall, connection().remoteDescription]).toEqual([peer, true, null]);
  expect(sent.at(-1)).toEqual({ type: "hangup", targetId: stranger, payload: {} });

  await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs" } });
  expect(connection().remoteDescription).toEqual({ sdp: "theirs" });
  await engine.handleSignalingMessage({ type: "hangup", senderId: String(peer) });
  // The call is already over, so this must not add a second result.
  engine.sendHangup();
  expect(ends).toEqual(["remote"]);
});

test("another caller can't join a call that is being set up", async () => {
  let open = (_: FakeStream) => {};
  openCamera.mockReturnValueOnce(new Promise((resolve) => (open = resolve)));
  const calling = engine.startCall(peer);
  // Gets the engine to the point where it waits for the camera, before the stranger calls.
  await settle();
  await engine.handleSignalingMessage(offerFrom(stranger, "offer", "theirs"));
  open(new FakeStream([new FakeTrack("audio"), new FakeTrack("video")]));
  await calling;
  expect(engine.peerId).toBe(peer);
  // The stranger is turned away while the camera is still opening, so these two messages come
  // before our own offer.
  expect(sentTypes().slice(0, 2)).toEqual(["talking", "hangup"]);
});

test("a second caller replaces the first, whose call can no longer be accepted", async () => {
  await engine.handleSignalingMessage(offerFrom(peer));
  await engine.handleSignalingMessage(offerFrom(stranger));
  await settle();
  expect(sent).toEqual([{ type: "hangup", targetId: peer, payload: {} }]); // so that the first caller stops waiting
  // The first caller was replaced, so accepting that call reports that it is over instead of
  // answering the second caller by mistake.
  expect(await engine.acceptCall(peer)).toBe("over");
  expect(await engine.acceptCall(stranger)).toBe("answered");
  expect(sent[1]).toMatchObject({ type: "answer", targetId: stranger });
});

// A row holds the other user's id, our own id and whether we answer. User 5 answers user 7, while
// user 7 keeps waiting for the answer. So exactly one of the two offers is used.
test.each([
  [peer, me, true],
  [me, peer, false],
])("when two users call each other, %d gets an answer from %d: %s", async (other, own, isAnswered) => {
  engine.setWebSocketService({ userId: own, waitUntilOpen, send: (message) => sent.push(message) });
  await engine.startCall(other);
  await engine.handleSignalingMessage(offerFrom(other, "offer", "theirs"));
  await settle();
  expect(sentTypes().includes("answer")).toBe(isAnswered);
  expect(engine.isInCall).toBe(true);
  sent = [];
  engine.sendHangup();
  await settle();
  // Whichever offer was used, the end must name the peer's call as well as our own.
  expect(sent.some(({ payload }) => Object(payload).callId === "theirs")).toBe(true); // so that the peer stops waiting
});

test.each([
  ["was disconnected", true],
  ["is ringing already", false],
])("a caller who %s can call again, and must be accepted again", async (_, isAccepted) => {
  await engine.handleSignalingMessage(offerFrom(peer));
  if (isAccepted) await engine.acceptCall(peer);
  // A new sdp from the same peer means a new call. The earlier one ends as "remote", and the new
  // one waits for the user even if the earlier one had been accepted.
  await engine.handleSignalingMessage(offerFrom(peer));
  expect(ends).toEqual(["remote"]);
  expect(engine.isInCall).toBe(false);
  expect(await engine.acceptCall(peer)).toBe("answered");
  // A hangup would go to the same peer, who has just placed the new call.
  expect(sentTypes()).not.toContain("hangup");
});

test("a call that is reconnecting goes on when another user calls", async () => {
  await engine.handleSignalingMessage(offerFrom(peer));
  await engine.acceptCall(peer);
  // The state is "failed", but the call isn't given up yet, so the stranger must not replace it.
  connection().iceConnectionState = "failed";
  await engine.handleSignalingMessage(offerFrom(stranger));
  expect([engine.peerId, engine.isInCall, ends]).toEqual([peer, true, []]);
});

test("after a failed call the next one isn't answered without the user", async () => {
  // The server can't be reached, so the call fails before an offer is sent, and the open camera is
  // released.
  waitUntilOpen.mockResolvedValueOnce(false);
  await engine.startLocalStream();
  await expect(engine.startCall(peer)).rejects.toThrow("not connected");
  expect([ends, engine.localStream]).toEqual([["failed"], undefined]);
  await engine.handleSignalingMessage(offerFrom(peer));
  await settle();
  // The user's wish to call this peer ended with the failed call. The offer just rings, and the
  // camera stays off.
  expect([engine.peerId, engine.isInCall, engine.localStream]).toEqual([peer, false, undefined]);
  expect(sentTypes()).not.toContain("answer");
});

test("accepts the call of a user whom we are calling while the camera opens", async () => {
  await engine.startLocalStream();
  // The offer arrives after the camera was opened for our call but before startCall. The two users
  // want to talk to each other, so startCall answers it instead of making an offer of its own.
  await engine.handleSignalingMessage(offerFrom(peer));
  await engine.startCall(peer);
  expect(sent[0]).toMatchObject({ type: "answer", targetId: peer });
  expect(sentTypes()).not.toContain("offer");
});

test("a call within a room uses prefixed messages", async () => {
  // The room comes as text here, and the messages sent back carry it as a number.
  await engine.handleSignalingMessage({ ...offerFrom(peer, "room_offer"), roomId: "12" });
  await engine.acceptCall();
  engine.sendHangup();
  await settle();
  expect(sent.map(({ type, roomId }) => [type, roomId])).toEqual([
    ["room_answer", 12],
    ["room_candidate", 12],
    ["room_hangup", 12],
  ]);
  // Room 0 counts as no room, so the answer has no prefix although the offer had one.
  await engine.handleSignalingMessage({ ...offerFrom(peer, "room_offer"), roomId: 0 });
  await engine.acceptCall();
  // Index 3 is the first message after the three of the room.
  expect(sentTypes()[3]).toBe("answer");
});

test("an answer that can't be prepared leaves the call ringing, a later error ends it", async () => {
  await engine.handleSignalingMessage(offerFrom(peer));
  // Without a connection nothing has been changed yet, so acceptCall rejects and the user can try
  // again.
  waitUntilOpen.mockResolvedValueOnce(false);
  await expect(engine.acceptCall(peer)).rejects.toThrow("not connected");
  expect([engine.peerId, engine.isInCall, ends]).toEqual([peer, false, []]);
  jest
    .spyOn(FakeConnection.prototype, "setRemoteDescription")
    .mockRejectedValueOnce(new Error("Bad description"));
  // From here on the call has been taken, so the error ends it: the result is "failed" instead of
  // a rejection, and the peer gets a hangup.
  expect(await engine.acceptCall(peer)).toBe("failed");
  expect(reports()).toContainEqual(
    expect.objectContaining({ event: "accept_call", message: "Bad description" }),
  );
  await settle();
  expect([ends, sentTypes()]).toEqual([["failed"], ["hangup"]]);
});

test("listeners fire at once for existing streams, and never after the end", async () => {
  await engine.startCall(peer);
  const [streams, states] = [jest.fn(), jest.fn()];
  // The track arrives before anyone listens. The listener set next must be called at once with the
  // stream that already exists.
  connection().emit("track", { track: new FakeTrack("audio"), streams: [] });
  engine.setOnRemoteStream(streams);
  expect(streams).toHaveBeenCalledTimes(1);

  engine.setOnIceStateChange(states);
  for (const text of ["a", "b"]) await engine.handleSignalingMessage(candidate(text));
  connection().iceConnectionState = "connected";
  connection().emit("iceconnectionstatechange");
  // One local candidate comes from the fake connection when the offer is set. The two of the peer
  // count although they are held back for want of an answer.
  expect(states).toHaveBeenLastCalledWith("connected (L:1 R:2)");

  // The callback may start the next call.
  engine.setOnCallEnded(() => engine.setOnRemoteStream(streams));
  engine.endCall();
  states.mockClear();
  connection().emit("iceconnectionstatechange"); // the native module does that
  expect(states).not.toHaveBeenCalled();
  await engine.startCall(peer);
  connection().emit("track", { track: new FakeTrack("video"), streams: [] });
  // Once for the stream that existed when the listener was set, and once for the track of the
  // second call. Setting it again in the callback adds none, as the old stream is gone.
  expect(streams).toHaveBeenCalledTimes(2);
});

describe("timeouts", () => {
  beforeEach(() => jest.useFakeTimers());
  // Ends the call while the fake timers are still installed, so that its timers are cleared there
  // and not looked for among the real ones.
  afterEach(() => {
    engine.endCall();
    jest.useRealTimers();
  });
  // Also lets promises go on between the timers, which the engine needs because its steps
  // alternate between both.
  const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * 1000);
  // Sets the state before the event, because the listeners read it from the connection. Passing
  // zero seconds lets the work that follows begin.
  const reach = (state: string) => {
    connection().iceConnectionState = state;
    connection().emit("iceconnectionstatechange");
    return pass(0);
  };
  // Keeps the messages that carry an sdp, with type and payload, and leaves out candidates and
  // news.
  const descriptions = () =>
    sent.flatMap(({ type, payload }) => (Object(payload).sdp ? [[type, payload]] : []));

  const ring = () => engine.handleSignalingMessage(offerFrom(peer, "offer", "theirs"));
  const accept = async () => {
    await ring();
    await engine.acceptCall(peer);
  };
  const talk = async () => {
    await accept();
    await reach("connected");
    // Ten minutes of talking must not count towards the limit, which concerns the time without a
    // connection.
    await pass(600);
    await reach("disconnected");
  };
  // The cases differ in who has to learn of the end. isTold says whether the peer is sent a
  // message.
  test.each([
    { what: "an unanswered call", begin: () => engine.startCall(peer), end: "remote", isTold: true },
    { what: "an incoming call whose end was lost", begin: ring, end: "remote", isTold: false },
    { what: "a call whose answer was lost", begin: accept, end: "lost", isTold: true },
    { what: "a call that was disconnected", begin: talk, end: "lost", isTold: true },
  ])("$what ends after a minute", async ({ begin, end, isTold }) => {
    await begin();
    // The limit lies between the two checks: after 60 seconds the call still exists, and after 70
    // it has ended.
    await pass(60);
    expect(ends).toEqual([]);
    sent = [];
    await pass(10);
    expect(ends).toEqual([end]);
    expect(sentTypes()).toEqual(isTold ? ["over", "hangup"] : []); // another device of the user may have taken it
  });

  test("the caller restarts ICE until the devices are connected", async () => {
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
    // The first offer goes out at once and the second after WayFinder's pause of 4 seconds. Both
    // travel as type "candidate" and differ in their round.
    expect(descriptions()).toEqual([
      ["candidate", { ...offer, round: 1 }],
      ["candidate", { ...offer, round: 2 }],
    ]);
    const answer = { type: "answer", sdp: "new", callId };
    const answerRestart = (round: number) =>
      engine.handleSignalingMessage({ type: "candidate", senderId: peer, payload: { ...answer, round } });
    // The search is at round 2 by now. An answer to round 1 describes a way that was given up, so
    // the description must stay the same.
    await answerRestart(1); // too late
    expect(connection().remoteDescription).toMatchObject({ sdp: "theirs" });
    await answerRestart(2);
    expect(connection().remoteDescription).toMatchObject({ sdp: "new" });
    await reach("connected");
    await pass(60);
    // The search checks the state after each pause. It finds the devices connected and makes no
    // third offer.
    expect(descriptions()).toHaveLength(2);
  });

  test("doesn't restart ICE if the peer's app doesn't support it", async () => {
    await engine.startCall(peer);
    // An answer without a callId is the sign that the peer's app doesn't know restarts. The
    // failure then leads to no message at all.
    await engine.handleSignalingMessage({ type: "answer", senderId: peer, payload: { sdp: "theirs" } });
    sent = [];
    await reach("failed");
    await pass(60);
    expect(sent).toEqual([]);
  });

  test("the callee answers each ICE restart of this call once", async () => {
    const offer = offerFrom(peer);
    await engine.handleSignalingMessage({ ...offer, payload: { ...offer.payload, callId: "this" } });
    await engine.acceptCall(peer);
    sent = [];
    // The first restart is newer than round 0 and gets an answer. The second repeats round 1, so
    // it isn't newer. The third would be, with round 2, but it belongs to another call.
    const restarts = [
      { callId: "this", round: 1 },
      { callId: "this", round: 1 },
      { callId: "another", round: 2 },
    ];
    for (const restart of restarts)
      await engine.handleSignalingMessage({
        type: "candidate",
        senderId: peer,
        payload: { type: "offer", sdp: "new", ...restart },
      });
    expect(descriptions()).toEqual([
      ["candidate", { type: "answer", sdp: "ours", callId: "this", round: 1 }],
    ]);
  });
});

test("waits some seconds for the offer after its push", async () => {
  jest.useFakeTimers();
  const waiting = engine.waitForOffer(peer);
  // The offer comes after 8 seconds, still within the time that waitForOffer allows.
  await jest.advanceTimersByTimeAsync(8000);
  await engine.handleSignalingMessage(offerFrom(peer));
  // A little more time lets the waiting side notice the offer.
  await jest.advanceTimersByTimeAsync(100);
  expect(await waiting).toBe(true);
  const inVain = engine.waitForOffer(stranger);
  // Just over 10 seconds without an offer from this user, so the waiting ends with false instead
  // of going on for ever.
  await jest.advanceTimersByTimeAsync(10_100);
  expect(await inVain).toBe(false);
  jest.useRealTimers();
});
