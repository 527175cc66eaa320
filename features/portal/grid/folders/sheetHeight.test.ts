/*
 * Checks the folder sheet's measurements against a table of window heights, platforms and
 * contents, with safe-area insets of zero.
 */
import { measureFolderSheet } from "./sheetHeight";

const insets = { top: 0, bottom: 0 };

// First row: 110 + 8 + 14 gives bottomRoom 132, 700 - 132 - 88 leaves 480 at most, and 172 + 2 *
// 138 + 10 wants 458. The colours add 52, which the maximum cuts back to 480.
test.each([
  ["two rows on a small Android phone", 700, true, 6, false, [132, 458, 480]],
  ["the same with the colours", 700, true, 6, true, [132, 480, 480]],
  ["one service on a large phone", 900, false, 1, false, [93, 342, 585]],
  ["an empty folder", 900, false, 0, false, [93, 330, 585]],
  ["more services than there is room for", 640, false, 20, false, [82, 435, 435]],
])("%s", (_, windowHeight, isAndroid, serviceCount, areColorsOpen, [bottomRoom, minHeight, maxHeight]) => {
  expect(measureFolderSheet({ windowHeight, insets, serviceCount, areColorsOpen, isAndroid })).toEqual({
    bottomRoom,
    minHeight,
    maxHeight,
  });
});
