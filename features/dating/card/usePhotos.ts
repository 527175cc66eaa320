import { useIsSeen } from "core/navigation/useIsSeen";
import { useEffect, useState } from "react";
import { useAnimatedStyle, useSharedValue, withSequence, withTiming } from "react-native-reanimated";

const pause = 5000;
const fading = 500;

/** Shows one photo after the other, until the person takes it in hand. */
export function usePhotos(count: number) {
  const isSeen = useIsSeen();
  const [place, setPlace] = useState(0);
  const [isTouched, setTouched] = useState(false);
  const opacity = useSharedValue(1);
  const isRunning = count > 1 && !isTouched && isSeen;

  useEffect(() => {
    if (!isRunning) return;
    let step: ReturnType<typeof setTimeout>;
    const timer = setInterval(() => {
      opacity.set(withSequence(withTiming(0, { duration: fading }), withTiming(1, { duration: fading })));
      step = setTimeout(() => setPlace((now) => (now + 1) % count), fading);
    }, pause);
    return () => {
      clearInterval(timer);
      clearTimeout(step);
      opacity.set(1);
    };
  }, [isRunning, count, opacity]);

  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const index = Math.max(Math.min(place, count - 1), 0);
  const show = (next: number) => {
    setTouched(true);
    setPlace(Math.max(Math.min(next, count - 1), 0));
  };
  return { index, fade, show };
}

export type Photos = ReturnType<typeof usePhotos>;
