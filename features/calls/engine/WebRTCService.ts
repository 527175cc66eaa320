import { id } from "core/api/records";
import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import { endShownCall } from "../incoming/systemScreen";
import { type Acceptance, Call, type CallTools, findCallId } from "./Call";
import { CallDiagnostics, type CallDiagnosticsContext } from "./CallDiagnostics";
import { type CameraSwitchResult, LocalMedia } from "./LocalMedia";
import { SignalingOutbox } from "./SignalingOutbox";
import type { CallDescription, CallNews, SignalingMessage, SignalingSocket } from "./signalling";

/** Why a call ended, with the value that reports use for it. */
const results = {
  local: "local",
  remote: "remote",
  /** The call screen was closed, say. */
  system: "system",
  /** Another device of the user has taken it. */
  elsewhere: "remote",
  /** The peer is in another call. */
  talking: "remote",
  /** It could not be placed or answered. */
  failed: "system",
  /** The connection to the peer broke, and did not come back. */
  lost: "system",
};
export type CallResult = keyof typeof results;

/** How long a call may ring, and how long the peers may try to connect. */
const connectTimeout = 65_000;
const offerTimeout = 10_000;
/** How long messages about an ended call may still arrive. */
const rememberFor = 90_000;
/** The plain hang-up arrives right after the candidate message with the news. */
const hangupGap = 3000;

/** The engine for video calls between two people, and the only place that knows whether there is a call. One at a time. */
export class WebRTCService {
  readonly #diagnostics = new CallDiagnostics(() => this.#describe());
  readonly #outbox = new SignalingOutbox(this.#diagnostics);
  readonly #media = new LocalMedia();
  readonly #remoteStreamListeners = new Set<(stream: MediaStream) => void>();
  readonly #iceStateListeners = new Set<(text: string) => void>();
  #onCallEnded?: (result: CallResult) => void;
  #call?: Call;
  /** By id, including calls that have just ended. */
  readonly #calls = new Map<string, Call>();
  #timer?: ReturnType<typeof setTimeout>;
  /** The peer whose plain hang-up is ignored until that time, because the news before it said which call is meant. */
  #informed = { by: 0, until: 0 };

