import { log } from "core/log";
import { markNoticesRead } from "features/notifications";
import { callAudio } from "platform/callAudio";
import { callPiPService } from "platform/callPiP";
import { watchPageEnd } from "platform/pageEnd";
import { Platform } from "react-native";
import { type CallResult, webRTCService } from "../engine/WebRTCService";
import type { FinishedCall } from "../feedback/CallFeedbackCard";
import { callHistoryService } from "../history/callHistoryService";
import type { CallScreenParams } from "../routes";
import { type CallState, CallStateStore, type CallStatus } from "./callState";
import { OwnSide } from "./OwnSide";
import { getPresentCall, type PresentCall, setPresentCall } from "./presentCall";

const lookEvery = 400;
/** Shorter calls say little about the line. In seconds. */
const worthRating = 10;
/** How long "Call ended" can be read by the one who didn't end it. */
const farewell = 1200;
/** The same where there is more to read: that they are on another call, or that the connection was lost. */
const longFarewell = 3000;

/** As the engine tells it, or because the screen was left. */
type Ending = CallResult | "closed";

const reasons: Partial<Record<Ending, CallState["reason"]>> = {
  lost: "connectionLost",
  talking: "talking",
  failed: "failed",
};

/** The wishes that were carried out. A browser's Forward brings a call's screen back, but nobody wants the call again. */
const carriedOut = new WeakSet<CallScreenParams>();

/** What one opened call screen does, from the first ring to the last word. The screen only draws it. */
export class CallSession implements PresentCall {
  readonly id: string;
  readonly peerId?: number;
  readonly callUUID?: string;
  readonly isIncoming: boolean;
  readonly state: CallStateStore;
  readonly own: OwnSide;
  readonly #isSystemPresented: boolean;
  #peerName = "";
  #isWanted = false;
  /** Somebody has pressed "Accept", and it may still work. */
  #isAccepting = false;
  /** Our answer has gone out. */
  #isAnswered = false;
  #activeAt?: number;
  #connectedAt?: number;
  #seen = "";
  #timer?: ReturnType<typeof setInterval>;
  #leaving?: ReturnType<typeof setTimeout>;
  #stopWatching = () => {};

  constructor(
    readonly params: CallScreenParams,
    /** Whose call history this call goes into. */
    readonly userId: number,
    readonly leave: () => void,
  ) {
    const { targetId, callUUID, isIncoming, autoAccept, presentedByCallKeep } = params;
    this.callUUID = callUUID?.trim();
    this.id = this.callUUID || `call-${Date.now()}-${Math.random().toString(36).slice(2, 10)}`;
    this.peerId = Number.isFinite(targetId) ? targetId : undefined;
    this.isIncoming = isIncoming === true;
    this.#isSystemPresented = Platform.OS === "ios" && presentedByCallKeep === true;
    const isAnswered = this.isIncoming && autoAccept === true && this.#isSystemPresented;
    const status = isAnswered ? "connecting" : this.isIncoming ? "incoming" : "calling";
    this.state = new CallStateStore({
      isActive: !this.isIncoming || isAnswered,
      status: carriedOut.has(params) ? "ended" : status,
    });
    this.own = new OwnSide(this.state);
  }

  get isOver(): boolean {
    return this.state.get().status === "ended";
  }

  /** For the call history. */
  setPeerName(name: string): void {
    this.#peerName = name;
  }

  /** Every press that led to this screen means this call. Whoever calls somebody who is calling them takes their call. */
  take(wish: CallScreenParams): void {
    carriedOut.add(wish);
    if (this.isIncoming && !wish.isIncoming) void this.accept();
  }

