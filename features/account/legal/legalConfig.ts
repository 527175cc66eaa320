/*
 * Defines the values that an operator can set for the legal documents, and makes a complete set
 * out of whatever the server sends. Each field is checked by itself, so one bad value costs only
 * that field and the rest of the response still counts. Build values come before the fixed texts
 * in the defaults, and the defaults in turn replace what the server leaves out or sends in an
 * unusable form.
 */
import { readLeadingNumber } from "core/leadingNumber";
import { buildValue } from "platform/buildValues";

/** The server operator's values in the legal documents. */
export interface LegalRuntimeConfig {
  /**
   * Either one name for all languages or three, joined by " / " in the order of documentLanguages.
   * The names of the text fields here are also the placeholders in the documents, so renaming one
   * means changing the texts.
   */
  operatorFullName: string;
  supportEmail: string;
  privacyEmail: string;
  legalEmail: string;
  /** Days for which data are kept after an account was deleted. */
  retentionDays: { account: number; media: number; logs: number; legalTax: number };
}

/** Defaults until the server has responded, and for values that it leaves out. */
export const DEFAULT_LEGAL_RUNTIME_CONFIG: LegalRuntimeConfig = {
  operatorFullName: buildValue("OPERATOR_NAME") || "Private individual / Физическое лицо / निजी व्यक्ति",
  supportEmail: buildValue("SUPPORT_EMAIL") || "support@selvara.example",
  privacyEmail: buildValue("PRIVACY_EMAIL") || "privacy@selvara.example",
  legalEmail: buildValue("LEGAL_EMAIL") || "legal@selvara.example",
  retentionDays: { account: 30, media: 30, logs: 365, legalTax: 1825 },
};

/** Completes the server's response with the defaults. */
export function normalizeLegalRuntimeConfig(raw: unknown): LegalRuntimeConfig {
  const defaults = DEFAULT_LEGAL_RUNTIME_CONFIG;
  // Anything but an object becomes an empty record, so a response of undefined or plain text gives
  // the defaults throughout.
  const sent = toRecord(raw);
  const days = toRecord(sent.retentionDays);
  // The result is built field by field, which drops fields that the interface doesn't know.
  return {
    operatorFullName: toNonEmptyString(sent.operatorFullName, defaults.operatorFullName),
    supportEmail: toNonEmptyString(sent.supportEmail, defaults.supportEmail),
    privacyEmail: toNonEmptyString(sent.privacyEmail, defaults.privacyEmail),
    legalEmail: toNonEmptyString(sent.legalEmail, defaults.legalEmail),
    retentionDays: {
      account: toPositiveInt(days.account, defaults.retentionDays.account),
      media: toPositiveInt(days.media, defaults.retentionDays.media),
      logs: toPositiveInt(days.logs, defaults.retentionDays.logs),
      legalTax: toPositiveInt(days.legalTax, defaults.retentionDays.legalTax),
    },
  };
}

function toRecord(value: unknown): Record<string, unknown> {
  return typeof value === "object" && value !== null ? (value as Record<string, unknown>) : {};
}

function toNonEmptyString(value: unknown, otherwise: string): string {
  return (typeof value === "string" && value.trim()) || otherwise;
}

function toPositiveInt(value: unknown, otherwise: number): number {
  // The check comes before the rounding: 12.9 becomes 12 and 0.5 becomes 0, while 0, -1, NaN and
  // Infinity give the default.
  if (typeof value === "number") return value > 0 && Number.isFinite(value) ? Math.floor(value) : otherwise;
  // Text may have a unit after the number, so "45 days" gives 45. A result of 0 is falsy and gives
  // the default, as do values of other types, such as true.
  return (typeof value === "string" && readLeadingNumber(value)) || otherwise;
}
