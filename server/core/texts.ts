import { translations } from "../texts";

export type Language = "en" | "ru" | "hi";
/** A name in each language. */
export type Words = Record<Language, string>;

export type Translations = Record<string, [ru: string, hi: string]>;

export type Text = keyof typeof translations;

export type Values = Record<string, string | number | Words>;

export function say(language: Language, text: Text, values: Values = {}): string {
  // Stored texts may have been reworded since; those stay English.
  const [ru, hi] = (translations as Translations)[text] ?? [text, text];
  const said = { en: text, ru, hi }[language];
  return said.replace(/\{(\w+)\}/g, (_, name) => {
    const value = values[name];
    if (typeof value === "number") return value.toLocaleString(language);
    return String(typeof value === "object" ? value[language] : value);
  });
}

/** The first supported language of an Accept-Language header. */
export function preferredLanguage(acceptLanguage = ""): Language {
  const wishes = acceptLanguage.toLowerCase().split(",");
  return wishes.map((wish) => wish.trim().slice(0, 2)).find(isLanguage) ?? "en";
}

export function isLanguage(code: string): code is Language {
  return code === "en" || code === "ru" || code === "hi";
}
