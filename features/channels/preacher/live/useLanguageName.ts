import { useTranslation } from "core/language/useTranslation";

export const broadcastLanguages = ["ru", "en", "hi", "es"];

/** Returns a function for the name of a language in that language. */
export function useLanguageName(): (code: string) => string {
  const { find } = useTranslation();
  return (code) => {
    const plain = readLanguage(code);
    const known = plain === "es" ? "Español" : find(`portal.sadhuSangaHub.languageLabels.${plain}`);
    return known ?? plain.toUpperCase();
  };
}

export const readLanguage = (code = ""): string => code.trim().toLowerCase() || "ru";
