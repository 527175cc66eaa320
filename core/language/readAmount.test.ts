import { readAmount, writeAmount } from "./readAmount";

test.each([
  ["1500", 1500],
  [" 1 500 ", 1500],
  ["1\u00a0500,50", 1500.5],
  ["12,50", 12.5],
  ["12.5", 12.5],
  ["0,125", 0.125],
  ["0", 0],
  ["1,500", undefined],
  ["12.500", undefined],
  ["1.500,50", undefined],
  ["", undefined],
  ["-5", undefined],
  ["5e3", undefined],
  ["Infinity", undefined],
  ["9".repeat(20), undefined],
  ["12 QMX", undefined],
])("%j is read as %s", (text, amount) => {
  expect(readAmount(text)).toBe(amount);
});

test.each([0, 0.125, 1.125, 12.5, 999.999, 1500, 1234.567])(
  "%s is formatted and parsed without loss",
  (amount) => {
    expect(readAmount(writeAmount(amount))).toBe(amount);
  },
);
