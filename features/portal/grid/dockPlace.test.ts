/*
 * Checks how drop points map to dock slots, including the edges of the tolerance.
 */
import { findDockSlot } from "./dockPlace";

/**
 * Each slot is 300 / 3 = 100 wide, so slot 1 starts at x = 140. With the tolerance of 30, the row
 * accepts x from 10 to 370 and y from 470 to 602.
 */
const row = { x: 40, y: 500, width: 300, height: 72 };

test.each([
  [40, 536, 0],
  [139, 536, 0],
  [140, 536, 1],
  [330, 536, 2],
  // Within the tolerance around the row
  [10, 470, 0],
  [370, 602, 2],
  [371, 536, undefined],
  [200, 469, undefined],
])("a tile dropped at %d, %d goes into slot %s", (x, y, slot) => {
  expect(findDockSlot(row, { x, y })).toBe(slot);
});
