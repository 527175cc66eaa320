/*
 * Plays a sound with an audio element, whose events become `ClipState` updates in milliseconds: a
 * `currentTime` of 1.5 is reported as 1500.
 */
import type { OpenClip } from "./clip.types";

export const openClip: OpenClip = async (address, { onChange, onFailure }) => {
  const sound = new Audio(address);
  const emit = () => {
    const { currentTime, duration, ended } = sound;
    // Files recorded by a browser have no duration.
    const known = Number.isFinite(duration) ? duration : 0;
    onChange({ position: currentTime * 1000, duration: known * 1000, hasEnded: ended });
  };
  sound.addEventListener("timeupdate", emit);
  sound.addEventListener("ended", emit);
  sound.addEventListener("error", onFailure);
  return {
    play: () =>
      sound.play().catch((error: DOMException) => {
        if (error.name !== "AbortError") throw error; // paused while loading
      }),
    pause: () => sound.pause(),
    async seek(position) {
      sound.currentTime = position / 1000;
    },
    close() {
      // Comes before the source is removed, so that closing can't be reported as a failure.
      sound.removeEventListener("error", onFailure);
      sound.pause();
      sound.removeAttribute("src");
      sound.load(); // also aborts the download
    },
  };
};
