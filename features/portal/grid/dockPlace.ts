import { isOn, type Point, type Rectangle } from "./drag/measure";

// Position of the dock in points. Other content at the bottom of the portal keeps clear of it.

/** Distance between the bottom of the portal and the bar. */
export const WORKSPACE_DOCK_BOTTOM = 52;
/** Height of the band that is reserved for the bar. */
export const WORKSPACE_DOCK_HEIGHT = 108;
/** Distance between that band and the content above it. */
export const WORKSPACE_DOCK_GAP = 10;

export const barHeight = 76;
/** Maximum width, for wide windows. */
export const barWidth = 440;
export const slotCount = 3;

/** Returns the slot of the dock in which a tile was dropped, if it was dropped on the row of slots or close to it. */
export function findDockSlot(row: Rectangle, point: Point): number | undefined {
  if (!isOn(row, point, 30)) return undefined;
  const slot = Math.floor((point.x - row.x) / (row.width / slotCount));
  return Math.min(slotCount - 1, Math.max(0, slot));
}
