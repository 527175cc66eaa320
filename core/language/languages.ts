export const languages = ["ru", "en", "hi"] as const;
export type Language = (typeof languages)[number];

/** Each language in its own name, for the language menu. */
export const languageNames: Record<Language, string> = { ru: "Русский", en: "English", hi: "हिन्दी" };

/** "en-US" and "EN" become "en"; undefined for a language that the app doesn't support. */
export function normalizeLanguage(code: unknown): Language | undefined {
  if (typeof code !== "string") return undefined;
  const known = (text: string) => languages.find((language) => language === text);
  const lower = code.toLowerCase();
  return known(lower) ?? known(lower.split("-")[0] ?? "");
}
