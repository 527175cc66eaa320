import { log } from "core/log";
import { callAudio } from "platform/callAudio";
import { callPiPService } from "platform/callPiP";
import { Platform } from "react-native";
import { type CallResult, webRTCService } from "../engine/WebRTCService";
import type { FinishedCall } from "../feedback/CallFeedbackCard";
import { callHistoryService } from "../history/callHistoryService";
import { endShownCall } from "../incoming/systemScreen";
import type { CallScreenParams } from "../routes";
import { getPresentCall, type PresentCall, setPresentCall } from "./presentCall";

export type CallStatus =
  | "incoming"
  | "calling"
  | "connecting"
  | "connectingVideo"
  | "connectedTrack"
  | "connectedAv"
  | "cameraUnavailable"
  | "noMediaAccess"
  | "cameraEnableFailed"
  | "cameraSwitchFailed"
  | "pipAvailableAfterVideo"
  | "pipUnavailable"
  | "failed"
  | "ending"
  | "ended";

export interface CallState {
  /** Placed by us, or accepted. */
  isActive: boolean;
  status: CallStatus;
  /** What comes through: "A/V". */
  trackInfo: string;
  localStream?: MediaStream;
  remoteStream?: MediaStream;
  hasRemoteVideo: boolean;
  /** Another number after each change within a stream, which video views don't notice. */
  view: number;
  isCameraOn: boolean;
  isMuted: boolean;
  /** The call of which the person is asked how it was. */
  finished?: FinishedCall;
}

const lookEvery = 400;
const worthRating = 10;
/** How long "Call ended" can be read by the one who didn't end it. */
const farewell = 1200;

