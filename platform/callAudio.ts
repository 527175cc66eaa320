import { requireOptionalNativeModule } from "expo";
import phoneAudio from "react-native-incall-manager";
import { askForHeadphones } from "./androidPermissions";
import type { CallAudio } from "./callAudio.types";
import { soundFocus } from "./soundFocus";

/** Our own native module in modules/small-window. Only used on Android. */
interface CallService {
  start(notice: string): void;
  stop(): void;
}

const callService = requireOptionalNativeModule<CallService>("CallService");

/** In milliseconds: delay, vibration, pause. */
const vibration = [0, 1000, 800];
let isOn = false;

export const callAudio: CallAudio = {
  async start(notice) {
    isOn = true;
    soundFocus.take();
    callService?.start(notice);
    await askForHeadphones(); // headphones are only detected at the start
    if (isOn) phoneAudio.start({ media: "video" });
  },
  stop() {
    isOn = false;
    callService?.stop();
    phoneAudio.stop();
    phoneAudio.setKeepScreenOn(false);
  },
  playStream() {},
  startRingtone() {
    soundFocus.take();
    phoneAudio.startRingtone("_DEFAULT_", vibration, "default", 0);
  },
  stopRingtone: () => phoneAudio.stopRingtone(),
  startRingback() {
    soundFocus.take();
    phoneAudio.startRingback("_DTMF_"); // the default on Android would be the ringtone
  },
  stopRingback: () => phoneAudio.stopRingback(),
  keepScreenOn: () => phoneAudio.setKeepScreenOn(true),
};
