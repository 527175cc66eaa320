/*
 * Checks that a drop leads to the expected slot and that this slot leads back to the expected
 * offset.
 */
import { findLoneSlot, getLoneOffset } from "./lonePlace";

/**
 * Starts below the window's top, which shows whether the canvas origin is subtracted. The columns
 * divide at x = 180.
 */
const canvas = { x: 0, y: 100, width: 360, height: 500 };

// A window 800 high leaves 470 points, so the last row is floor((470 - 80) / 92) = 4 and the last
// small slot 4 * 2 + 1 = 9. At 600 the minimum of 320 applies and the last row is 2.
test.each([
  ["1x1", 250, 200, 800, 5, 184, 88],
  ["1x1", 40, 50, 800, 0, 0, 0],
  ["2x2", 250, 300, 800, 3, 276, 0], // can't move sideways
  ["1x1", 250, 2000, 800, 9, 368, 88], // not behind the dock
  ["1x1", 40, 2000, 600, 4, 184, 0],
  ["2x1", 40, -30, 600, 0, 0, 0],
] as const)(
  "a single %s dropped at %d, %d in a window %d points high",
  (size, x, y, height, slot, down, right) => {
    expect(findLoneSlot(size, { x, y: canvas.y + y }, canvas, height)).toBe(slot);
    const widget = { id: "1", type: "clock", size, position: slot } as const;
    expect(getLoneOffset(widget)).toEqual({ marginTop: down, marginLeft: right });
  },
);
