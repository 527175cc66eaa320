import type * as Kit from "@livekit/react-native-webrtc";
import { PermissionsAndroid, Platform } from "react-native";
import { serializeAndroidPermissionRequest } from "./androidPermissions";
import type { AskForMedia, LoadWebRtc, ReleaseStream, WebRtc } from "./webrtc.types";

export const loadWebRtc: LoadWebRtc = async () => {
  const native = await import("@livekit/react-native-webrtc");
  native.audioDeviceModuleEvents.setupListeners(); // otherwise an iPhone's audio waits six seconds for a response
  const { RTCPeerConnection, MediaStream, mediaDevices } = native;
  // Compatible with the browser's classes; the types only lack parts that the app doesn't use.
  return { PeerConnection: RTCPeerConnection, MediaStream, mediaDevices } as unknown as WebRtc;
};

export const releaseStream: ReleaseStream = (stream) => {
  for (const track of stream.getTracks()) track.stop();
  (stream as unknown as Kit.MediaStream).release();
};

/** iPhones ask for the permission when the camera is opened. */
export const askForMedia: AskForMedia = async () => {
  if (Platform.OS !== "android") return [];
  const { CAMERA, RECORD_AUDIO } = PermissionsAndroid.PERMISSIONS;
  const names = [CAMERA, RECORD_AUDIO];
  const granted = await Promise.all(names.map((name) => PermissionsAndroid.check(name)));
  const missing = names.filter((_, index) => !granted[index]);
  if (missing.length === 0) return [];
  const answers = await serializeAndroidPermissionRequest(() => PermissionsAndroid.requestMultiple(missing));
  return missing.filter((name) => answers[name] !== PermissionsAndroid.RESULTS.GRANTED);
};
