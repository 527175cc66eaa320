import { createContext } from "react";
import type { Language } from "./languages";

/** Set around the whole app: only texts in another language need to say theirs. */
export const PageLanguage = createContext<Language | undefined>(undefined);

/**
 * In which language screen readers should say a text, as far as its letters tell: people and places keep their names, and
 * a Russian voice can't say Hindi ones. A few Latin letters stand in every language.
 */
export function languageOf(text: unknown): Language | undefined {
  if (typeof text !== "string") return undefined;
  const letter = /\p{L}/u.exec(text)?.[0] ?? "";
  if (/\p{Script=Devanagari}/u.test(letter)) return "hi";
  if (/\p{Script=Cyrillic}/u.test(letter)) return "ru";
  return /^\P{L}*[a-z']+(,? [a-z']+){2}/iu.test(text) ? "en" : undefined;
}
