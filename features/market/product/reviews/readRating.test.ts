/*
 * Covers the default for empty input, leading numbers, both bounds and unreadable text.
 */
import { readRating } from "./readRating";

test.each([
  ["", 5],
  ["1", 1],
  ["4.5", 4],
  [" 3 stars", 3],
  ["0", undefined],
  ["6", undefined],
  ["-2", undefined],
  ["good", undefined],
])("reads %j as %s stars", (typed, stars) => {
  expect(readRating(typed)).toBe(stars);
});
