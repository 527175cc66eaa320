import "platform/pluralRules";
import { log } from "core/log";
import english from "i18n/en/start";
import hindi from "i18n/hi/start";
import russian from "i18n/ru/start";
import i18next from "i18next";
import { asyncStore } from "platform/asyncStore";
import { deviceLanguage } from "platform/deviceLanguage";
import { setPageLanguage } from "platform/pageLanguage";
import { type Language, normalizeLanguage } from "./languages";

const chosenKey = "app_language";

/** All texts of a language, loaded on demand. Those for guests are in the bundle. */
const dictionaries: Record<Language, () => Promise<{ default: object }>> = {
  // Not with `loadCode`, which would first load what the screens share.
  ru: () => import("i18n/ru"),
  en: () => import("i18n/en"),
  hi: () => import("i18n/hi"),
};

/** For code outside components. Components use `useTranslation`. */
export const i18n = i18next.createInstance({
  lng: "ru",
  // Every dictionary is complete, so these are only used if one can't be loaded.
  fallbackLng: ["en", "ru"],
  nsSeparator: false, // keys with a server's code in them may contain a colon
  resources: {
    ru: { translation: russian },
    en: { translation: english },
    hi: { translation: hindi },
  },
  interpolation: { escapeValue: false },
  initAsync: false,
});
i18n.init();

const loading = new Map<Language, Promise<void>>();

/** After an error the next call tries again. */
function loadTexts(language: Language): Promise<void> {
  const present = loading.get(language);
  if (present) return present;
  const texts = dictionaries[language]().then(({ default: all }) => {
    i18n.addResourceBundle(language, "translation", all);
  });
  loading.set(language, texts);
  texts.catch(() => loading.delete(language));
  return texts;
}

let wanted: Language = "ru";
let spoken: Language | undefined;

/** Sent to the server, which uses it for notifications. Undefined until the stored language was read. */
export const getSpokenLanguage = (): Language | undefined => spoken;

/** The user is past the log-in, so all texts are needed. */
let areAllNeeded = false;

/** Changes the language of the app and stores it. */
export async function changeLanguage(language: Language): Promise<void> {
  wanted = language;
  if (areAllNeeded) await loadTexts(language);
  if (wanted !== language) return; // another language was chosen meanwhile
  await i18n.changeLanguage(language);
  spoken = language;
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
  return normalizeLanguage(chosen) ?? normalizeLanguage(deviceLanguage()) ?? "ru";
}

/** Resolves once the language is set. Only the texts of the log-in are available then. */
export const languageChosen = findFirstLanguage().then(changeLanguage);

/** Resolves once all texts are loaded. All screens but the log-in wait for it. Can be called again after an error. */
export async function textsReady(): Promise<void> {
  await languageChosen;
  areAllNeeded = true;
  await loadTexts(wanted);
}
