import { readWholeNumber } from "./readWholeNumber";

test.each([
  ["500", 500],
  ["0", 0],
  [" 030 ", 30],
  ["1 500", 1500],
  ["1\u00a0500", 1500],
  ["1,500", 1500],
  ["1.234.567", 1_234_567],
  ["25,00,000", 2_500_000],
  ["12,50", undefined],
  ["0,500", undefined],
  ["1500,500", undefined],
  ["1.500,000", undefined],
  ["5e3", undefined],
  ["25 тыс", undefined],
  ["1 час", undefined],
  ["10-15", undefined],
  ["до 15", undefined],
  ["-5", undefined],
  ["", undefined],
  ["9".repeat(20), undefined],
])("%j is read as %s", (text, number) => {
  expect(readWholeNumber(text)).toBe(number);
});
