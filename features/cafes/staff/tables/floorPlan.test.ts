/*
 * Checks the floor plan arithmetic on a floor of 360 by 480 points.
 */
import { findNextNumber, findTile, movePlace } from "./floorPlan";

const floor = { width: 360, height: 480 };

// A far drag ends at the last place where the whole tile fits: (360 - 60) / 360 is 83%, and (480 -
// 60) / 480 rounds to 88%.
test.each([
  [1000, 1000, 83, 88],
  [-1000, -1000, 0, 0],
  [36, -48, 60, 40],
])("a table dragged by %d and %d points stands at %d and %d percent", (x, y, posX, posY) => {
  const place = movePlace({ posX: 50, posY: 50 }, x, y, floor);
  expect([Math.round(place.posX), Math.round(place.posY)]).toEqual([posX, posY]);
});

test("a table stored at the very edge stays within reach", () => {
  expect(findTile({ posX: 100, posY: 100 }, floor)).toEqual({ left: 300, top: 420 });
});

test.each([
  [[], "1"],
  [["1", "2", "4"], "5"],
  [["Терраса", "12"], "13"],
])("the table number after %j is %s", (numbers, expected) => {
  expect(findNextNumber(numbers.map((number) => ({ number })))).toBe(expected);
});
