/*
 * Turns the raw type, amounts and date of a wallet transaction into what a list can show: a color,
 * a sign, a name and formatted text. The functions share no state, and those that produce text
 * take the language as an argument and leave its normalization to the wallet's currency helpers.
 * Types are plain strings, so each lookup has an answer for an unknown one.
 */
import { getFormat } from "core/language/formats";
import { getTranslation } from "core/language/useTranslation";
import { withoutLineBreaks } from "core/language/withoutLineBreaks";
import { formatBalance, normalizeWalletLanguage } from "./currency";
import type { WalletTransaction } from "./walletService";

/**
 * `Partial` makes the result of a lookup possibly undefined, so callers must choose a color for
 * unknown types themselves.
 */
export const TRANSACTION_TYPE_COLORS: Partial<Record<string, string>> = {
  credit: "#4CAF50",
  debit: "#F44336",
  bonus: "#FF9800",
  refund: "#2196F3",
  hold: "#9E9E9E",
  release: "#F44336",
  admin_charge: "#FFD700",
  admin_seize: "#FF5722",
};

/** A reserved amount is neither income nor expense, so it has its own sign. */
export function getTransactionSign(type: string): "+" | "-" | "⎔" {
  // Types missing here and below count as an expense, so a new kind of income must be added to
  // this list.
  if (["credit", "bonus", "refund", "admin_charge"].includes(type)) return "+";
  return type === "hold" ? "⎔" : "-";
}

/** Returns undefined for types that this version doesn't know. */
export function getTransactionTypeLabel(type: string, language?: string): string | undefined {
  return getTranslation(normalizeWalletLanguage(language)).find(`wallet.types.${type}`);
}

/**
 * `amount` must not be negative, as the sign comes from the type alone: a debit of 1200 becomes
 * "-1,200 QMX" in English.
 */
export function formatTransactionAmount(type: string, amount: number, language?: string): string {
  const sign = getTransactionSign(type);
  // Directly before a digit it would look like another one.
  return (sign === "⎔" ? withoutLineBreaks("⎔ ") : sign) + formatBalance(amount, language);
}

/** 5 янв., 14:05 */
export function formatTransactionDate(createdAt: string, language?: string): string {
  return getFormat(normalizeWalletLanguage(language)).dayAndTime(createdAt);
}

/**
 * An amount of 100 with a bonus of 30 gives 70 and 30. The bonus part isn't limited by the amount:
 * 20 with a bonus of 50 gives 0 and 50.
 */
export function getTransactionAmountParts(amount: number, bonusAmount = 0) {
  const bonusPart = Math.max(0, bonusAmount);
  return { regularPart: Math.max(0, amount - bonusPart), bonusPart };
}

/**
 * A transaction paid partly with bonus counts too, and so does one of type "bonus" whose
 * `bonusAmount` is 0.
 */
export function isBonusTransaction({ type, bonusAmount }: WalletTransaction): boolean {
  return bonusAmount > 0 || type === "bonus";
}
