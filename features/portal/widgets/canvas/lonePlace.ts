import type { Point, Rectangle } from "../../grid/drag/measure";
import type { PortalWidget } from "../../layout/portalLayout";

// A widget that is alone on the canvas stays where it was dropped: its position is then a slot, counted in rows
// of two for the small ones, and in whole rows for the others. Several flow from the top left.
const rowStep = 92;
const columnStep = 88;
const rowHeight = 80;

/** How far a lone widget stands from the top left. */
export function getLoneOffset({ size, position }: PortalWidget): { marginTop: number; marginLeft: number } {
  const slot = Math.max(0, position || 0);
  if (size !== "1x1") return { marginTop: slot * rowStep, marginLeft: 0 };
  return { marginTop: Math.floor(slot / 2) * rowStep, marginLeft: (slot % 2) * columnStep };
}

/** The slot for a lone widget that was dropped at a point of the window. The dock keeps its place free. */
export function findLoneSlot(
  size: PortalWidget["size"],
  { x, y }: Point,
  canvas: Rectangle,
  windowHeight: number,
): number {
  const freeHeight = Math.max(320, windowHeight - 330);
  const lastRow = Math.floor((freeHeight - rowHeight) / rowStep);
  const within = Math.min(Math.max(y - canvas.y, 0), canvas.height - 1);
  const row = Math.min(lastRow, Math.floor(within / rowStep));
  if (size !== "1x1") return row;
  return row * 2 + (x - canvas.x >= canvas.width / 2 ? 1 : 0);
}
