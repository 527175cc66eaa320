import { isMenuKey } from "core/ui/menuKey";
import { useEffect, useEffectEvent } from "react";
import type { DragKeys } from "./useDragKeys.types";

const ways: Record<string, readonly [x: number, y: number]> = {
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
};

/** Distance in points from the item's edge to the simulated drop, which hits the adjacent item. */
const reach = 30;

/** Drag and drop from the keyboard: an arrow key drops the item on the adjacent one. */
export const useDragKeys: DragKeys = (getView, { isEditMode, onMenuKey, onDrop }) => {
  const handleKey = useEffectEvent((event: KeyboardEvent) => {
    if (isMenuKey(event)) return onMenuKey?.();
    const way = ways[event.key];
    const item = getView() as unknown as HTMLElement | null;
    if (!isEditMode || !way || !item) return;
    event.preventDefault();
    const { x, y, width, height } = item.getBoundingClientRect();
    const [right, down] = way;
    onDrop({
      x: x + width / 2 + right * (width / 2 + reach),
      y: y + height / 2 + down * (height / 2 + reach),
    });
  });
  useEffect(() => {
    const node = getView() as unknown as HTMLElement | null;
    const watching = new AbortController();
    node?.addEventListener("keydown", (event) => handleKey(event), watching);
    return () => watching.abort();
  }, [getView]);
};
