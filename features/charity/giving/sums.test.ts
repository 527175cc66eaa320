import { countSums, readQmx } from "./sums";

test.each([
  ["500", 500],
  ["1 500", 1500],
  ["1,500", 1500],
  ["1.234.567", 1_234_567],
  ["12,50", 12],
  ["12abc", 12],
  ["abc", 0],
  ["", 0],
  ["-5", 0],
])("%j is read as %i", (text, amount) => {
  expect(readQmx(text)).toBe(amount);
});

test.each([
  [9, 0],
  [10, 1], // a half
  [29, 1],
  [30, 2],
  [5000, 250],
])("on top of %i the platform gets %i, or nothing", (amount, tip) => {
  expect(countSums(amount, true)).toEqual({ tip, total: amount + tip });
  expect(countSums(amount, false)).toEqual({ tip: 0, total: amount });
});
