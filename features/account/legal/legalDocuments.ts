import { accountDeletion } from "./documents/accountDeletion";
import { privacy } from "./documents/privacy";
import { terms } from "./documents/terms";
import type { LegalDocumentType } from "./legalAddresses";
import { DEFAULT_LEGAL_RUNTIME_CONFIG, type LegalRuntimeConfig } from "./legalConfig";

export interface LocalLegalDocument {
  title: string;
  updatedAt: string;
  sections: { title: string; paragraphs: string[] }[];
}

export const LOCAL_LEGAL_DOCUMENTS: Record<
  LegalDocumentType,
  { en: LocalLegalDocument } & Record<string, LocalLegalDocument>
> = { privacy, terms, "account-deletion": accountDeletion };

/** A document with the facts of whoever runs the server filled in. */
export function getLocalLegalDocument(
  type: LegalDocumentType,
  language: string,
  config = DEFAULT_LEGAL_RUNTIME_CONFIG,
): LocalLegalDocument {
  const document = LOCAL_LEGAL_DOCUMENTS[type][language] ?? LOCAL_LEGAL_DOCUMENTS[type].en;
  const sections = document.sections.map(({ title, paragraphs }) => ({
    title,
    paragraphs: paragraphs.map((paragraph) => applyTemplate(paragraph, config)),
  }));
  return { ...document, sections };
}

function applyTemplate(text: string, { retentionDays, ...texts }: LegalRuntimeConfig): string {
  const values: Record<string, string | number> = {
    ...texts,
    retentionAccountDays: retentionDays.account,
    retentionMediaDays: retentionDays.media,
    retentionLogDays: retentionDays.logs,
    retentionLegalTaxDays: retentionDays.legalTax,
  };
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => String(values[name] ?? placeholder));
}
