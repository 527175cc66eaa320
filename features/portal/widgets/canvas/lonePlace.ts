import type { Point, Rectangle } from "../../grid/drag/measure";
import type { PortalWidget } from "../../layout/portalLayout";

// A single widget stays where it was dropped: its position is then a slot number, with two slots per row for small
// widgets and one for the others. Several widgets are laid out from the top left.
const rowStep = 92;
const columnStep = 88;
const rowHeight = 80;

/** Returns the offset of a single widget from the top left. */
export function getLoneOffset({ size, position }: PortalWidget): { marginTop: number; marginLeft: number } {
  const slot = Math.max(0, position || 0);
  if (size !== "1x1") return { marginTop: slot * rowStep, marginLeft: 0 };
  return { marginTop: Math.floor(slot / 2) * rowStep, marginLeft: (slot % 2) * columnStep };
}

/** Returns the slot in which a single widget was dropped, given in window coordinates. Slots never overlap the dock. */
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
