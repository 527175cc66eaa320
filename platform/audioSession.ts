import { Platform } from "react-native";

let isRecording = false;

/** An iPhone records only in this mode, in which it plays sounds through the earpiece. */
export async function allowRecording(isAllowed: boolean): Promise<void> {
  isRecording = isAllowed;
  await allowSound();
}

/** Lets an iPhone that is set to silent play what its owner asked for. */
export async function allowSound(): Promise<void> {
  if (Platform.OS !== "ios") return;
  const { setAudioModeAsync } = await import("expo-audio");
  await setAudioModeAsync({ allowsRecording: isRecording, playsInSilentMode: true });
}
