import { callPiPService } from "platform/callPiP";
import { Platform } from "react-native";
import { webRTCService } from "../engine/WebRTCService";
import type { CallStateStore } from "./callState";

/** What people do with their own microphone, camera and screen during a call. */
export class OwnSide {
  constructor(readonly state: CallStateStore) {}

  async openCamera(): Promise<void> {
    const localStream = webRTCService.localStream ?? (await webRTCService.startLocalStream(true));
    this.state.change({ localStream, isCameraOn: localStream.getVideoTracks().length > 0 });
  }

  toggleMute = (): void => {
    const { localStream } = webRTCService;
    if (!localStream) return;
    for (const track of localStream.getAudioTracks()) track.enabled = !track.enabled;
    this.state.change({ isMuted: !this.state.get().isMuted });
  };

  toggleCamera = (): void => {
    const { localStream } = webRTCService;
    if (!localStream) return;
    const tracks = localStream.getVideoTracks();
    for (const track of tracks) track.enabled = !track.enabled;
    if (tracks.length > 0) this.state.change({ isCameraOn: !this.state.get().isCameraOn });
    else this.state.change({ isCameraOn: false, status: "cameraUnavailable" });
  };

  switchCamera = async (): Promise<void> => {
    const result = await webRTCService.switchCamera();
    if (!result.success) {
      const status = result.reason === "switch_failed" ? "cameraSwitchFailed" : "cameraUnavailable";
      this.state.change({ status });
      return;
    }
    const isCameraOn = result.stream.getVideoTracks().length > 0;
    this.state.change({ localStream: result.stream, isCameraOn, view: this.state.get().view + 1 });
  };

  enterPiP = async (): Promise<void> => {
    // On an iPhone it is the video alone that becomes small.
    if (Platform.OS === "ios" && !this.state.get().remoteStream)
      this.state.change({ status: "pipAvailableAfterVideo" });
    else if (!(await callPiPService.enterPiP(9, 16))) this.state.change({ status: "pipUnavailable" });
  };
}
