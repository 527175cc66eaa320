import { id } from "core/api/records";
import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import { endShownCalls } from "../incoming/systemScreen";
import { type Acceptance, Call, type CallTools, type Facts, findCallId } from "./Call";
import { CallDiagnostics, type CallDiagnosticsContext } from "./CallDiagnostics";
import { type CameraSwitchResult, LocalMedia } from "./LocalMedia";
import { SignalingOutbox } from "./SignalingOutbox";
import type { CallDescription, CallNews, SignalingMessage, SignalingSocket } from "./signalling";

/** What ended a call, with the word that reports have for it. */
const results = {
  local: "local",
  remote: "remote",
  /** As when the call's screen was closed. */
  system: "system",
  /** It goes on, on another device of ours. */
  elsewhere: "remote",
  /** The peer is in another call. */
  talking: "remote",
  /** It could not be placed or answered. */
  failed: "system",
  /** There was no way to the peer for too long. */
  lost: "system",
};
export type CallResult = keyof typeof results;

/** How long a call may ring, and how long the two may look for a way to each other. */
const patience = 65_000;
const offerPatience = 10_000;
/** How long what was said about a call may still be on its way. */
const memory = 90_000;
/** The two frames of a hang-up arrive one right after the other. */
const hangupGap = 3000;

/** One call at a time between two people, always with pictures. The one place that knows whether there is a call. */
export class WebRTCService {
  readonly #diagnostics = new CallDiagnostics(() => this.#describe());
  readonly #outbox = new SignalingOutbox(this.#diagnostics);
  readonly #media = new LocalMedia();
  readonly #remoteStreamListeners = new Set<(stream: MediaStream) => void>();
  readonly #iceStateListeners = new Set<(text: string) => void>();
  #onCallEnded?: (result: CallResult) => void;
  #call?: Call;
  /** By their ids, with those that have just ended. */
  readonly #calls = new Map<string, Call>();
  #timer?: ReturnType<typeof setTimeout>;
  /** Whose plain hang-up says nothing new, and until when. */
  #informed = { by: 0, until: 0 };

