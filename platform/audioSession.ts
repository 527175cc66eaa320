import type { AudioPlayer } from "expo-audio";
import { Platform } from "react-native";

let isRecording = false;
let goesOn = false;

/** An iPhone can only record in this mode, in which it plays sounds through the earpiece. */
export async function allowRecording(isAllowed: boolean): Promise<void> {
  isRecording = isAllowed;
  await allowSound();
}

/** Makes an iPhone play sounds in silent mode. */
export async function allowSound(): Promise<void> {
  if (Platform.OS === "ios") await setMode();
}

/** Allows playback in the background. It pauses other apps' sounds, as otherwise the system shows no media controls. */
export async function allowBackgroundSound(isAllowed: boolean): Promise<void> {
  goesOn = isAllowed;
  await setMode();
}

/** `remove` alone only drops the player from the library's list: it plays on until it is garbage-collected. */
export function endPlayer(player: AudioPlayer): void {
  player.pause();
  player.remove();
  player.release();
}

/** Omitted options are reset to their defaults, so all are set each time. */
async function setMode(): Promise<void> {
  const { setAudioModeAsync } = await import("expo-audio");
  await setAudioModeAsync({
    allowsRecording: isRecording,
    playsInSilentMode: true,
    shouldPlayInBackground: goesOn,
    interruptionMode: goesOn ? "doNotMix" : "mixWithOthers",
    shouldRouteThroughEarpiece: false,
  });
}
