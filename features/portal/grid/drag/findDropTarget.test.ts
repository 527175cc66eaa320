/*
 * Checks the order of the rules in `findDropTarget`: another tile at the point, then the item's
 * own position, then the nearest tile.
 */
import { findDropTarget, type PlacedItem } from "./findDropTarget";

const place = (id: string, x: number, width = 60): PlacedItem => ({
  id,
  frame: { x, y: 100, width, height: 60 },
});
// Three tiles in a row, and two that aren't visible.
const items = [place("a", 0), place("b", 100), place("c", 200), place("flat", 160, 0), { id: "gone" }];

// With a tolerance of 20, "a" reaches to x = 80 and "b" starts there, so at 80 both match and the
// other tile wins. In the last case "a" and "c" are equally far away, and the first is taken;
// "flat" would be nearer, but has no width.
test.each([
  ["on a tile", "a", 230, 130, "c"],
  ["20 beside it", "a", 280, 130, "c"],
  ["on its own position", "a", 30, 130, undefined],
  ["on its own position, but close to the next tile", "a", 80, 130, "b"],
  ["beside everything, nearest to the last tile", "a", 300, 500, "c"],
  ["as far from one tile as from another", "b", 130, 300, "a"],
])("an item dropped %s", (_, dragged, x, y, target) => {
  expect(findDropTarget(items, dragged, { x, y }, 20)).toBe(target);
});

test("a single tile stays where it is", () => {
  expect(findDropTarget([place("a", 0)], "a", { x: 500, y: 500 }, 20)).toBeUndefined();
});
