/*
 * Checks that the stop list's filter works on the menu with unsaved switches laid over it.
 */
import { list } from "core/api/records";
import { readCategory } from "../../cafeRecords";
import { setAvailable } from "../available";
import { findDishes } from "./stopList";

const menu = list(
  [
    {
      id: 1,
      name: "Soups",
      dishes: [
        { id: 11, name: "Dal", isAvailable: true },
        { id: 12, name: "Tomato soup", isAvailable: false },
      ],
    },
    { id: 2, name: "Bread", dishes: [{ id: 21, name: "Roti", isAvailable: true }] },
  ],
  readCategory,
);

test("filters by unsaved changes, not by the loaded state", () => {
  // Swaps the two soups: 11 goes off and 12 comes back. Roti isn't mentioned, so it keeps its
  // loaded state.
  const shown = setAvailable(menu, { 11: false, 12: true });
  const find = (filter: object) =>
    findDishes(shown, { search: "", isStopOnly: false, ...filter }).map(({ id }) => id);
  expect(find({ isStopOnly: true })).toEqual([11]);
  expect(find({ search: "SOUP", categoryId: 1 })).toEqual([12]);
  // The soup is in category 1, so a matching name isn't enough when another category is chosen.
  expect(find({ search: "soup", categoryId: 2 })).toEqual([]);
});
