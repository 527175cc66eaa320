import "platform/pluralRules";
import { log } from "core/log";
import russian from "i18n/ru";
import i18next from "i18next";
import { asyncStore } from "platform/asyncStore";
import { setPageLanguage } from "platform/pageLanguage";
import { type Language, normalizeLanguage } from "./languages";

const chosenKey = "app_language";

/** Russian comes with the app, since most people read it; the others are loaded when they are chosen. */
const dictionaries: Record<Language, () => Promise<{ default: object }>> = {
  ru: async () => ({ default: russian }),
  // Not by `loadCode`, which first brings what the screens share.
  en: () => import("i18n/en"),
  hi: () => import("i18n/hi"),
};

/** The app's one language instance, for code outside components. Components take `useTranslation`. */
export const i18n = i18next.createInstance({
  lng: "ru",
  // Every dictionary is whole, so these stand in only for one that can't be loaded. Russian is always at hand.
  fallbackLng: ["en", "ru"],
  nsSeparator: false, // a key made from a server's code may hold a colon
  resources: { ru: { translation: russian } },
  interpolation: { escapeValue: false },
  initAsync: false,
});
i18n.init();

let wanted: Language = "ru";

/** Shows the whole app in another language, and remembers it for the next start. */
export async function changeLanguage(language: Language): Promise<void> {
  wanted = language;
  const { default: texts } = await dictionaries[language]();
  if (wanted !== language) return; // another one was chosen while this one was loading
  i18n.addResourceBundle(language, "translation", texts);
  await i18n.changeLanguage(language);
  setPageLanguage(language);
  await asyncStore
    .setItem(chosenKey, language)
    .catch((error) => log.failure("Failed to cache app language:", error));
}

async function findFirstLanguage(): Promise<Language> {
  const chosen = await asyncStore.getItem(chosenKey).catch((error) => {
    log.failure("Failed to read saved app language:", error);
    return null;
  });
  const device = new Intl.DateTimeFormat().resolvedOptions().locale;
  return normalizeLanguage(chosen) ?? normalizeLanguage(device) ?? "ru";
}

/** A poor line may lose the texts, and nobody should read a language they did not choose. */
async function showFirstLanguage(language: Language, triesLeft = 3): Promise<void> {
  try {
    await changeLanguage(language);
  } catch (error) {
    if (triesLeft === 0) throw error;
    await new Promise((resolve) => setTimeout(resolve, 500));
    await showFirstLanguage(language, triesLeft - 1);
  }
}

/** Settles once the texts of the first language are there. */
export const languageReady = findFirstLanguage()
  .then((language) => showFirstLanguage(language))
  .catch((error) => log.failure("Failed to load the chosen language:", error));
