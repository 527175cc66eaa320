import { writeDuration } from "./writeDuration";

test.each([
  [0, "00:00:00"],
  [45, "00:00:45"],
  [5040, "01:24:00"],
  [360_000, "100:00:00"],
])("%i seconds read %s", (seconds, text) => {
  expect(writeDuration(seconds)).toBe(text);
});