  /** Returns what the closing screen calls. Development modes close and open screens for a moment: that ends no call. */
  open = (): (() => void) => {
    this.#isWanted = true;
    if (this.isOver) this.leave();
    else if (getPresentCall() !== this) this.#start();
    return () => {
      this.#isWanted = false;
      queueMicrotask(() => this.#isWanted || this.close());
    };
  };

  #start(): void {
    getPresentCall()?.close();
    setPresentCall(this);
    this.#stopWatching = watchPageEnd(() => {
      // A call that only rings goes on: on other devices, and here when the page is back.
      if (!this.isIncoming || this.#isAnswered) this.close();
    });
    const { sessionId: callSessionId, ...context } = this.#describe();
    webRTCService.setCallDiagnosticsContext({ callSessionId, ...context });
    webRTCService.setOnCallEnded(this.#end);
    if (!this.isIncoming) {
      this.#activate();
      void this.#place();
      return;
    }
    if (!this.#isSystemPresented) callAudio.startRingtone();
    void this.#showPreview();
    if (this.params.autoAccept) void this.accept();
    else void this.#checkOffer();
  }

  async #showPreview(): Promise<void> {
    try {
      await this.own.openCamera();
      if (!this.state.get().isCameraOn) this.state.change({ status: "cameraUnavailable" });
    } catch (error) {
      log.failure("Camera preview failed", error);
      this.state.change({ isCameraOn: false, status: "noMediaAccess" });
    }
  }

  /** An old notice rings for nobody, and so does one whose caller has hung up meanwhile. */
  async #checkOffer(): Promise<void> {
    if (!(await webRTCService.waitForOffer(this.peerId)) && !this.#isAccepting) this.#end("remote");
  }

  #activate(): void {
    this.#activeAt = Date.now();
    this.state.change({ isActive: true });
    callAudio.keepScreenOn();
    callPiPService.setCallActive(true);
    // The engine tells of most changes; some phones leave out a few.
    webRTCService.setOnRemoteStream(this.#look);
    webRTCService.setOnIceStateChange(this.#look);
    this.#timer = setInterval(this.#look, lookEvery);
  }

  async #place(): Promise<void> {
    callAudio.startRingback();
    try {
      // From the press on, whoever calls meanwhile hears that we are busy.
      if (this.peerId === undefined) throw new Error("Nobody to call");
      await Promise.all([webRTCService.startCall(this.peerId), this.own.openCamera()]);
    } catch (error) {
      log.failure("Failed to start/setup call", error);
      this.#end("failed");
    }
  }

  accept = async (): Promise<void> => {
    if (this.#isAccepting || this.isOver) return;
    this.#isAccepting = true;
    callAudio.stopRingtone();
    this.state.change({ status: "connecting" });
    try {
      await this.own.openCamera();
    } catch (error) {
      return this.#goOnRinging("cameraEnableFailed", error);
    }
    if (this.isOver) return;
    this.#activate();
    await this.#answer();
  };

  async #answer(): Promise<void> {
    try {
      const isCalled = await webRTCService.waitForOffer(this.peerId);
      if (this.isOver) return;
      const outcome = isCalled ? await webRTCService.acceptCall(this.peerId) : "over";
      this.#isAnswered = outcome === "answered";
      if (outcome === "over") this.#end("remote");
    } catch (error) {
      this.#goOnRinging("failed", error);
    }
  }

  /** Whoever allows the camera now, or gets their line back, can still accept. */
  #goOnRinging(status: CallStatus, error: unknown): void {
    log.failure("Failed to accept incoming call", error);
    clearInterval(this.#timer);
    callPiPService.setCallActive(false);
    this.#isAccepting = false;
    this.#activeAt = undefined;
    this.state.change({ isActive: false, status });
  }

