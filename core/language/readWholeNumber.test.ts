import { readWholeNumber } from "./readWholeNumber";

test.each([
  ["500", 500],
  ["1 500", 1500],
  ["1 500 QMX", 1500],
  ["1,500", 1500],
  ["1.234.567", 1_234_567],
  ["12,50", 12],
  ["12abc", 12],
  ["abc", 0],
  ["", 0],
  ["-5", 0],
])("%j is read as %i", (text, number) => {
  expect(readWholeNumber(text)).toBe(number);
});
