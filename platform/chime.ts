import message from "assets/sounds/message.mp3";
import type { AudioPlayer } from "expo-audio";

let player: AudioPlayer | undefined;

/** Plays a short notification sound without pausing others. */
export async function chime(): Promise<void> {
  const { createAudioPlayer } = await import("expo-audio");
  player ??= createAudioPlayer(message);
  await player.seekTo(0);
  player.play();
}
