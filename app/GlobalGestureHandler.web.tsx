import { heldTouch } from "core/frame/heldTouch";
import { ignoreClick } from "platform/ignoreClick";
import { type PropsWithChildren, useEffect } from "react";
import { selectsText, watchMouseDrags } from "./mouseDrags";
import { useEdgeSwipes } from "./useEdgeSwipes";

/** Without the native gesture library, which weighs almost as much as everything else that loads before the log-in. */
export function GlobalGestureHandler({ children }: PropsWithChildren) {
  const onSwipe = useEdgeSwipes();
  useEffect(() => watchSwipes(onSwipe), [onSwipe]);
  useEffect(() => watchMouseDrags(), []);
  return children;
}

interface Point {
  clientX: number;
  clientY: number;
}

function watchSwipes(onSwipe: (from: number, to: number) => boolean): () => void {
  let start: Point | undefined;

  const beginTouch = ({ touches }: TouchEvent) => {
    start = touches.length === 1 ? touches[0] : undefined;
  };
  const beginMouse = (event: MouseEvent) => {
    start = event.button === 0 && !selectsText(event.target as Element) ? event : undefined;
  };
  /** Fires when the browser uses the touch for scrolling. */
  const cancel = () => {
    start = undefined;
    heldTouch.set(false);
  };
  const end = (last?: Point): boolean => {
    const first = heldTouch.get() ? undefined : start;
    cancel();
    if (!first || !last) return false;
    const isSideways = Math.abs(last.clientX - first.clientX) > Math.abs(last.clientY - first.clientY);
    return isSideways && onSwipe(first.clientX, last.clientX);
  };
  const endMouse = (event: MouseEvent) => {
    if (!end(event)) return;
    ignoreClick();
    getSelection()?.removeAllRanges();
  };

  const watching = new AbortController();
  const options = { passive: true, signal: watching.signal };
  addEventListener("touchstart", beginTouch, options);
  addEventListener("touchcancel", cancel, options);
  addEventListener("touchend", ({ changedTouches }) => end(changedTouches[0]), options);
  addEventListener("mousedown", beginMouse, options);
  addEventListener("mouseup", endMouse, options);
  return () => watching.abort();
}
