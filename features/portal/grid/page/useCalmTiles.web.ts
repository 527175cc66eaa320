import { type RefObject, useEffect } from "react";
import type { View } from "react-native";

/**
 * While a tile is dragged the others stop wiggling: the browser would compute all of them anew for each step of the one
 * that follows the finger.
 */
export function useCalmTiles(view: RefObject<View | null>, isDragging: boolean): void {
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
