/*
 * Carries the user's button presses to webRTCService and copies the outcome into the call's state
 * store. The service's wishes are the source for the mute and camera flags, which are derived from
 * them again after a change instead of being toggled in the store. The store drops changes once
 * the status is "ended", so a stream that opens late can't alter a finished call.
 */
import { callPiPService } from "platform/callPiP";
import { webRTCService } from "../engine/WebRTCService";
import type { CallState, CallStateStore } from "./callState";

/** The controls for the user's own microphone, camera and window during a call. */
export class OwnSide {
  constructor(readonly state: CallStateStore) {}

  async openCamera(): Promise<void> {
    const localStream = webRTCService.localStream ?? (await webRTCService.startLocalStream());
    this.#show({ localStream });
  }

  toggleMute = (): void => {
    if (!webRTCService.localStream) return;
    webRTCService.wish({ isMuted: !webRTCService.wishes.isMuted });
    this.#show();
  };

  toggleCamera = (): void => {
    const { localStream, wishes } = webRTCService;
    if (!localStream) return;
    webRTCService.wish({ isCameraOn: !wishes.isCameraOn });
    this.#show(hasCamera(localStream) ? {} : { status: "cameraUnavailable" });
  };

  switchCamera = async (): Promise<void> => {
    const result = await webRTCService.switchCamera();
    if (result.success) return this.#show({ localStream: result.stream, view: this.state.get().view + 1 });
    this.#show({ status: result.reason === "switch_failed" ? "cameraSwitchFailed" : "cameraUnavailable" });
  };

  /** Updates the buttons from the state of the tracks. */
  #show(changes: Partial<CallState> = {}): void {
    // A wish alone isn't enough: with isCameraOn wished but no video track in the stream, the
    // state says false.
    const { localStream, wishes } = webRTCService;
    const isCameraOn = wishes.isCameraOn && hasCamera(localStream);
    this.state.change({ isMuted: wishes.isMuted, isCameraOn, ...changes });
  }

  enterPiP = async (): Promise<void> => {
    if (!(await callPiPService.enterPiP(9, 16))) this.state.change({ status: "pipUnavailable" });
  };
}

const hasCamera = (stream?: MediaStream): boolean => (stream?.getVideoTracks().length ?? 0) > 0;
