import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

/** Pauses the wiggling of the other tiles during a drag: the browser would recompute all their styles at each move. */
export function usePauseWiggle(view: RefObject<View | null>, isDragging: boolean): void {
  useEffect(() => {
    const node = view.current as unknown as HTMLElement | null;
    if (!isDragging || !node) return;
    const wiggles = node.getAnimations({ subtree: true });
    for (const wiggle of wiggles) wiggle.pause();
    return () => {
      for (const wiggle of wiggles) if (wiggle.playState === "paused") wiggle.play();
    };
  }, [view, isDragging]);
}
