/*
 * Listens for moves while `isOn` is true and asks `isHeld` at each event, so blocking begins and
 * ends with the drag, without a new render or new listeners.
 */
import { heldTouch } from "core/frame/heldTouch";
import { useEffect } from "react";
import type { View } from "react-native";

/** Prevents the browser from scrolling, and so cancelling the drag, while an item is dragged. */
export function useHeldTouch(getView: () => View | null, isOn: boolean, isHeld: () => boolean): void {
  useEffect(() => {
    const node = getView() as unknown as HTMLElement | null;
    if (!isOn || !node) return;
    const hold = (event: TouchEvent) => {
      if (isHeld()) event.preventDefault();
    };
    // Listens on the window, so moves count even when the pointer has left the item.
    const keep = () => {
      if (isHeld()) heldTouch.set(true);
    };
    // Must not be passive: browsers ignore `preventDefault` in passive listeners, and the page
    // would scroll.
    node.addEventListener("touchmove", hold, { passive: false });
    addEventListener("pointermove", keep);
    return () => {
      node.removeEventListener("touchmove", hold);
      removeEventListener("pointermove", keep);
    };
  }, [getView, isOn, isHeld]);
}
