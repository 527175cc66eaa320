import { useSyncExternalStore } from "react";
import type { VideoCircle } from "./circleRecords";

/** A circle with its expiry as a timestamp of this device's clock. */
export interface TimedCircle extends VideoCircle {
  endsAt: number;
}

export const startCountdown = (circle: VideoCircle): TimedCircle => ({
  ...circle,
  endsAt: Date.now() + (circle.remainingSec ?? 0) * 1000,
});

/** Returns the remaining whole seconds, or 0 after the end. */
export function useTimeLeft(endsAt: number): number {
  const count = () => Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));
  return useSyncExternalStore(everySecond, count, count);
}

/** Returns the circles that haven't expired. Rerenders only when one of them expires, not every second. */
export function useUnexpired(circles: TimedCircle[] | undefined): TimedCircle[] | undefined {
  const findLastEnd = () => {
    const now = Date.now();
    return Math.max(0, ...(circles ?? []).map(({ endsAt }) => endsAt).filter((end) => end <= now));
  };
  const lastEnd = useSyncExternalStore(everySecond, findLastEnd, findLastEnd);
  return circles?.filter(({ endsAt }) => endsAt > lastEnd);
}

function everySecond(listener: () => void): () => void {
  const timer = setInterval(listener, 1000);
  return () => clearInterval(timer);
}
