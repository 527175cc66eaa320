import { useRef, useState } from "react";
import type { View } from "react-native";
import { findDropTarget } from "./findDropTarget";
import { measureInWindow, type Point } from "./measure";

interface Options {
  /** In the order shown. */
  items: readonly { id: string }[];
  /** Moves the item at index `from` to index `to`. */
  onReorder: (from: number, to: number) => void;
  /** Returns true if it has handled the drop. */
  onDropOnItem?: (draggedId: string, targetId: string) => boolean;
  /** Tolerance around an item, in points, within which a drop counts as on it. */
  hitSlop?: number;
}

/** Drag and drop for reordering a list. Each item registers its view: `ref={dnd.register(id)}`. */
export function useGridReorderDnd({ items, onReorder, onDropOnItem, hitSlop = 20 }: Options) {
  const views = useRef(new Map<string, View>());
  const [isDragging, setDragging] = useState(false);

  const drop = async (draggedId: string, point: Point) => {
    const placed = await Promise.all(
      items.map(async ({ id }) => ({ id, frame: await measureInWindow(views.current.get(id)) })),
    );
    const target = findDropTarget(placed, draggedId, point, hitSlop);
    if (target === undefined || onDropOnItem?.(draggedId, target)) return;
    const indexOf = (wanted: string) => items.findIndex(({ id }) => id === wanted);
    onReorder(indexOf(draggedId), indexOf(target));
  };
  return {
    isDragging,
    register: (id: string) => (view: View | null) => {
      if (view) views.current.set(id, view);
      return () => void views.current.delete(id);
    },
    onDragStart: () => setDragging(true),
    /** Without a point the drag was cancelled, and nothing changes. */
    onDragEnd: async (draggedId: string, point?: Point) => {
      setDragging(false);
      if (point && items.some(({ id }) => id === draggedId)) await drop(draggedId, point);
    },
  };
}
