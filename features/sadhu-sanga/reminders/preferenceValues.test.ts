/*
 * Checks which number `clampHour` makes of a typed hour, and which texts `findHourFault` accepts.
 */
import { clampHour, findHourFault } from "./preferenceValues";

test.each([
  ["7", 7],
  ["0", 0],
  ["9:00", 9],
  ["30", 23],
  ["-2", 0],
  ["7.9", 7],
  ["", 8],
  [" ", 8],
  ["x", 8],
])("sends the hour %j as %i", (typed, hour) => {
  expect(clampHour(typed, 8)).toBe(hour);
});

test.each([
  ["", true],
  ["21", true],
  ["09.00", true],
  ["9:30", false],
  ["2100", false],
  ["9 pm", false],
])("%j is accepted as an hour: %s", (endHour, isAccepted) => {
  // The start is valid here, so a fault can only name the end.
  expect(findHourFault({ startHour: "8", endHour })?.field).toBe(isAccepted ? undefined : "endHour");
});
