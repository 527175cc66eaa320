/*
 * One effect alternates between rest and playback: a timer with the pause from `times.findRest`
 * sets `isPlaying`, the returned callbacks clear it, and each change runs the effect again.
 */
import { log } from "core/log";
import { useEffect, useState } from "react";
import type { VideoCircle } from "../circleRecords";
import type { PreviewTimes } from "./PreviewTimes";

/** Length of a preview in seconds. */
const length = 3;

/** Plays the first seconds of a circle's video repeatedly, with pauses, while `isWanted` is true. */
export function usePreview({ id, mediaUrl }: VideoCircle, isWanted: boolean, times: PreviewTimes) {
  const [isPlaying, setPlaying] = useState(false);
  const canPlay = isWanted && mediaUrl.trim() !== "";
  useEffect(() => {
    if (!canPlay) return;
    if (isPlaying)
      return () => {
        // Runs however playback stops, also when `canPlay` turns false or the component unmounts,
        // so `times` hears of it.
        times.end(id);
        setPlaying(false);
      };
    const pause = times.findRest(id);
    if (pause === undefined) return;
    const timer = setTimeout(setPlaying, pause, true);
    return () => clearTimeout(timer);
  }, [canPlay, isPlaying, id, times]);

  return {
    isPlaying: canPlay && isPlaying,
    onProgress: (position: number) => position >= length && setPlaying(false),
    onEnd: () => setPlaying(false),
    onFailure: (message: string) => {
      log.warn(`Video circle preview failed: ${message}`);
      // Reaches `times` before `end` does, because the cleanup above waits for the next render.
      times.fail(id);
      setPlaying(false);
    },
  };
}
