import { heldTouch } from "core/frame/heldTouch";
import { ignoreClick } from "platform/ignoreClick";
import { type RefObject, useEffect } from "react";
import type { ScrollView } from "react-native";

/** Browsers scroll by touch and by wheel; this lets a mouse drag the content to the side as well. */
export function useMouseDrag(view: RefObject<ScrollView | null>): void {
  useEffect(() => {
    const node: HTMLElement | undefined = view.current?.getScrollableNode();
    return node && watchMouse(node);
  }, [view]);
}

function watchMouse(node: HTMLElement): () => void {
  let drag: { from: number; offset: number; isMoving: boolean } | undefined;

  const begin = ({ pointerType, clientX }: PointerEvent) => {
    if (pointerType === "mouse") drag = { from: clientX, offset: node.scrollLeft, isMoving: false };
  };
  const move = ({ clientX }: PointerEvent) => {
    if (!drag) return;
    const distance = drag.from - clientX;
    drag.isMoving ||= Math.abs(distance) > 8;
    if (!drag.isMoving) return;
    heldTouch.set(true);
    node.style.scrollSnapType = "none"; // or it would pull back at each step
    node.scrollLeft = drag.offset + distance;
  };
  const end = ({ clientX }: PointerEvent) => {
    if (!drag?.isMoving) {
      drag = undefined;
      return;
    }
    const page = clientX < drag.from ? node.clientWidth : -node.clientWidth;
    node.scroll({ left: drag.offset + page, behavior: "smooth" });
    drag = undefined;
    node.addEventListener("scrollend", () => (node.style.scrollSnapType = ""), { once: true });
    ignoreClick();
  };

  const watching = new AbortController();
  const { signal } = watching;
  node.addEventListener("pointerdown", begin, { signal });
  addEventListener("pointermove", move, { signal });
  addEventListener("pointerup", end, { signal });
  // The browser would take a picture along, and never tell how that ended.
  node.addEventListener("dragstart", (event) => event.preventDefault(), { signal });
  return () => watching.abort();
}
