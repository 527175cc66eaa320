import { isOn, type Point, type Rectangle } from "./measure";

export interface PlacedItem {
  id: string;
  frame?: Rectangle;
}

/**
 * Returns the item at the drop point, or else the nearest one at any distance. Undefined if the item was dropped on its
 * own position.
 */
export function findDropTarget(
  items: readonly PlacedItem[],
  draggedId: string,
  point: Point,
  hitSlop: number,
): string | undefined {
  const placed = items.flatMap(({ id, frame }) => (frame?.width && frame.height ? { id, frame } : []));
  const others = placed.filter(({ id }) => id !== draggedId);
  const hit = others.find(({ frame }) => isOn(frame, point, hitSlop));
  if (hit) return hit.id;
  const own = placed.find(({ id }) => id === draggedId);
  if (own && isOn(own.frame, point, hitSlop)) return undefined;
  const distances = others.map(({ frame }) =>
    Math.hypot(point.x - frame.x - frame.width / 2, point.y - frame.y - frame.height / 2),
  );
  return others[distances.indexOf(Math.min(...distances))]?.id;
}
