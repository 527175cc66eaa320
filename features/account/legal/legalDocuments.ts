/*
 * Builds the legal documents that the app can show without the web site. A document is chosen by
 * type and language, then each paragraph goes through applyTemplate with the configuration, in
 * which the operator's name has been narrowed to the same language. The templates are shared
 * constants and stay unchanged, since every call makes new sections.
 */
import { accountDeletion } from "./documents/accountDeletion";
import { privacy } from "./documents/privacy";
import { terms } from "./documents/terms";
import { documentLanguages, type LegalDocumentType } from "./legalAddresses";
import { DEFAULT_LEGAL_RUNTIME_CONFIG, type LegalRuntimeConfig } from "./legalConfig";

export interface LocalLegalDocument {
  title: string;
  /**
   * A finished line for display with its own wording and date format per language, not a date to
   * be parsed.
   */
  updatedAt: string;
  sections: { title: string; paragraphs: string[] }[];
}

/**
 * The type demands an English text for every document, which is what makes the fallback below
 * possible.
 */
export const LOCAL_LEGAL_DOCUMENTS: Record<
  LegalDocumentType,
  { en: LocalLegalDocument } & Record<string, LocalLegalDocument>
> = { privacy, terms, "account-deletion": accountDeletion };

/** Returns a document with the operator's values filled in. */
export function getLocalLegalDocument(
  type: LegalDocumentType,
  language: string,
  config = DEFAULT_LEGAL_RUNTIME_CONFIG,
): LocalLegalDocument {
  // The language must match a key exactly: "ru" finds the Russian text, but "ru-RU" gets the
  // English one.
  const document = LOCAL_LEGAL_DOCUMENTS[type][language] ?? LOCAL_LEGAL_DOCUMENTS[type].en;
  const facts = { ...config, operatorFullName: chooseName(config.operatorFullName, language) };
  const sections = document.sections.map(({ title, paragraphs }) => ({
    title,
    paragraphs: paragraphs.map((paragraph) => applyTemplate(paragraph, facts)),
  }));
  return { ...document, sections };
}

/**
 * Returns the operator's name in the language, if it is set for all three: "Private individual / Физическое лицо / निजी
 * व्यक्ति".
 */
function chooseName(names: string, language: string): string {
  const all = names.split(" / ");
  const languages: readonly string[] = documentLanguages;
  // This is -1 for a language without documents, which the line below raises to 0, so that the
  // English name goes with the English text.
  const place = languages.indexOf(language);
  // An empty part, as in "A /  / B" for Russian, gives the whole string rather than no name.
  return (all.length === documentLanguages.length && all[Math.max(place, 0)]) || names;
}

function applyTemplate(text: string, { retentionDays, ...texts }: LegalRuntimeConfig): string {
  // The text fields keep their names as placeholders; the nested periods get flat names, which
  // have to match those in the documents.
  const values: Record<string, string | number> = {
    ...texts,
    retentionAccountDays: retentionDays.account,
    retentionMediaDays: retentionDays.media,
    retentionLogDays: retentionDays.logs,
    retentionLegalTaxDays: retentionDays.legalTax,
  };
  // The ?? lets a period of 0 through and leaves an unknown placeholder standing, where the test
  // for "{{" finds it. Using a function inserts the value literally, even if a name contains "$&".
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => String(values[name] ?? placeholder));
}
