/*
 * Checks row, column and gap of arranged items, written as compact strings.
 */
import { arrangeRows } from "./arrangeRows";

test.each([
  ["abcdefghi", "a00 b01 c02 d03 e10 f11 g12 h13 i20+3"],
  // A hidden item shortens only its own row.
  ["axcdefg", "a00 c01 d02+1 e10 f11 g12+1"],
])("%s is arranged as %s", (items, places) => {
  const arranged = arrangeRows([...items], (item) => item !== "x");
  // Item, row, column, then the gap if there is one: "i20+3" is i in row 2, column 0, with three
  // empty cells after it.
  const describe = ({ item, row, column, gap }: (typeof arranged)[number]) =>
    `${item}${row}${column}${gap > 0 ? `+${gap}` : ""}`;
  expect(arranged.map(describe).join(" ")).toBe(places);
});
