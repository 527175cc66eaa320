import { computeRowDepth } from "./rowDepth";

// On a page 448 points high, the visible area between header and dock is 400 high; rows are 115 apart.
test.each([
  ["that is fully visible", 1, 0, undefined],
  ["that starts leaving the page", 0, 30, [1.2, 0.98, 0.97]],
  ["halfway out at the top", 0, 97.5, [32.3, 0.85, 0.6]],
  ["hidden at the top", 0, 400, [60, 0.65, 0]],
  ["hidden at the bottom", 8, 0, [-60, 0.65, 0]],
])("a row %s", (_, row, scroll, look) => {
  const depth = computeRowDepth({ row, rowHeight: 115, scroll, pageHeight: 448 });
  expect(depth && Object.values(depth)).toEqual(look?.map((value) => expect.closeTo(value, 1)));
});

test("a page too low for any row doesn't tilt them", () => {
  expect(computeRowDepth({ row: 5, rowHeight: 115, scroll: 0, pageHeight: 48 })).toBeUndefined();
});
