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

/** All texts of a language. The few that guests need at once come with the app. */
const dictionaries: Record<Language, () => Promise<{ default: object }>> = {
  // Not by `loadCode`, which first brings what the screens share.
  ru: () => import("i18n/ru"),
  en: () => import("i18n/en"),
  hi: () => import("i18n/hi"),
};

/** The app's one language instance, for code outside components. Components take `useTranslation`. */
export const i18n = i18next.createInstance({
  lng: "ru",
  // Every dictionary is whole, so these only stand in for one that can't be loaded.
  fallbackLng: ["en", "ru"],
  nsSeparator: false, // a key made from a server's code may hold a colon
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

/** After a failure the next call tries again. */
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

/** What the server is told, as its notices follow: none before the person's language was read from the store. */
export const getSpokenLanguage = (): Language | undefined => spoken;

/** Somebody has gone past the log-in. */
let areAllNeeded = false;

/** Shows the whole app in another language, and remembers it for the next start. */
export async function changeLanguage(language: Language): Promise<void> {
  wanted = language;
  if (areAllNeeded) await loadTexts(language);
  if (wanted !== language) return; // another one was chosen while this one was loading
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

/** Settles once the app speaks the person's language. So far it knows the texts of the log-in only. */
export const languageChosen = findFirstLanguage().then(changeLanguage);

/** Settles once all texts are there. Every screen but the log-in waits for them; after a failure it may ask again. */
export async function textsReady(): Promise<void> {
  await languageChosen;
  areAllNeeded = true;
  await loadTexts(wanted);
}