/** What one opened call screen does, from the first ring to the last word. The screen only draws it. */
export class CallSession implements PresentCall {
  readonly id: string;
  readonly peerId?: number;
  readonly callUUID?: string;
  readonly isIncoming: boolean;
  readonly #isSystemPresented: boolean;
  readonly #listeners = new Set<() => void>();
  #state: CallState;
  #peerName = "";
  #isWanted = false;
  #isAccepted = false;
  #isEnding = false;
  isOver = false;
  #activeAt?: number;
  #connectedAt?: number;
  #seen = "";
  #timer?: ReturnType<typeof setInterval>;
  #leaving?: ReturnType<typeof setTimeout>;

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
    this.#state = {
      isActive: !this.isIncoming || isAnswered,
      status: isAnswered ? "connecting" : this.isIncoming ? "incoming" : "calling",
      trackInfo: "",
      hasRemoteVideo: false,
      view: 0,
      isCameraOn: true,
      isMuted: false,
    };
  }

  getState = (): CallState => this.#state;

  subscribe = (listener: () => void): (() => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  /** For the call history. */
  setPeerName(name: string): void {
    this.#peerName = name;
  }

  /** Gives back what the closing screen calls. Development modes close and open screens for a moment: that ends no call. */
  open = (): (() => void) => {
    this.#isWanted = true;
    if (getPresentCall() !== this) this.#start();
    return () => {
      this.#isWanted = false;
      queueMicrotask(() => this.#isWanted || this.close());
    };
  };

  #start(): void {
    getPresentCall()?.close();
    setPresentCall(this);
    const { sessionId: callSessionId, ...context } = this.#describe();
    webRTCService.setCallDiagnosticsContext({ callSessionId, ...context });
    webRTCService.setOnCallEnded(this.#end);
    if (this.isIncoming) {
      if (!this.#isSystemPresented) callAudio.startRingtone();
      void this.#showPreview();
      void this.#checkOffer();
    }
    if (this.#state.isActive) this.#activate();
    if (!this.isIncoming) void this.#place();
    else if (this.params.autoAccept) void this.accept();
  }

  async #showPreview(): Promise<void> {
    try {
      await this.#openCamera();
      if (!this.#state.isCameraOn) this.#change({ status: "cameraUnavailable" });
    } catch (error) {
      log.failure("Camera preview failed", error);
      this.#change({ isCameraOn: false, status: "noMediaAccess" });
    }
  }

  /** An old notice rings for nobody, and so does one whose caller has hung up meanwhile. */
  async #checkOffer(): Promise<void> {
    if (!(await webRTCService.waitForOffer(this.peerId)) && !this.#state.isActive) this.#end("remote");
  }

  async #openCamera(): Promise<void> {
    const localStream = webRTCService.localStream ?? (await webRTCService.startLocalStream(true));
    this.#change({ localStream, isCameraOn: localStream.getVideoTracks().length > 0 });
  }

  #activate(): void {
    this.#activeAt = Date.now();
    this.#change({ isActive: true });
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
      await this.#openCamera();
      if (this.peerId !== undefined && !this.isOver) await webRTCService.startCall(this.peerId);
    } catch (error) {
      log.failure("Failed to start/setup call", error);
      callAudio.stopRingback();
      this.#change({ status: "failed" });
    }
  }

  accept = async (): Promise<void> => {
    if (this.#isAccepted || this.isOver) return;
    this.#isAccepted = true;
    callAudio.stopRingtone();
    if (!this.#timer) this.#activate();
    this.#change({ status: "connecting" });
    try {
      await this.#openCamera();
    } catch (error) {
      log.failure("Failed to accept incoming call", error);
      this.#change({ isCameraOn: false, status: "cameraEnableFailed" });
      return;
    }
    await this.#answer();
  };

  async #answer(): Promise<void> {
    try {
      const isCalled = await webRTCService.waitForOffer(this.peerId);
      if (this.isOver) return;
      const outcome = isCalled ? await webRTCService.acceptCall(this.peerId) : "over";
      if (outcome === "over") this.#end("remote");
      if (outcome === "failed") this.#change({ status: "failed" });
    } catch (error) {
      log.failure("Failed to accept incoming call", error);
      this.#change({ status: "failed" });
    }
  }

  /** Sees what has come through since the last look. */
  #look = (): void => {
    const { remoteStream, peerConnection } = webRTCService;
    const ice = peerConnection?.iceConnectionState ?? "";
    const tracks = remoteStream?.getTracks() ?? [];
    const videos = tracks.filter(({ kind }) => kind === "video").length;
    const seen = [remoteStream?.id, tracks.length, videos, ice].join("|");
    if (this.isOver || seen === this.#seen) return;
    this.#seen = seen;
    if (tracks.length === 0 && ice !== "connected" && ice !== "completed") return;

    this.#connectedAt ??= Date.now();
    callAudio.stopRingback();
    const { remoteStream: shown, hasRemoteVideo, view } = this.#state;
    const isLate = shown !== undefined && !hasRemoteVideo;
    this.#change({
      remoteStream: tracks.length > 0 ? remoteStream : shown,
      hasRemoteVideo: videos > 0,
      view: view + 1,
      trackInfo: tracks.map(({ kind }) => kind.charAt(0).toUpperCase()).join("/"),
      status: videos === 0 ? "connectingVideo" : isLate ? "connectedAv" : "connectedTrack",
    });
  };

  toggleMute = (): void => {
    const { localStream } = webRTCService;
    if (!localStream) return;
    for (const track of localStream.getAudioTracks()) track.enabled = !track.enabled;
    this.#change({ isMuted: !this.#state.isMuted });
  };

  toggleCamera = (): void => {
    const { localStream } = webRTCService;
    if (!localStream) return;
    const tracks = localStream.getVideoTracks();
    for (const track of tracks) track.enabled = !track.enabled;
    if (tracks.length > 0) this.#change({ isCameraOn: !this.#state.isCameraOn });
    else this.#change({ isCameraOn: false, status: "cameraUnavailable" });
  };

  switchCamera = async (): Promise<void> => {
    const result = await webRTCService.switchCamera();
    if (!result.success) {
      const status = result.reason === "switch_failed" ? "cameraSwitchFailed" : "cameraUnavailable";
      this.#change({ status });
      return;
    }
    const localStream = result.stream;
    const isCameraOn = localStream.getVideoTracks().length > 0;
    this.#change({ localStream, isCameraOn, view: this.#state.view + 1 });
  };

  enterPiP = async (): Promise<void> => {
    // On an iPhone it is the video alone that becomes small.
    if (Platform.OS === "ios" && !this.#state.remoteStream)
      this.#change({ status: "pipAvailableAfterVideo" });
    else if (!(await callPiPService.enterPiP(9, 16))) this.#change({ status: "pipUnavailable" });
  };

  hangUp = (): void => {
    if (this.#isEnding || this.isOver) return;
    this.#isEnding = true;
    this.#change({ status: "ending" });
    this.#release();
    // An engine that holds nothing, as after a refused camera, has no end to tell of.
    this.#end("local");
  };

  /** Ends the engine's call, unless it is another person's that took the place of this one. */
  #release(): void {
    const { peerId } = webRTCService;
    if (peerId === undefined || this.peerId === undefined || peerId === this.peerId)
      webRTCService.sendHangup();
  }

  #end = (result: CallResult): void => {
    if (this.isOver) return;
    const isRated =
      result !== "system" && this.#state.isActive && secondsSince(this.#connectedAt) >= worthRating;
    this.#change({
      status: "ended",
      localStream: undefined,
      remoteStream: undefined,
      hasRemoteVideo: false,
      isCameraOn: false,
      isMuted: false,
      finished: isRated ? this.#describe() : undefined,
    });
    this.#finish();
    if (isRated) return;
    if (result === "remote") this.#leaving = setTimeout(this.leave, farewell);
    else this.leave();
  };

  #describe(): FinishedCall {
    const direction = this.isIncoming ? "incoming" : "outgoing";
    return { sessionId: this.id, peerUserId: this.peerId, direction, connectedAt: this.#connectedAt };
  }

  /** What every end has in common, however it came. */
  #finish(): void {
    this.isOver = true;
    clearInterval(this.#timer);
    callAudio.stopRingtone();
    callAudio.stopRingback();
    callPiPService.setCallActive(false);
    callPiPService.stopPiP();
    endShownCall(this.callUUID);
    const { isActive } = this.#state;
    callHistoryService
      .addEntry(this.userId, {
        userId: this.peerId,
        name: this.#peerName,
        type: this.isIncoming ? (isActive ? "incoming" : "missed") : "outgoing",
        durationSec: secondsSince(this.#connectedAt ?? this.#activeAt),
      })
      .catch((error) => log.failure("[CallScreen] Failed to persist call history", error));
  }

  close(): void {
    if (getPresentCall() !== this) return;
    setPresentCall();
    clearTimeout(this.#leaving);
    // First, as nothing is reported of a call that ends with its screen.
    webRTCService.clearCallDiagnosticsContext(this.id);
    if (this.isOver) return;
    webRTCService.setOnCallEnded();
    this.#finish();
    this.#release();
  }

  /** What comes after the end, such as a camera that opened too late, changes nothing. */
  #change(changes: Partial<CallState>): void {
    if (this.isOver) return;
    this.#state = { ...this.#state, ...changes };
    for (const listener of this.#listeners) listener();
  }
}

function secondsSince(moment?: number): number {
  return moment === undefined ? 0 : Math.max(0, Math.round((Date.now() - moment) / 1000));
}
