import { createContext } from "react";
import type { Language } from "./languages";

/** Language of the whole page. Only texts in another one need a `lang` of their own. */
export const PageLanguage = createContext<Language | undefined>(undefined);

/**
 * Language in which screen readers should read a text, detected from its script: names aren't translated, and a Russian
 * voice can't read Hindi. A few Latin words aren't enough to assume English.
 */
export function languageOf(text: unknown): Language | undefined {
  if (typeof text !== "string") return undefined;
  const letter = /\p{L}/u.exec(text)?.[0] ?? "";
  if (/\p{Script=Devanagari}/u.test(letter)) return "hi";
  if (/\p{Script=Cyrillic}/u.test(letter)) return "ru";
  return /^\P{L}*[a-z']+(,? [a-z']+){2}/iu.test(text) ? "en" : undefined;
}
