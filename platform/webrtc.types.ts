/** WebRTC as in browsers. The package for phones has the same API. */
export interface WebRtc {
  PeerConnection: new (configuration: RTCConfiguration) => RTCPeerConnection;
  MediaStream: new () => MediaStream;
  /** Undefined without HTTPS. */
  mediaDevices?: Pick<MediaDevices, "getUserMedia" | "enumerateDevices">;
}

/** Loads the package on demand, as phones only need it for calls. */
export type LoadWebRtc = () => Promise<WebRtc>;

/** Stops all tracks and releases the native resources. */
export type ReleaseStream = (stream: MediaStream) => void;

/**
 * Requests camera and microphone permissions, if the platform requires it. Resolves with the names of the denied ones.
 */
export type AskForMedia = () => Promise<string[]>;
