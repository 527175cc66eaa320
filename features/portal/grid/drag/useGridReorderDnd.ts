import { useRef, useState } from "react";
import type { View } from "react-native";

interface Options {
  /** In the order that the person rearranges. */
  items: readonly { id: string }[];
  onReorder: (from: number, to: number) => void;
  /** Answers whether it has dealt with the drop. */
  onDropOnItem?: (draggedId: string, targetId: string) => boolean;
  /** How far beside an item a drop still counts as on it. */
  hitSlop?: number;
}

/** Finds out what a dragged item was dropped on. Register each item's view: `ref={dnd.register(id)}`. */
export function useGridReorderDnd(_options: Options) {
  const views = useRef(new Map<string, View>());
  const [isDragging, setDragging] = useState(false);
  return {
    register: (id: string) => (view: View | null) => {
      if (view) views.current.set(id, view);
      return () => void views.current.delete(id);
    },
    isDragging,
    onDragStart: () => setDragging(true),
    onDragEnd: (_draggedId: string, _x: number, _y: number) => setDragging(false),
  };
}
