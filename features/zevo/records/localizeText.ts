import type { Json } from "core/api/records";
import { text } from "core/api/records";
import type { Language } from "core/language/languages";

const order: Record<Language, ("Ru" | "En" | "Hi")[]> = {
  ru: ["Ru", "En", "Hi"],
  en: ["En", "Ru", "Hi"],
  hi: ["Hi", "En", "Ru"],
};

/** Of a text that the server keeps in each language (`titleRu`, `titleEn`, `titleHi`), the one to read. */
export function localizeText(record: Json, language: Language, field: string): string {
  const texts = order[language].map((suffix) => text(record[field + suffix]).trim());
  return texts.find((words) => words) ?? "";
}

/** Some records hold another one, written as a text. */
export function parseRecord(value: unknown): Json {
  try {
    const parsed = JSON.parse(text(value));
    return typeof parsed === "object" && parsed !== null ? parsed : {};
  } catch {
    return {};
  }
}
