/*
 * Checks durations from zero up to 100 hours, where the hours take three digits.
 */
import { writeDuration } from "./writeDuration";

test.each([
  [0, "00:00:00"],
  [45, "00:00:45"],
  [5040, "01:24:00"],
  [360_000, "100:00:00"],
])("formats %i seconds as %s", (seconds, text) => {
  expect(writeDuration(seconds)).toBe(text);
});
