import { clampHour } from "./preferenceValues";

test.each([
  ["7", 7],
  ["0", 0],
  ["30", 23],
  ["-2", 0],
  ["7.9", 7],
  ["", 8],
  [" ", 8],
  ["x", 8],
])("sends the hour %j as %i", (typed, hour) => {
  expect(clampHour(typed, 8)).toBe(hour);
});
