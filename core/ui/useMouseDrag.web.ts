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
  let drag = new AbortController();
  const begin = ({ pointerType, clientX }: PointerEvent) => {
    if (pointerType !== "mouse") return;
    drag = new AbortController();
    follow(node, clientX, drag);
  };
  // The browser would take a picture along, and never tell how that ended.
  const keepPicture = (event: DragEvent) => event.preventDefault();
  node.addEventListener("pointerdown", begin);
  node.addEventListener("dragstart", keepPicture);
  return () => {
    drag.abort();
    node.removeEventListener("pointerdown", begin);
    node.removeEventListener("dragstart", keepPicture);
  };
}

function follow(node: HTMLElement, from: number, drag: AbortController): void {
  const offset = node.scrollLeft;
  let isMoving = false;

  const move = ({ clientX }: PointerEvent) => {
    const distance = from - clientX;
    isMoving ||= Math.abs(distance) > 8;
    if (!isMoving) return;
    heldTouch.set(true);
    node.style.scrollSnapType = "none"; // or it would pull back at each step
    node.scrollLeft = offset + distance;
  };
  const end = ({ clientX }: PointerEvent) => {
    drag.abort();
    if (!isMoving) return;
    const page = clientX < from ? node.clientWidth : -node.clientWidth;
    node.scroll({ left: offset + page, behavior: "smooth" });
    node.addEventListener("scrollend", () => (node.style.scrollSnapType = ""), { once: true });
    ignoreClick();
  };

  const { signal } = drag;
  addEventListener("pointermove", move, { signal });
  addEventListener("pointerup", end, { signal });
}
