/*
 * Checks where the tip steps up, such as from 29 to 30, and that declining it leaves the amount
 * unchanged.
 */
import { countSums } from "./sums";

test.each([
  [9, 0],
  [10, 1], // halves round up
  [29, 1],
  [30, 2],
  [5000, 250],
])("the tip on top of %i is %i or nothing", (amount, tip) => {
  expect(countSums(amount, true)).toEqual({ tip, total: amount + tip });
  expect(countSums(amount, false)).toEqual({ tip: 0, total: amount });
});
