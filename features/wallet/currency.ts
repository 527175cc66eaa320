/*
 * Writes wallet amounts as text, in full or shortened. The formatters pass their language through
 * normalizeWalletLanguage first, so a missing or unsupported one still yields a usable format.
 */
import { getFormat } from "core/language/formats";
import type { Language } from "core/language/languages";

export const CURRENCY_CODE = "QMX";
export const CURRENCY_SYMBOL = "₿";

/** Returns the language for amounts: Russian if none is given, English for unsupported ones. */
export function normalizeWalletLanguage(language = "ru"): Language {
  const code = language.trim().toLowerCase();
  if (code.startsWith("ru")) return "ru";
  return code.startsWith("hi") ? "hi" : "en";
}

/** 1 500 QMX */
export function formatBalance(amount?: number, language?: string): string {
  return getFormat(normalizeWalletLanguage(language)).amount(amount);
}

/** 1 500 ₿ */
export function formatBalanceWithSymbol(amount: number, language?: string): string {
  return `${getFormat(normalizeWalletLanguage(language)).number(amount)} ${CURRENCY_SYMBOL}`;
}

/** Shortens a balance: 1250 becomes "1.3K", in Russian "1,3K". */
export function formatCompactQmx(amount?: number, language?: string): string {
  // The size ignores the sign, so -2500 is shortened like 2500 and becomes "-2,5K" in Russian.
  const size = Math.abs(amount ?? 0);
  if (amount === undefined || size < 1_000)
    return getFormat(normalizeWalletLanguage(language)).number(amount);
  return size < 1_000_000
    ? shorten(amount / 1_000, "K", language)
    : shorten(amount / 1_000_000, "M", language);
}

/**
 * Below 10 one decimal is kept and a trailing zero dropped with its separator, whichever that is:
 * 9999 gives 9.999, then "10,0", then "10K". From 10 on, 12_500 / 1_000 is rounded to a whole
 * number.
 */
function shorten(value: number, unit: string, language?: string): string {
  const { decimal } = getFormat(normalizeWalletLanguage(language));
  return (Math.abs(value) < 10 ? decimal(value).replace(/\D0$/, "") : value.toFixed(0)) + unit;
}
