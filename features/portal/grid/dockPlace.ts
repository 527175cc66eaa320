import { isOn, type Point, type Rectangle } from "./drag/measure";

// Where the dock stands, in points: whatever else lies at the bottom of the portal keeps clear of it.

/** From the bottom of the portal to the bar. */
export const WORKSPACE_DOCK_BOTTOM = 52;
/** The band that is kept free for the bar. */
export const WORKSPACE_DOCK_HEIGHT = 108;
/** Between that band and what stands above it. */
export const WORKSPACE_DOCK_GAP = 10;

export const barHeight = 76;
/** In wide windows it doesn't grow any more. */
export const barWidth = 440;
export const slotCount = 3;

/** Into which slot of the dock a tile was dropped, if it came down on the row of slots or close to it. */
export function findDockSlot(row: Rectangle, point: Point): number | undefined {
  if (!isOn(row, point, 30)) return undefined;
  const slot = Math.floor((point.x - row.x) / (row.width / slotCount));
  return Math.min(slotCount - 1, Math.max(0, slot));
}
