import message from "assets/sounds/message.mp3";
import type { AudioPlayer } from "expo-audio";

let player: AudioPlayer | undefined;

/** A short sound for whoever looks elsewhere. What plays goes on. */
export async function chime(): Promise<void> {
  const { createAudioPlayer } = await import("expo-audio");
  player ??= createAudioPlayer(message);
  await player.seekTo(0);
  player.play();
}
