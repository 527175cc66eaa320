/*
 * Keeps the place of the shown photo and advances it on a timer: every 5 seconds the photo fades
 * out for 500 ms, then the place changes and the next one fades in. After the last photo the first
 * follows. The cycling pauses while the screen isn't seen, and the first call of `show` ends it.
 */
import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect, useState } from "react";

const pause = 5000;
export const fading = 500;

/** Cycles through the photos until the user touches them. */
export function usePhotos(count: number) {
  const isSeen = useIsSeen();
  const [place, setPlace] = useState(0);
  const [isTouched, setTouched] = useState(false);
  const [motion, setMotion] = useState<"leave" | "arrive">();
  const isRunning = count > 1 && !isTouched && isSeen;

  useEffect(() => {
    if (!isRunning) return;
    let step: ReturnType<typeof setTimeout>;
    const timer = setInterval(() => {
      setMotion("leave");
      step = setTimeout(() => {
        setPlace((now) => (now + 1) % count);
        setMotion("arrive");
      }, fading);
    }, pause);
    // A pending `step` would otherwise still change the photo after a touch. Resetting `motion`
    // brings back a photo that was halfway through fading out.
    return () => {
      clearInterval(timer);
      clearTimeout(step);
      setMotion(undefined);
    };
  }, [isRunning, count]);

  // The list may have become shorter: place 4 of 3 photos gives 2, and an empty list gives 0
  // instead of -1.
  const index = Math.max(Math.min(place, count - 1), 0);
  const show = (next: number) => {
    setTouched(true);
    setPlace(Math.max(Math.min(next, count - 1), 0));
  };
  return { index, motion, show };
}

export type Photos = ReturnType<typeof usePhotos>;