  /** Sees what has come through since the last look. */
  #look = (): void => {
    const { remoteStream, peerConnection } = webRTCService;
    const ice = peerConnection?.iceConnectionState ?? "";
    const tracks = remoteStream?.getTracks() ?? [];
    const videos = tracks.filter(({ kind }) => kind === "video").length;
    const isThrough = ice === "connected" || ice === "completed";
    const isBroken = !isThrough && this.#connectedAt !== undefined;
    const seen = [remoteStream?.id, tracks.length, videos, ice].join("|");
    if (seen === this.#seen) return;
    this.#seen = seen;
    // The last picture would stand still, or turn black.
    if (isBroken) this.state.change({ hasRemoteVideo: false, status: "reconnecting" });
    else if (!isThrough && tracks.length > 0) this.#hearAnswer();
    if (!isThrough) return;

    this.#connectedAt ??= Date.now();
    callAudio.stopRingback();
    const { remoteStream: shown, hasRemoteVideo, view } = this.state.get();
    const isLate = shown !== undefined && !hasRemoteVideo;
    this.state.change({
      remoteStream: tracks.length > 0 ? remoteStream : shown,
      hasRemoteVideo: videos > 0,
      view: view + 1,
      trackInfo: tracks.map(({ kind }) => kind.charAt(0).toUpperCase()).join("/"),
      status: videos === 0 ? "connectingVideo" : isLate ? "connectedAv" : "connectedTrack",
    });
  };

  /** The peer has taken our call, and the way to them is being looked for. */
  #hearAnswer(): void {
    if (this.isIncoming || this.state.get().status === "connecting") return;
    callAudio.stopRingback();
    this.state.change({ status: "connecting" });
  }

  hangUp = (): void => {
    if (this.isOver) this.leave();
    this.state.change({ status: "ending" });
    // An engine that holds nothing, as after a refused camera, tells of no end.
    this.#end("local");
  };

  #end = (ending: Ending): void => {
    if (this.isOver) return;
    if (ending === "failed") this.#activeAt = undefined; // it rang nowhere
    const isTalkOver = ending === "local" || ending === "remote" || ending === "lost";
    const isRated = isTalkOver && this.state.get().isActive && secondsSince(this.#connectedAt) >= worthRating;
    this.state.change({
      status: "ended",
      localStream: undefined,
      remoteStream: undefined,
      hasRemoteVideo: false,
      isCameraOn: false,
      isMuted: false,
      finished: isRated ? { ...this.#describe(), isLost: ending === "lost" } : undefined,
      reason: reasons[ending],
    });
    this.#release();
    // The device that took it keeps it.
    if (ending !== "elsewhere") void this.#remember();
    // Of a call that was taken or declined the bell has nothing to tell.
    const isKnown = this.#isAnswered || ending === "local" || ending === "elsewhere";
    if (this.peerId && isKnown) void markNoticesRead(this.userId, "CallScreen", [this.peerId]);
    // A failure stays until it has been read.
    if (isRated || ending === "closed" || ending === "failed") return;
    if (ending === "remote") this.#leaving = setTimeout(this.leave, farewell);
    else if (ending === "talking" || ending === "lost") this.#leaving = setTimeout(this.leave, longFarewell);
    else this.leave();
  };

  #describe(): FinishedCall {
    const direction = this.isIncoming ? "incoming" : "outgoing";
    return { sessionId: this.id, peerUserId: this.peerId, direction, connectedAt: this.#connectedAt };
  }

  #release(): void {
    clearInterval(this.#timer);
    callAudio.stopRingtone();
    callAudio.stopRingback();
    callPiPService.setCallActive(false);
    // Tells the peer, and frees the camera that showed the preview. Nothing is left to do after the peer's own hang-up.
    webRTCService.sendHangup();
  }

  async #remember(): Promise<void> {
    try {
      await callHistoryService.addEntry(this.userId, {
        id: this.id,
        userId: this.peerId,
        name: this.#peerName,
        type: this.isIncoming ? (this.#isAnswered ? "incoming" : "missed") : "outgoing",
        durationSec: secondsSince(this.#connectedAt ?? this.#activeAt),
      });
    } catch (error) {
      log.failure("[CallScreen] Failed to persist call history", error);
    }
  }

  close(): void {
    if (getPresentCall() !== this) return;
    setPresentCall();
    this.#stopWatching();
    clearTimeout(this.#leaving);
    // First, as nothing is reported of a call that ends with its screen.
    webRTCService.clearCallDiagnosticsContext(this.id);
    this.#end("closed");
  }
}

function secondsSince(moment?: number): number {
  return moment === undefined ? 0 : Math.max(0, Math.round((Date.now() - moment) / 1000));
}
