/*
 * Works out where the legal documents are on the web. Each address is read once, when the module
 * loads: a build value wins, otherwise a page of the web site is used. Later calls just look up
 * the result by document type and normalized language.
 */
import { WEB_SITE_URL } from "core/api/config";
import { type Language, normalizeLanguage } from "core/language/languages";
import { buildValue } from "platform/buildValues";

export type LegalDocumentType = "terms" | "privacy" | "account-deletion";

/**
 * The order matters: chooseName in legalDocuments.ts uses the position of a language here to find
 * its part of the operator's name.
 */
export const documentLanguages = ["en", "ru", "hi"] as const;

const documents = {
  terms: {
    en: readAddress("TERMS_URL_EN", "/terms?lang=en"),
    ru: readAddress("TERMS_URL_RU", "/terms?lang=ru"),
    hi: readAddress("TERMS_URL_HI", "/terms?lang=hi"),
  },
  privacy: {
    en: readAddress("PRIVACY_POLICY_URL_EN", "/privacy?lang=en"),
    ru: readAddress("PRIVACY_POLICY_URL_RU", "/privacy?lang=ru"),
    hi: readAddress("PRIVACY_POLICY_URL_HI", "/privacy?lang=hi"),
  },
};
/**
 * One address for all languages, so it has no entry in the table above.
 */
const accountDeletion = readAddress("ACCOUNT_DELETION_URL", "/delete-account");

/**
 * A function declaration is hoisted, which lets the constants above call it while the module
 * loads.
 */
function readAddress(name: string, page: string): string {
  const chosen = buildValue(name)?.trim();
  // A missing variable can arrive as the text "undefined" or "null", which counts as unset, as
  // does a blank one. The page starts with a slash, so WEB_SITE_URL must not end with one.
  return chosen && chosen !== "undefined" && chosen !== "null" ? chosen : WEB_SITE_URL + page;
}

/** Returns the language for the documents, which is English unless they exist in the user's. */
export function normalizeLanguageCode(code: unknown): Language {
  // Trimming turns " HI " into "HI" before the lookup; values that aren't strings are passed on
  // unchanged.
  return normalizeLanguage(typeof code === "string" ? code.trim() : code) ?? "en";
}

/** Returns a document's address on the web site. */
export function getLegalDocumentUrl(type: LegalDocumentType, language?: string): string {
  if (type === "account-deletion") return accountDeletion;
  return documents[type === "terms" ? "terms" : "privacy"][normalizeLanguageCode(language)];
}