  readonly #tools: CallTools = {
    diagnostics: this.#diagnostics,
    outbox: this.#outbox,
    media: this.#media,
    onRemoteStream: (stream) => {
      callAudio.playStream(stream);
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

  /** The peer of the call that rings or is under way. */
  get peerId(): number | undefined {
    return this.#call?.peerId;
  }

  /** Whether a call was placed or accepted. An incoming call that only rings doesn't count. */
  get isInCall(): boolean {
    return this.#call !== undefined && this.#call.state !== "ringing";
  }

  /** Opens the camera and microphone, or returns the stream that is open. */
  startLocalStream(): Promise<MediaStream> {
    return this.#media.startLocalStream();
  }

  /** Whether the user wants to be heard and seen. Kept for the whole call. */
  get wishes(): LocalMedia["wishes"] {
    return this.#media.wishes;
  }

  wish(wishes: Partial<LocalMedia["wishes"]>): void {
    this.#media.wish(wishes);
  }

  /** Never rejects. */
  switchCamera(): Promise<CameraSwitchResult> {
    return this.#media.switchCamera();
  }

  /**
   * Resolves when the offer is sent. Rejects without a connection to the server or without a camera. If this peer is calling
   * at the moment, accepts that call instead.
   */
  async startCall(targetId: number): Promise<void> {
    if (this.#findIncoming(targetId)) await this.acceptCall(targetId);
    else await this.#place(new Call(this.#tools, targetId));
  }

  /** Places a call within a room. */
  startRoomCall(targetId: number, roomId: number): Promise<void> {
    return this.#place(new Call(this.#tools, targetId, roomId));
  }

  async #place(call: Call): Promise<void> {
    this.#call?.hangUp("talking");
    this.#begin(call);
    try {
      await call.place();
    } catch (error) {
      if (this.#call === call) this.sendHangup("failed");
      throw error;
    }
  }

  /**
   * Returns whether this peer is calling. The offer may arrive after its push: it has ten seconds from the moment when there
   * is a connection to the server.
   */
  async waitForOffer(peerId?: number): Promise<boolean> {
    if (!this.#call) await this.#outbox.waitForConnection(connectTimeout);
    const deadline = Date.now() + offerTimeout;
    while (!this.#call && Date.now() < deadline) await new Promise((resolve) => setTimeout(resolve, 100));
    return this.#findIncoming(peerId) !== undefined;
  }

  /**
   * Answers the call that rings, if it is from the given peer. Rejects like `startCall`, and the call goes on ringing. An
   * error after that ends the call, and resolves with "failed".
   */
  async acceptCall(peerId?: number): Promise<Acceptance> {
    const call = this.#findIncoming(peerId);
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

  /** Ends the call and tells the peer. */
  sendHangup(result: CallResult = "local"): void {
    this.#call?.hangUp();
    this.endCall(result);
  }

  /** Ends the call without telling the peer, and releases the camera and microphone. */
  endCall(result: CallResult = "system"): void {
    clearTimeout(this.#timer);
    const isActive = this.#call !== undefined || this.localStream !== undefined;
    const durationSec = this.#diagnostics.stopTimer();
    if (isActive) this.#reportEnd(result, durationSec);
    endShownCall(result === "remote");
    this.#call?.end();
    // Also the other one of two crossed calls: its caller would go on waiting.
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

  /** Sets the only callback. It fires once, and has to be set again for the next call. */
  setOnCallEnded(callback?: (result: CallResult) => void): void {
    this.#onCallEnded = callback;
  }

  /** Fires at once if the peer's stream is there, and again for each new track until the call ends. */
  setOnRemoteStream(listener: (stream: MediaStream) => void): () => void {
    this.#remoteStreamListeners.add(listener);
    if (this.remoteStream?.getTracks().length) listener(this.remoteStream);
    return () => void this.#remoteStreamListeners.delete(listener);
  }

  /** Fires with texts like "connected (L:4 R:3)", the ICE state and the candidates of both sides, until the call ends. */
  setOnIceStateChange(listener: (text: string) => void): () => void {
    this.#iceStateListeners.add(listener);
    if (this.#call && this.peerConnection) listener(this.#call.link.iceText);
    return () => void this.#iceStateListeners.delete(listener);
  }

  setCallDiagnosticsContext(context?: CallDiagnosticsContext): void {
    this.#diagnostics.setContext(context);
  }

  /** Does nothing if the context belongs to a newer call. */
  clearCallDiagnosticsContext(callSessionId?: string): void {
    this.#diagnostics.clearContext(callSessionId);
  }

  setWebSocketService(socket: SignalingSocket): void {
    // A call may have been placed already, if the app was opened for it.
    const before = this.#outbox.socket ?? socket;
    if (socket.userId !== before.userId) this.#calls.clear();
    this.#outbox.socket = socket;
  }

  /** Called for each new connection to the server. Repeats what may have been lost with the last one. */
  catchUp(): void {
    for (const [callId, call] of this.#calls) {
      if (call.endedAt && Date.now() - call.endedAt > rememberFor) this.#calls.delete(callId);
      else call.repeat();
    }
  }

  /** Handles a signalling message. Each may arrive more than once. */
  async handleSignalingMessage(message: SignalingMessage): Promise<void> {
    const payload = Object(message.payload) as CallDescription & CallNews;
    const senderId = id(message.senderId) || (this.peerId ?? 0);
    const kind = message.type.replace("room_", "");
    if (kind === "offer") return this.#receiveOffer(message, payload);
    if (payload.news) this.#informed = { by: senderId, until: Date.now() + hangupGap };
    const call = payload.callId ? this.#calls.get(payload.callId) : this.#call;
    // Messages without an id may belong to an earlier call: this one is meant only if the peer can know of it.
    if (!call?.isAnnounced || call.peerId !== senderId) return;
    // An answer to a call that has ended: the peer has missed the hang-up.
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

  /** News about another answer than ours concern the device that sent it. */
  #receiveNews(call: Call, { answerId, news }: CallNews): void {
    const isOurs = answerId === call.answerId;
    if (news === "taken") {
      if (!isOurs) this.endCall("elsewhere");
    } else if (call.offer || isOurs || call.state === "calling") {
      if (!call.offer) call.end("over");
      this.endCall(news === "talking" ? "talking" : "remote");
    }
  }

  /** The new call replaces one that only rings. During a call its caller is told that we are busy. */
  #receiveOffer({ type, senderId, roomId }: SignalingMessage, offer: CallDescription): void {
    const peerId = id(senderId);
    const known = this.#calls.get(findCallId(offer));
    known?.repeat();
    if (!peerId || known) return;
    const room = type === "room_offer" ? id(roomId) || undefined : undefined;
    const incoming = new Call(this.#tools, peerId, room, offer);
    const call = this.#call;
    const isBusy = this.isInCall && call?.peerId !== peerId;
    // When two users call each other at the same moment, the one with the lower id accepts the other's call.
    const isCrossed = call?.state === "calling";
    if (isBusy || (isCrossed && (this.#outbox.socket?.userId ?? 0) > peerId)) {
      this.#calls.set(incoming.id, incoming);
      if (isBusy) incoming.hangUp("talking");
    } else {
      log.info("[WebRTC] Received OFFER, storing as pending...");
      // The caller of the replaced call must not go on waiting. For the same caller a plain hang-up would end the new call.
      if (call?.peerId === peerId) call.end("over");
      else call?.hangUp();
      if (call && !isCrossed) this.endCall("remote");
      this.#begin(incoming);
      if (!isCrossed) return;
      this.acceptCall(peerId).catch((error) => {
        log.failure("[WebRTC] Error accepting call:", error);
        this.sendHangup("failed");
      });
    }
  }

  #begin(call: Call): void {
    this.#call = call;
    this.#calls.set(call.id, call);
    this.#endInTime();
  }

  /**
   * Ends the call if it isn't connected in time. An incoming call that only rings ends without a hang-up, as another device of
   * the user may have taken it.
   */
  #endInTime(): void {
    clearTimeout(this.#timer);
    this.#timer = undefined;
    if (this.#call?.link.isConnected !== false) return;
    this.#timer = setTimeout(() => {
      const isAnswered = this.#call?.state === "answered";
      if (this.isInCall) this.#call?.hangUp();
      this.endCall(isAnswered ? "lost" : "remote");
    }, connectTimeout);
  }

  #findIncoming(peerId = this.#call?.peerId): Call | undefined {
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
