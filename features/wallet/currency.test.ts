/*
 * Pins down how balances are written in full and in short form, including language fallback and
 * rounding at the unit borders.
 */
import { formatBalance, formatBalanceWithSymbol, formatCompactQmx } from "./currency";

/** Replaces the non-breaking spaces that group Russian digits. */
const plain = (text: string) => text.replace(/\s/g, " ");

// "RU " checks trimming and letter case, "de" the fallback to English. Each row also covers the
// symbol variant by swapping the code.
test.each([
  [1500, undefined, "1 500 QMX"],
  [1500, "", "1,500 QMX"],
  [1_000_000, "hi", "10,00,000 QMX"],
  [2.5, "RU ", "2,5 QMX"],
  [1000, "de", "1,000 QMX"],
  [0.1234, "en", "0.123 QMX"],
  [0.1 + 0.2, "en", "0.3 QMX"],
])("formats %d in %j as %s", (amount, language, text) => {
  expect(plain(formatBalance(amount, language))).toBe(text);
  expect(plain(formatBalanceWithSymbol(amount, language))).toBe(text.replace("QMX", "₿"));
});

// 999_999 stays in thousands because the unit is picked before rounding.
test.each([
  [0, "0"],
  [12.5, "12,5"],
  [999, "999"],
  [1000, "1K"],
  [1250, "1,3K"],
  [9950, "9,9K"], // stored slightly below the half
  [9999, "10K"],
  [999_999, "1000K"],
  [1_000_000, "1M"],
  [-2500, "-2,5K"],
])("shortens %d to %s", (amount, text) => {
  expect(formatCompactQmx(amount, "ru")).toBe(text);
});
