import { id } from "core/api/records";
import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import { type Acceptance, Call, type CallTools, findCallId } from "./Call";
import { CallDiagnostics, type CallDiagnosticsContext } from "./CallDiagnostics";
import { type CameraSwitchResult, LocalMedia } from "./LocalMedia";
import { SignalingOutbox } from "./SignalingOutbox";
import type { CallDescription, SignalingMessage, SignalingSocket } from "./signalling";

/**
 * Who ended a call: we, the peer, or the system, as when the call's screen was closed. "elsewhere": it goes on, on
 * another device of ours. "talking": the peer is in another call.
 */
export type CallResult = "local" | "remote" | "system" | "elsewhere" | "talking";

/** How long a call rings before the server ends it. */
const ringingTime = 60_000;
const offerPatience = 10_000;

/** One call at a time between two people, always with pictures. */
export class WebRTCService {
  readonly #diagnostics = new CallDiagnostics(() => this.#describe());
  readonly #outbox = new SignalingOutbox(this.#diagnostics);
  readonly #media = new LocalMedia();
  readonly #remoteStreamListeners = new Set<(stream: MediaStream) => void>();
  readonly #iceStateListeners = new Set<(text: string) => void>();
  #onCallEnded?: (result: CallResult) => void;
  #call?: Call;

  readonly #tools: CallTools = {
    diagnostics: this.#diagnostics,
    outbox: this.#outbox,
    media: this.#media,
    onRemoteStream: (stream) => {
      callAudio.hear(stream);
      for (const listener of this.#remoteStreamListeners) listener(stream);
    },
    onIceChange: (text) => {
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
    return this.#media.switchCamera(this.peerConnection);
  }

  /**
   * Calls somebody: done when the offer is on its way. Fails without a line to the server, or without a camera. Whoever
   * is being called by that person at this moment takes their call.
   */
  async startCall(targetId: number): Promise<void> {
    if (!this.#findRinging(targetId)) return this.#begin({ peerId: targetId }).place();
    if ((await this.acceptCall(targetId)) === "failed") throw new Error("Their call can't be taken");
  }

  /** The same between members of a room. */
  startRoomCall(targetId: number, roomId: number): Promise<void> {
    return this.#begin({ peerId: targetId, roomId }).place();
  }

  /**
   * Tells whether that person calls. After a push their offer is still on its way: it gets ten seconds from the moment
   * when the line to the server stands.
   */
  async waitForOffer(peerId?: number): Promise<boolean> {
    if (this.#findRinging(peerId)) return true;
    await this.#outbox.waitForLine(ringingTime);
    const deadline = Date.now() + offerPatience;
    while (!this.#findRinging(peerId) && Date.now() < deadline)
      await new Promise((resolve) => setTimeout(resolve, 100));
    return this.#findRinging(peerId) !== undefined;
  }

  /**
   * Answers the call that rings, unless another person's than the given one took its place. Fails as `startCall` does;
   * an answer that goes wrong later is no failure but "failed".
   */
  async acceptCall(peerId?: number): Promise<Acceptance> {
    const call = this.#findRinging(peerId);
    if (call?.offer) return call.answer(call.offer);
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
    const isActive = this.#call !== undefined || this.localStream !== undefined;
    const durationSec = this.#diagnostics.stopTimer();
    if (isActive) this.#reportEnd(result, durationSec);
    this.#call?.end();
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
    this.#outbox.socket = socket;
  }

  /** For each new line to the server. */
  catchUp(): void {
    this.#outbox.repeatHangups();
  }

  /** Takes the frames of the socket that arrange calls. Any of them may come twice. */
  async handleSignalingMessage(message: SignalingMessage): Promise<void> {
    const { payload, senderId } = message;
    const kind = message.type.replace("room_", "");
    if (kind === "offer") return this.#receiveOffer(message);
    // Nobody but the peer can answer a call, feed it candidates or end it.
    const call = senderId == null || id(senderId) === this.#call?.peerId ? this.#call : undefined;
    if (kind === "answer") return this.#receiveAnswer(call, id(senderId), payload as CallDescription);
    // What comes before the peer can have heard of this call belongs to an earlier one.
    if (!call?.isTold) return;
    if (kind === "candidate") await call.takeCandidate(payload as RTCIceCandidateInit);
    // Another device of ours has taken their call, which is no longer needed for ours.
    if (kind !== "hangup" || (message.isTaken && !call.offer)) return;
    this.endCall(message.isTaken ? "elsewhere" : message.isTalking ? "talking" : "remote");
  }

  /** Every device of ours hears it. The one that has given up the call tells the peer once more. */
  async #receiveAnswer(call: Call | undefined, peerId: number, answer: CallDescription): Promise<void> {
    if (!call) {
      this.#outbox.repeatHangup(peerId, answer.callId);
      return;
    }
    await call.takeAnswer(answer);
  }

  /** The newest call rings. One that is under way goes on. */
  #receiveOffer(message: SignalingMessage): void {
    const peerId = id(message.senderId);
    if (!peerId) return;
    const offer = message.payload as CallDescription;
    const callId = findCallId(offer);
    if ((peerId === this.peerId && callId === this.#call?.id) || this.#outbox.hasEnded(peerId, callId))
      return;
    const givesWay = this.#givesWayTo(peerId);
    if (this.isInCall && !givesWay && !this.#isLostFor(peerId)) {
      this.#refuse(message);
      return;
    }
    if (this.isInCall && !givesWay) this.endCall("remote");
    // Whoever rang until now would wait on for nobody.
    else if (this.peerId !== peerId) this.#call?.hangUp();
    log.info("[WebRTC] Received OFFER, storing as pending...");
    const roomId = message.type === "room_offer" ? id(message.roomId) || undefined : undefined;
    const call = this.#begin({ peerId, roomId, offer });
    if (givesWay) call.answer(offer).catch((error) => log.failure("[WebRTC] Error accepting call:", error));
  }

  /** A call whose line has broken for good holds up nobody, and whoever calls again has lost the one that we still hold. */
  #isLostFor(callerId: number): boolean {
    const { iceConnectionState, remoteDescription } = this.peerConnection ?? {};
    return iceConnectionState === "failed" || (callerId === this.peerId && !!remoteDescription);
  }

  /** Whoever calls somebody who is talking hears so at once. */
  #refuse({ type, senderId, roomId }: SignalingMessage): void {
    const targetId = id(senderId);
    // The peer waits for an answer, as we do. And while a line is broken nobody talks: other devices may ring on.
    if (targetId === this.peerId || this.peerConnection?.iceConnectionState === "disconnected") return;
    const hangup = { type: type.replace("offer", "hangup"), targetId, roomId, isTalking: true };
    void this.#outbox.sendSignalingMessage(hangup);
  }

  /** When two people call each other at the same moment, one of them takes the other's call. */
  #givesWayTo(peerId: number): boolean {
    const call = this.#call;
    const isWaiting = call?.isUnderWay && !call.offer && !this.peerConnection?.remoteDescription;
    return !!isWaiting && call.peerId === peerId && (this.#outbox.socket?.userId ?? 0) < peerId;
  }

  #begin(facts: ConstructorParameters<typeof Call>[1]): Call {
    this.#call?.end();
    this.#outbox.forgetHangup(facts.peerId);
    this.#call = new Call(this.#tools, facts);
    return this.#call;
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
      result,
      severity: result === "system" ? "warning" : "info",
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
