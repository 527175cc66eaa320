/*
 * Checks the cells of a month and the step to another one at their edges: the weekday of the first
 * day, a leap year, the turn of the year and a day that the other month doesn't have.
 */
import { listCells, moveMonth } from "./month";

test("weeks begin on Monday, and nothing follows the last day", () => {
  const cells = (month: string) => listCells(month).map((day) => day.slice(8));
  expect(cells("2027-02").slice(0, 2)).toEqual(["01", "02"]); // a Monday
  expect(cells("2027-02")).toHaveLength(28);
  expect(cells("2027-08").slice(0, 8)).toEqual(["", "", "", "", "", "", "01", "02"]); // a Sunday
  expect(cells("2028-02").at(-1)).toBe("29");
});

test("another month opens with its first day", () => {
  expect(moveMonth("2027-12-31", 1)).toBe("2028-01-01");
  expect(moveMonth("2027-03-31", -1)).toBe("2027-02-01");
});
