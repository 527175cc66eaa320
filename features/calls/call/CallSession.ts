import { log } from "core/log";
import { markNoticesRead } from "features/notifications";
import { callAudio } from "platform/callAudio";
import { callPiPService } from "platform/callPiP";
import { watchPageEnd } from "platform/pageEnd";
import { Platform } from "react-native";
import { type CallResult, webRTCService } from "../engine/WebRTCService";
import type { FinishedCall } from "../feedback/CallFeedbackCard";
import { callHistoryService } from "../history/callHistoryService";
import { endOtherShownCall } from "../incoming/systemScreen";
import type { CallScreenParams } from "../routes";
import { type CallState, type CallStateStore, type CallStatus, createCallState } from "./callState";
import { OwnSide } from "./OwnSide";
import { carryOut, getPresentCall, isCarriedOut, setPresentCall } from "./presentCall";

const updateEvery = 400;
/** Shorter calls aren't rated. In seconds. */
const shortestRated = 10;
/** "closed": the user has left the screen. */
type Ending = CallResult | "closed";

/** How long the screen then shows why the call has ended. */
const shownFor: Partial<Record<Ending, number>> = { remote: 1200, talking: 3000, lost: 3000 };

const reasons: Partial<Record<Ending, CallState["reason"]>> = {
  lost: "connectionLost",
  talking: "talking",
  failed: "failed",
};

/** The logic of one call screen, from the first ring to the rating. */
export class CallSession {
  readonly id: string;
  readonly peerId?: number;
  readonly callUUID?: string;
  readonly isIncoming: boolean;
  readonly state: CallStateStore;
  readonly own: OwnSide;
  readonly #isSystemPresented: boolean;
  #peerName = "";
  #isOpen = false;
  /** "Accept" was pressed, and hasn't failed. */
  #isAccepting = false;
  /** Our answer was sent. */
  #isAnswered = false;
  #activeAt?: number;
  #connectedAt?: number;
  #seen = "";
  #timer?: ReturnType<typeof setInterval>;
  #leaving?: ReturnType<typeof setTimeout>;
  #stopWatching = () => {};

  constructor(
    readonly params: CallScreenParams,
    /** The signed-in user, who owns the call history. */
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
    this.state = createCallState({
      isActive: !this.isIncoming || isAnswered,
      status: isCarriedOut(params) ? "ended" : status,
    });
    this.own = new OwnSide(this.state);
  }

  get isOver(): boolean {
    return this.state.get().status === "ended";
  }

  /** Sets the name for the call history. */
  setPeerName(name: string): void {
    this.#peerName = name;
  }

  /** Called for each set of parameters that the screen was opened with. Calling a user who is calling accepts their call. */
  take(params: CallScreenParams): void {
    carryOut(params);
    if (this.isIncoming && !params.isIncoming) void this.accept();
  }

