import phoneAudio from "react-native-incall-manager";
import type { CallAudio } from "./callAudio.types";

const systemTone = "_DEFAULT_";
/** In milliseconds: wait, vibrate, pause. */
const vibration = [0, 1000, 800];

export const callAudio: CallAudio = {
  start() {
    phoneAudio.start({ media: "video" });
    phoneAudio.setForceSpeakerphoneOn(true);
  },
  stop() {
    phoneAudio.stop();
    phoneAudio.setKeepScreenOn(false);
  },
  hear() {},
  startRingtone: () => phoneAudio.startRingtone(systemTone, vibration, "default", 0),
  stopRingtone: () => phoneAudio.stopRingtone(),
  startRingback: () => phoneAudio.startRingback(systemTone),
  stopRingback: () => phoneAudio.stopRingback(),
  keepScreenOn: () => phoneAudio.setKeepScreenOn(true),
};
