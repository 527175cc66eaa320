/** What calls are made of, in the browser's own terms: the phones' kit speaks them too. */
export interface WebRtc {
  PeerConnection: new (configuration: RTCConfiguration) => RTCPeerConnection;
  MediaStream: new () => MediaStream;
  /** None where a page came without a certificate. */
  mediaDevices?: Pick<MediaDevices, "getUserMedia" | "enumerateDevices">;
}

/** Loads the kit, which phones need for calls only. */
export type LoadWebRtc = () => Promise<WebRtc>;

/** Ends a stream's tracks, and frees what the device keeps for it. */
export type ReleaseStream = (stream: MediaStream) => void;

/** Asks for camera and microphone where the app itself has to. Gives the names of what the person refused. */
export type AskForMedia = () => Promise<string[]>;
