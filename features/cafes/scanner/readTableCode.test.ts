/*
 * Checks that the code is taken from after the last table path up to the question mark, and other
 * text stays unchanged.
 */
import { readTableCode } from "./readTableCode";

test.each([
  ["https://selvara.test/cafe/table/a-B_9?from=menu", "a-B_9"],
  ["https://selvara.test/cafe/table/old?next=/cafe/table/new", "new"],
  ["4600000000017", "4600000000017"],
  ["https://elsewhere.test/menu?id=5", "https://elsewhere.test/menu?id=5"],
])("reads %s as the table code %s", (text, code) => {
  expect(readTableCode(text)).toBe(code);
});