  readonly #tools: CallTools = {
    diagnostics: this.#diagnostics,
    outbox: this.#outbox,
    media: this.#media,
    onRemoteStream: (stream) => {
      callAudio.hear(stream);
      for (const listener of this.#remoteStreamListeners) listener(stream);
    },
    onIceChange: (text) => {
      if (this.#call?.link.isConnected === Boolean(this.#timer)) this.#endInTime();
      for (const listener of this.#iceStateListeners) listener(text);
    },
  };

  get localStream(): MediaStream | undefined {
    return this.#media.stream;
  }

  get remoteStream(): MediaStream | undefined {
    return this.#call?.link.remoteStream;
  }

  get peerConnection(): RTCPeerConnection | undefined {
    return this.#call?.link.connection;
  }

  /** With whom the call is that rings or is under way. */
  get peerId(): number | undefined {
    return this.#call?.peerId;
  }

  /** Whether a call was placed or accepted. One that only rings doesn't count. */
  get isInCall(): boolean {
    return this.#call?.isUnderWay ?? false;
  }

  /** Opens camera and microphone, or gives the stream that is open. */
  startLocalStream(withVideo = true): Promise<MediaStream> {
    return this.#media.startLocalStream(withVideo);
  }

  /** Whether the person wants to be heard and seen, from one opening of the camera to the next. */
  get wishes(): LocalMedia["wishes"] {
    return this.#media.wishes;
  }

  wish(wishes: Partial<LocalMedia["wishes"]>): void {
    this.#media.wish(wishes);
  }

  /** Never fails. */
  switchCamera(): Promise<CameraSwitchResult> {
    return this.#media.switchCamera();
  }

  /**
   * Calls somebody: done when the offer is on its way. Fails without a line to the server, or without a camera. Whoever
   * is being called by that person at this moment takes their call.
   */
  async startCall(targetId: number): Promise<void> {
    endShownCalls((shownId) => shownId === targetId);
    if (this.#findRinging(targetId)) await this.acceptCall(targetId);
    else await this.#place({ peerId: targetId });
  }

  /** The same between members of a room. */
  startRoomCall(targetId: number, roomId: number): Promise<void> {
    return this.#place({ peerId: targetId, roomId });
  }

  async #place(facts: Facts): Promise<void> {
    this.#call?.hangUp("talking");
    const call = this.#begin(facts);
    try {
      await call.place();
    } catch (error) {
      if (this.#call === call) this.sendHangup("failed");
      throw error;
    }
  }

  /**
   * Tells whether that person calls. After a push their offer is still on its way: it gets ten seconds from the moment
   * when the line to the server stands.
   */
  async waitForOffer(peerId?: number): Promise<boolean> {
    if (!this.#call) await this.#outbox.waitForLine(patience);
    const deadline = Date.now() + offerPatience;
    while (!this.#call && Date.now() < deadline) await new Promise((resolve) => setTimeout(resolve, 100));
    return this.#findRinging(peerId) !== undefined;
  }

  /**
   * Answers the call that rings, unless another person's than the given one took its place. Fails as `startCall` does;
   * an answer that goes wrong later is no failure but "failed".
   */
  async acceptCall(peerId?: number): Promise<Acceptance> {
    const call = this.#findRinging(peerId);
    if (call?.offer) {
      const outcome = await call.answer(call.offer);
      if (outcome === "answered") this.#endInTime();
      if (outcome === "failed") this.sendHangup("failed");
      return outcome;
    }
    log.warn("[WebRTC] No pending offer to accept");
    const message = "accept call requested without pending offer";
    void this.#diagnostics.report("accept_call", { result: "missing_offer", severity: "error", message });
    return "over";
  }

  /** Tells the peer, and ends the call at once. */
  sendHangup(result: CallResult = "local"): void {
    this.#call?.hangUp();
    this.endCall(result);
  }

  /** Ends the call without telling the peer, and frees camera and microphone. */
  endCall(result: CallResult = "system"): void {
    clearTimeout(this.#timer);
    const isActive = this.#call !== undefined || this.localStream !== undefined;
    const durationSec = this.#diagnostics.stopTimer();
    if (isActive) this.#reportEnd(result, durationSec);
    const { peerId } = this;
    endShownCalls((callerId) => callerId === peerId, result === "remote");
    this.#call?.end();
    // Whoever called us at the same moment would wait on.
    for (const call of this.#calls.values()) call.hangUp();
    this.#call = undefined;
    this.#media.release();
    callAudio.stop();
    this.#remoteStreamListeners.clear();
    this.#iceStateListeners.clear();
    const onCallEnded = this.#onCallEnded;
    this.#onCallEnded = undefined;
    if (isActive) onCallEnded?.(result);
  }

  /** One callback, told once: whoever wants to hear of the next call's end sets it again. */
  setOnCallEnded(callback?: (result: CallResult) => void): void {
    this.#onCallEnded = callback;
  }

  /** Hears the peer's stream at once if it is there, and again after each new track, until the call ends. */
  setOnRemoteStream(listener: (stream: MediaStream) => void): () => void {
    this.#remoteStreamListeners.add(listener);
    if (this.remoteStream?.getTracks().length) listener(this.remoteStream);
    return () => void this.#remoteStreamListeners.delete(listener);
  }

  /** Hears texts like "connected (L:4 R:3)": the state, and the candidates of both sides. Ends with the call. */
  setOnIceStateChange(listener: (text: string) => void): () => void {
    this.#iceStateListeners.add(listener);
    if (this.#call && this.peerConnection) listener(this.#call.link.iceText);
    return () => void this.#iceStateListeners.delete(listener);
  }

  setCallDiagnosticsContext(context?: CallDiagnosticsContext): void {
    this.#diagnostics.setContext(context);
  }

  /** Leaves the context of a newer call alone. */
  clearCallDiagnosticsContext(callSessionId?: string): void {
    this.#diagnostics.clearContext(callSessionId);
  }

  setWebSocketService(socket: SignalingSocket): void {
    if (socket.userId !== this.#outbox.socket?.userId) this.#calls.clear();
    this.#outbox.socket = socket;
  }

  /** For each new line to the server. */
  catchUp(): void {
    for (const [callId, call] of this.#calls) {
      if (call.endedAt && Date.now() - call.endedAt > memory) this.#calls.delete(callId);
      else call.repeat();
    }
  }

  /** Takes the frames of the socket that arrange calls. Any of them may come twice. */
  async handleSignalingMessage(message: SignalingMessage): Promise<void> {
    const payload = Object(message.payload) as CallDescription & CallNews;
    const senderId = id(message.senderId) || (this.peerId ?? 0);
    const kind = message.type.replace("room_", "");
    if (kind === "offer") return this.#receiveOffer(message, payload);
    if (payload.news) this.#informed = { by: senderId, until: Date.now() + hangupGap };
    // Nobody but the peer can answer a call, feed it candidates or end it.
    const call = payload.callId ? this.#calls.get(payload.callId) : this.#call;
    // What comes before the peer can have heard of this call belongs to an earlier one.
    if (!call?.isTold || call.peerId !== senderId) return;
    // Whoever answers a call that has ended hears so once more.
    if (call !== this.#call) return kind === "answer" ? call.repeat() : undefined;
    if (payload.news) this.#receiveNews(call, payload);
    else if (kind === "candidate") await call.takeCandidate(payload);
    else if (kind === "answer" && !call.offer) {
      await call.takeAnswer(payload);
      this.#endInTime();
    } else if (kind === "hangup") {
      const { by, until } = this.#informed;
      if (by !== senderId || Date.now() > until) this.endCall("remote");
    }
  }

  /** The caller knows which device has the call, and tells the others. */
  #receiveNews(call: Call, { answerId, news }: CallNews): void {
    const isOurs = answerId === call.answerId;
    if (news === "taken") {
      if (!isOurs) this.endCall("elsewhere");
    } else if (call.offer || isOurs || call.answerId === undefined) {
      if (!call.offer) call.end("over");
      this.endCall(news === "talking" ? "talking" : "remote");
    }
  }

  /** The newest call rings. One that is under way goes on. */
  #receiveOffer({ type, senderId, roomId }: SignalingMessage, offer: CallDescription): void {
    const peerId = id(senderId);
    const known = this.#calls.get(findCallId(offer));
    known?.repeat();
    if (!peerId || known) return;
    const facts = { peerId, roomId: type === "room_offer" ? id(roomId) || undefined : undefined, offer };
    const call = this.#call;
    const isBusy = call?.isUnderWay && call.peerId !== peerId;
    // When two people call each other at the same moment, one of them takes the other's call.
    const isCrossed = call?.isUnderWay && !call.offer && call.answerId === undefined;
    if (isBusy) this.#remember(facts).hangUp("talking");
    else if (isCrossed && (this.#outbox.socket?.userId ?? 0) > peerId) this.#remember(facts);
    else {
      log.info("[WebRTC] Received OFFER, storing as pending...");
      // Whoever rang until now would wait on for nobody. A plain hang-up to the same person would end the new call.
      if (call?.peerId === peerId) call.end("over");
      else call?.hangUp();
      if (call && !isCrossed) this.endCall("remote");
      this.#begin(facts);
      if (isCrossed) void this.#takeCrossed(peerId);
    }
  }

  async #takeCrossed(peerId: number): Promise<void> {
    try {
      await this.acceptCall(peerId);
    } catch (error) {
      log.failure("[WebRTC] Error accepting call:", error);
      this.sendHangup("failed");
    }
  }

  #begin(facts: Facts): Call {
    this.#call = this.#remember(facts);
    this.#endInTime();
    return this.#call;
  }

  #remember(facts: Facts): Call {
    const call = new Call(this.#tools, facts);
    this.#calls.set(call.id, call);
    return call;
  }

  /**
   * Nobody waits for ever for an answer or, as after a tunnel, for a way to the peer. A device that only rings ends without
   * a word: another one may have the call.
   */
  #endInTime(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    if (this.#call?.link.isConnected !== false) return;
    this.#timer = setTimeout(() => {
      const isAnswered = this.#call?.answerId !== undefined;
      if (this.isInCall) this.#call?.hangUp();
      this.endCall(isAnswered ? "lost" : "remote");
    }, patience);
  }

  #findRinging(peerId = this.#call?.peerId): Call | undefined {
    return this.#call?.offer && this.#call.peerId === peerId ? this.#call : undefined;
  }

  #describe() {
    const { localCandidates = 0, remoteCandidates = 0, connection } = this.#call?.link ?? {};
    return {
      mode: this.#call?.roomId ? ("room" as const) : ("p2p" as const),
      localCandidates,
      remoteCandidates,
      iceConnectionState: connection?.iceConnectionState ?? "unknown",
      peerConnectionState: connection?.connectionState ?? "unknown",
    };
  }

  #reportEnd(result: CallResult, durationSec: number): void {
    const remoteTracks = this.remoteStream?.getTracks().length ?? 0;
    void this.#diagnostics.report("call_ended", {
      result: results[result],
      severity: results[result] === "system" ? "warning" : "info",
      durationSec,
      metadata: {
        had_remote_stream: remoteTracks > 0,
        local_track_count: this.localStream?.getTracks().length ?? 0,
        remote_track_count: remoteTracks,
      },
    });
  }
}

export const webRTCService = new WebRTCService();
