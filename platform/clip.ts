/*
 * Plays a sound with the native player, converting between its seconds and the milliseconds of
 * `Clip`. The sound session is requested before the player exists.
 */
import { allowSound, endPlayer } from "./audioSession";
import type { OpenClip } from "./clip.types";

export const openClip: OpenClip = async (address, { onChange, onFailure }) => {
  const { createAudioPlayer } = await import("expo-audio");
  await allowSound();
  const player = createAudioPlayer(address, { updateInterval: 200 });
  player.addListener("playbackStatusUpdate", ({ currentTime, duration, didJustFinish, error }) => {
    // A status with an error goes to `onFailure` only, never to `onChange` as well.
    if (error) onFailure();
    else onChange({ position: currentTime * 1000, duration: duration * 1000, hasEnded: didJustFinish });
  });
  return {
    play: async () => player.play(),
    pause: () => player.pause(),
    seek: (position) => player.seekTo(position / 1000),
    close: () => endPlayer(player),
  };
};
