/*
 * Checks how much money a wallet lacks for a tariff, and which price counts as the lowest.
 */
import { findShortfall, getLowestPrice } from "./prices";

// The first text names the case. In the first row, 30 % of 1000 allows 300 of the 500 bonus, so
// 1000 - 300 - 650 leaves 50. In the third, 329.67 becomes 329, which leaves 1.
test.each([
  ["bonus QMX pay a share of the community's own services", 1000, 30, true, 650, 500, 50],
  ["the bonus share can be just enough", 1000, 30, true, 700, 500, 0],
  ["the bonus share is rounded down", 999, 33, true, 669, 500, 1],
  ["a whole bonus share isn't rounded down", 100, 29, true, 71, 500, 0],
  ["a small bonus balance is used up", 1000, 30, true, 800, 120, 80],
  ["other services accept no bonus", 1000, 30, false, 650, 500, 350],
  ["floating-point errors don't cause a shortfall", 0.3, 0, false, 0.1 + 0.2, 0, 0],
])("%s", (_, price, maxBonusQmxPercent, isSelvara, balance, bonusBalance, missing) => {
  const tariff = { price, maxBonusQmxPercent };
  expect(findShortfall(tariff, isSelvara, { balance, bonusBalance })).toBe(missing);
});

test("a free tariff counts as the lowest price", () => {
  expect(getLowestPrice([{ price: 500 }, { price: 300 }])).toBe(300);
  expect(getLowestPrice([{ price: 500 }, { price: 0 }])).toBe(0);
  expect(getLowestPrice([])).toBe(0);
});
