import { type PropsWithChildren, useEffect } from "react";
import { useEdgeSwipes } from "./useEdgeSwipes";

/** Without the phones' gesture kit, which weighs almost as much as all the rest before the log-in. */
export function GlobalGestureHandler({ children }: PropsWithChildren) {
  const onSwipe = useEdgeSwipes();
  useEffect(() => watchSwipes(onSwipe), [onSwipe]);
  return children;
}

function watchSwipes(onSwipe: (from: number, to: number) => void): () => void {
  let start: Touch | undefined;

  const begin = ({ touches }: TouchEvent) => {
    start = touches.length === 1 ? touches[0] : undefined;
  };
  /** The browser has taken the touch for itself, to scroll. */
  const cancel = () => {
    start = undefined;
  };
  const end = ({ changedTouches: [last] }: TouchEvent) => {
    if (!start || !last) return;
    const isSideways = Math.abs(last.clientX - start.clientX) > Math.abs(last.clientY - start.clientY);
    if (isSideways) onSwipe(start.clientX, last.clientX);
  };

  const watching = new AbortController();
  const options = { passive: true, signal: watching.signal };
  addEventListener("touchstart", begin, options);
  addEventListener("touchcancel", cancel, options);
  addEventListener("touchend", end, options);
  return () => watching.abort();
}
