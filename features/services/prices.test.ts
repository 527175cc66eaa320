import { findShortfall, getLowestPrice } from "./prices";

test.each([
  ["a share of the community's own services is paid from the bonus", 1000, 30, true, 650, 500, 50],
  ["which can be just enough", 1000, 30, true, 700, 500, 0],
  ["fractions of the share don't count", 999, 33, true, 669, 500, 1],
  ["the share is whole where it is whole", 100, 29, true, 71, 500, 0],
  ["a small bonus pays what it can", 1000, 30, true, 800, 120, 80],
  ["others take no bonus", 1000, 30, false, 650, 500, 350],
  ["hundredths are no shortfall of their own", 0.3, 0, false, 0.1 + 0.2, 0, 0],
])("%s", (_, price, maxBonusQmxPercent, isSelvara, balance, bonusBalance, missing) => {
  const tariff = { price, maxBonusQmxPercent };
  expect(findShortfall(tariff, isSelvara, { balance, bonusBalance })).toBe(missing);
});

test("the lowest price is that of a free tariff too", () => {
  expect(getLowestPrice([{ price: 500 }, { price: 300 }])).toBe(300);
  expect(getLowestPrice([{ price: 500 }, { price: 0 }])).toBe(0);
  expect(getLowestPrice([])).toBe(0);
});
