import { heldTouch } from "core/frame/heldTouch";
import { ignoreClick } from "platform/ignoreClick";

/** Lets a mouse drag rows that scroll sideways: browsers scroll only by touch and wheel. Returns a cleanup function. */
export function watchMouseDrags(): () => void {
  const watching = new AbortController();
  const { signal } = watching;
  const begin = ({ pointerType, button, target, clientX }: PointerEvent) => {
    const row = pointerType === "mouse" && button === 0 && findRow(target);
    if (row) follow(row, clientX);
  };
  // Native drag and drop of an image would swallow the `pointerup` event.
  const keepPicture = (event: DragEvent) => findRow(event.target) && event.preventDefault();
  addEventListener("pointerdown", begin, { signal });
  addEventListener("dragstart", keepPicture, { signal });
  return () => watching.abort();
}

/** Whether dragging the mouse selects text here: in text fields, and in text that can be copied. */
export const selectsText = (target: Element) =>
  target.matches("input, textarea") || getComputedStyle(target).userSelect === "text";

function findRow(target: EventTarget | null): HTMLElement | null {
  if (!(target instanceof Element) || selectsText(target)) return null;
  let row: Element | null = target;
  while (row && (row.scrollWidth <= row.clientWidth || !/auto|scroll/.test(getComputedStyle(row).overflowX)))
    row = row.parentElement;
  return row as HTMLElement | null;
}

function follow(row: HTMLElement, from: number): void {
  const offset = row.scrollLeft;
  row.style.scrollSnapType = ""; // may still be set: a drag beyond the last page fires no `scrollend`
  const isPaged = getComputedStyle(row).scrollSnapType !== "none";
  const drag = new AbortController();
  let isMoving = false;

  const move = ({ clientX }: PointerEvent) => {
    const distance = from - clientX;
    isMoving ||= Math.abs(distance) > 8;
    if (!isMoving) return;
    heldTouch.set(true);
    row.style.scrollSnapType = "none"; // or the row would snap back at each step
    row.scrollLeft = offset + distance;
  };
  const end = ({ clientX }: PointerEvent) => {
    drag.abort();
    if (!isMoving) return;
    ignoreClick();
    if (!isPaged) return;
    const page = clientX < from ? row.clientWidth : -row.clientWidth;
    row.scroll({ left: offset + page, behavior: "smooth" });
    row.addEventListener("scrollend", () => (row.style.scrollSnapType = ""), { once: true });
  };

  const { signal } = drag;
  addEventListener("pointermove", move, { signal });
  addEventListener("pointerup", end, { signal });
}
