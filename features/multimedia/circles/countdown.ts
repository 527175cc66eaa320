import { useSyncExternalStore } from "react";
import type { VideoCircle } from "./circleRecords";

/** A circle with the moment at which it ends, on this device's clock. */
export interface TimedCircle extends VideoCircle {
  endsAt: number;
}

export const startCountdown = (circle: VideoCircle): TimedCircle => ({
  ...circle,
  endsAt: Date.now() + (circle.remainingSec ?? 0) * 1000,
});

/** In whole seconds; 0 for what has ended. */
export function useTimeLeft(endsAt: number): number {
  const count = () => Math.max(0, Math.ceil((endsAt - Date.now()) / 1000));
  return useSyncExternalStore(everySecond, count, count);
}

/** Those that haven't ended yet. Whoever shows them is drawn again only when one ends. */
export function useLasting(circles: TimedCircle[] | undefined): TimedCircle[] | undefined {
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
