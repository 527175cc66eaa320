/*
 * Checks signs, amount splits, bonus detection and type names of wallet transactions, mostly with
 * tables of cases.
 */
import { changeLanguage, textsReady } from "core/language/i18n";
import {
  formatTransactionAmount,
  getTransactionAmountParts,
  getTransactionTypeLabel,
  isBonusTransaction,
} from "./transactions";
import type { WalletTransaction } from "./walletService";

test.each([
  ["debit", 1200, "-1,200 QMX"],
  ["release", 40, "-40 QMX"],
  ["hold", 40, "⎔\u00A040 QMX"],
  ["refund", 40, "+40 QMX"],
  ["of a later version", 40, "-40 QMX"],
])("formats a %s of %d as %s", (type, amount, text) => {
  expect(formatTransactionAmount(type, amount, "en")).toBe(text);
});

// The last two rows hold the limits: a negative bonus counts as 0, and a bonus above the amount
// leaves a regular part of 0, not -30.
test.each([
  [100, 30, 70, 30],
  [100, undefined, 100, 0],
  [100, -5, 100, 0],
  [20, 50, 0, 50],
])("splits %d with a bonus of %s into %d and %d", (amount, bonus, regularPart, bonusPart) => {
  expect(getTransactionAmountParts(amount, bonus)).toEqual({ regularPart, bonusPart });
});

test("a transaction counts as bonus by its type or by its bonus part", () => {
  const isBonus = (type: string, bonusAmount: number) =>
    isBonusTransaction({ type, bonusAmount } as WalletTransaction);
  expect([isBonus("debit", 10), isBonus("bonus", 0), isBonus("debit", 0)]).toEqual([true, true, false]);
});

// "constructor" is a property that every plain object inherits, so it must not pass for a
// translated name.
test("only known types have a name", async () => {
  await textsReady();
  await changeLanguage("hi");
  expect(getTransactionTypeLabel("refund", "hi-IN")).toBe("रिफंड");
  for (const type of ["gift_card", "", "constructor"])
    expect(getTransactionTypeLabel(type, "hi")).toBeUndefined();
});
