/*
 * Pins down that fractions are cut off and that 3600 seconds stay minutes.
 */
import { formatDuration } from "./formatDuration";

test.each([
  [0, "0:00"],
  [59, "0:59"],
  [61.9, "1:01"],
  [3600, "60:00"],
  [5999, "99:59"],
])("formats %s seconds as %s", (seconds, shown) => expect(formatDuration(seconds)).toBe(shown));
