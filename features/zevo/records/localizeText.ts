import type { Json } from "core/api/records";
import { text } from "core/api/records";
import type { Language } from "core/language/languages";

const order: Record<Language, ("Ru" | "En" | "Hi")[]> = {
  ru: ["Ru", "En", "Hi"],
  en: ["En", "Ru", "Hi"],
  hi: ["Hi", "En", "Ru"],
};

/**
 * Returns a text that the server sends in several languages (`titleRu`, `titleEn`, `titleHi`), in the user's language
 * if possible.
 */
export function localizeText(record: Json, language: Language, field: string): string {
  const texts = order[language].map((suffix) => text(record[field + suffix]).trim());
  return texts.find((words) => words) ?? "";
}

/** Parses a field that contains JSON as a string. Invalid values become an empty record. */
export function parseRecord(value: unknown): Json {
  try {
    const parsed = JSON.parse(text(value));
    return typeof parsed === "object" && parsed !== null ? parsed : {};
  } catch {
    return {};
  }
}
