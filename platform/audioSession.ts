import type { AudioPlayer } from "expo-audio";
import { Platform } from "react-native";

let isRecording = false;
let goesOn = false;

/** An iPhone records only in this mode, in which it plays sounds through the earpiece. */
export async function allowRecording(isAllowed: boolean): Promise<void> {
  isRecording = isAllowed;
  await allowSound();
}

/** Lets an iPhone that is set to silent play what its owner asked for. */
export async function allowSound(): Promise<void> {
  if (Platform.OS === "ios") await setMode();
}

/** Lets sound go on while the app is left. Other apps are silent meanwhile, or the system would show no controls. */
export async function allowBackgroundSound(isAllowed: boolean): Promise<void> {
  goesOn = isAllowed;
  await setMode();
}

/** `remove` alone only drops the player from the library's list: it goes on playing until it is garbage-collected. */
export function endPlayer(player: AudioPlayer): void {
  player.pause();
  player.remove();
  player.release();
}

/** Whatever isn't named is set back, so all of it is told each time. */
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
