import { useScreenPlace } from "core/frame/ScreenPlace";
import type { FilmControls } from "platform/FilmView.types";
import { type RefObject, useState } from "react";

/** Plays a film and holds it, whoever asks for that: the person, the system, its end, or a screen that covers it. */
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
