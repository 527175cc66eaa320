import type { AskForMedia, LoadWebRtc, ReleaseStream } from "./webrtc.types";

export const loadWebRtc: LoadWebRtc = async () => ({
  PeerConnection: RTCPeerConnection,
  MediaStream,
  mediaDevices: navigator.mediaDevices,
});

export const releaseStream: ReleaseStream = (stream) => {
  for (const track of stream.getTracks()) track.stop();
};

/** Browsers ask for the permission when the camera is opened. */
export const askForMedia: AskForMedia = async () => [];