  /** Returns a function that closes the call. In React's strict mode the screen reopens at once, and the call goes on. */
  open = (): (() => void) => {
    this.#isOpen = true;
    if (this.isOver) this.leave();
    else if (getPresentCall() !== this) this.#start();
    return () => {
      this.#isOpen = false;
      queueMicrotask(() => this.#isOpen || this.close());
    };
  };

  #start(): void {
    getPresentCall()?.close();
    setPresentCall(this);
    endOtherShownCall(this.callUUID, this.peerId);
    this.#stopWatching = watchPageEnd(() => {
      // A ringing call is not declined: it goes on on other devices, and here after a reload.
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

  /** Closes the screen if the caller has hung up. The push that opened it may be old. */
  async #checkOffer(): Promise<void> {
    if (!(await webRTCService.waitForOffer(this.peerId)) && !this.#isAccepting) this.#end("remote");
  }

  #activate(): void {
    this.#activeAt = Date.now();
    this.state.change({ isActive: true });
    callAudio.keepScreenOn();
    callPiPService.setCallActive(true);
    // Some phones don't fire all events, so the state is polled too.
    webRTCService.setOnRemoteStream(this.#update);
    webRTCService.setOnIceStateChange(this.#update);
    this.#timer = setInterval(this.#update, updateEvery);
  }

  async #place(): Promise<void> {
    try {
      if (this.peerId === undefined) throw new Error("The call has no target");
      // Doesn't wait for the camera: from now on other callers are told that we are busy.
      const sending = webRTCService.startCall(this.peerId).then(this.#startRingback);
      const opening = this.own.openCamera().catch((error) => {
        this.#end("failed", "noMediaAccess");
        throw error;
      });
      await Promise.all([sending, opening]);
    } catch (error) {
      log.failure("Failed to start/setup call", error);
      this.#end("failed");
    }
  }

  /** Only once the call is sent: on a dead connection it would sound as if the peer's phone rang. */
  #startRingback = (): void => {
    if (this.state.get().status === "calling") callAudio.startRingback();
  };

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

  /** The user can accept again after allowing the camera or coming back online. */
  #goOnRinging(status: CallStatus, error: unknown): void {
    log.failure("Failed to accept incoming call", error);
    clearInterval(this.#timer);
    callPiPService.setCallActive(false);
    this.#isAccepting = false;
    this.#activeAt = undefined;
    this.state.change({ isActive: false, status });
    void this.#checkOffer();
  }

  /** Updates the screen from the state of the connection. */
  #update = (): void => {
    const { remoteStream, peerConnection } = webRTCService;
    const ice = peerConnection?.iceConnectionState ?? "";
    const tracks = remoteStream?.getTracks() ?? [];
    const videos = tracks.filter(({ kind }) => kind === "video").length;
    const isConnected = ice === "connected" || ice === "completed";
    const isBroken = !isConnected && this.#connectedAt !== undefined;
    const seen = [remoteStream?.id, tracks.length, videos, ice].join("|");
    if (seen === this.#seen) return;
    this.#seen = seen;
    // Hides the last frame of the video, which would freeze.
    if (isBroken) this.state.change({ hasRemoteVideo: false, status: "reconnecting" });
    else if (!isConnected && !this.isIncoming && tracks.length > 0) {
      // The peer has accepted, and the devices are connecting.
      callAudio.stopRingback();
      this.state.change({ status: "connecting" });
    }
    if (!isConnected) return;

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

  hangUp = (): void => {
    if (this.isOver) this.leave();
    this.state.change({ status: "ending" });
    // Without a call, as after a refused camera, the engine doesn't fire its callback.
    this.#end("local");
  };

  #end = (ending: Ending, reason = reasons[ending]): void => {
    if (this.isOver) return;
    if (ending === "failed") this.#activeAt = undefined; // it never rang
    const hasTalked = ending === "local" || ending === "remote" || ending === "lost";
    const isRated =
      hasTalked && this.state.get().isActive && secondsSince(this.#connectedAt) >= shortestRated;
    this.state.change({
      status: "ended",
      localStream: undefined,
      remoteStream: undefined,
      hasRemoteVideo: false,
      isCameraOn: false,
      isMuted: false,
      finished: isRated ? { ...this.#describe(), isLost: ending === "lost" } : undefined,
      reason,
    });
    this.#release();
    // The device that has accepted the call remembers it.
    if (ending !== "elsewhere") void this.#remember();
    // Accepted and declined calls need no notification.
    const isKnown = this.#isAnswered || ending === "local" || ending === "elsewhere";
    if (this.peerId && isKnown) void markNoticesRead(this.userId, "CallScreen", [this.peerId]);
    // The rating and the failure stay until the user closes them.
    if (isRated || ending === "closed" || ending === "failed") return;
    const delay = shownFor[ending];
    if (delay) this.#leaving = setTimeout(this.leave, delay);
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
    // Also releases the camera of the preview. Does nothing if the engine has ended the call.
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
    // Before the end, which isn't reported when the screen is closed.
    webRTCService.clearCallDiagnosticsContext(this.id);
    this.#end("closed");
  }
}

function secondsSince(moment?: number): number {
  return moment === undefined ? 0 : Math.max(0, Math.round((Date.now() - moment) / 1000));
}
