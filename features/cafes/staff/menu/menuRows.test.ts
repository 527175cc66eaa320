/*
 * Checks which rows the menu list shows, and in what order, by comparing their keys.
 */
import { list } from "core/api/records";
import { readCategory } from "../../cafeRecords";
import { listMenuRows } from "./menuRows";

const menu = list(
  [
    { id: 1, name: "Soups", dishes: [{ id: 11, name: "Dal", description: "Thick as a SOUP" }] },
    { id: 2, name: "Bread", dishes: [{ id: 21, name: "Roti" }] },
    { id: 3, name: "Soup of the day", dishes: [{ id: 31, name: "Tomato" }] },
  ],
  readCategory,
);

// Each case holds the search, the collapsed ids and the expected keys. "soup" keeps category 1
// through Dal's description, but category 3 only through its own name, so Tomato isn't listed.
test.each<[string, number[], string[]]>([
  [
    "  ",
    [],
    ["category 1", "dish 11", "add 1", "category 2", "dish 21", "add 2", "category 3", "dish 31", "add 3"],
  ],
  ["soup", [], ["category 1", "dish 11", "add 1", "category 3", "add 3"]],
  ["ROTI", [1], ["category 2", "dish 21", "add 2"]],
  ["soup", [1, 3], ["category 1", "category 3"]],
])("searching for %j with %j collapsed", (search, closed, expected) => {
  expect(listMenuRows(menu, search, closed).map(({ key }) => key)).toEqual(expected);
});
