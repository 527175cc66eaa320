import ring from "assets/sounds/ring.mp3";
import ringback from "assets/sounds/ringback.mp3";
import type { CallAudio } from "./callAudio.types";
import { soundFocus } from "./soundFocus";

const ringtone = createTone(ring);
const ringbackTone = createTone(ringback);
let voice: HTMLAudioElement | undefined;
let screenLock: Promise<WakeLockSentinel | undefined> | undefined;

export const callAudio: CallAudio = {
  start: () => soundFocus.take(),
  stop() {
    ringtone.stop();
    ringbackTone.stop();
    voice?.pause();
    voice = undefined;
    void screenLock?.then((lock) => lock?.release());
    screenLock = undefined;
  },
  playStream(stream) {
    voice ??= new Audio();
    if (voice.srcObject !== stream) voice.srcObject = stream;
    play(voice);
  },
  startRingtone: ringtone.start,
  stopRingtone: ringtone.stop,
  startRingback: ringbackTone.start,
  stopRingback: ringbackTone.stop,
  keepScreenOn() {
    // Rejected while the page is hidden; not supported by all browsers.
    screenLock ??= navigator.wakeLock?.request("screen").catch(() => undefined);
  },
};

/** In browsers, the import of a sound file is its URL. */
function createTone(sound: unknown) {
  let player: HTMLAudioElement | undefined;
  return {
    start() {
      player ??= new Audio(sound as string);
      player.loop = true;
      play(player);
    },
    stop() {
      player?.pause();
      player = undefined;
    },
  };
}

/** Browsers block sounds before the first interaction with the page. */
function play(player: HTMLAudioElement): void {
  soundFocus.take();
  player.play().catch(() => {});
}
