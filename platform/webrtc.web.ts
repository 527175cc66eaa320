import type { AskForMedia, LoadWebRtc, ReleaseStream } from "./webrtc.types";

export const loadWebRtc: LoadWebRtc = async () => ({
  PeerConnection: RTCPeerConnection,
  MediaStream,
  mediaDevices: navigator.mediaDevices,
});

export const releaseStream: ReleaseStream = (stream) => {
  for (const track of stream.getTracks()) track.stop();
};

/** Browsers ask by themselves when the camera opens. */
export const askForMedia: AskForMedia = async () => [];
