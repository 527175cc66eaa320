import { useScreenPlace } from "core/frame/ScreenPlace";
import type { FilmControls } from "platform/FilmView.types";
import { type RefObject, useState } from "react";

/** Pause state of a video. Changed by the user, the system, the end of the video, and a screen that covers it. */
export function usePausing(film: RefObject<FilmControls | null>) {
  const { isInFront } = useScreenPlace();
  const [isPaused, setPaused] = useState(false);
  const [isOver, setOver] = useState(false);
  return {
    isPaused: isPaused || !isInFront,
    toggle() {
      if (isOver) film.current?.seekTo(0);
      setOver(false);
      setPaused(!isPaused);
    },
    onPlaying: (isPlaying: boolean) => setPaused(!isPlaying),
    onEnd() {
      setPaused(true);
      setOver(true);
    },
  };
}
