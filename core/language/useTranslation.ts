import type { Texts } from "i18n/texts";
import { useSyncExternalStore } from "react";
import { i18n } from "./i18n";
import { type Language, languages } from "./languages";

export type TextKey = keyof Texts;
type Values<Key extends TextKey> = keyof Texts[Key] extends never ? [] : [values: Texts[Key]];
export type Translate = <Key extends TextKey>(key: Key, ...values: Values<Key>) => string;

export interface Translation {
  t: Translate;
  language: Language;
  /** The text of a dynamic key, e.g. with a code from the server; undefined if there is none. */
  find: (key: string) => string | undefined;
}

function createTranslation(language: Language): Translation {
  return {
    t: i18n.getFixedT(language) as Translate,
    language,
    find(key) {
      const isText = i18n.exists(key, { lng: language, returnObjects: false });
      return isText ? i18n.t(key, { lng: language }) : undefined;
    },
  };
}

// One object per language, so that components re-render only when the language changes or more texts have
// loaded.
const translations = Object.fromEntries(
  languages.map((language) => [language, createTranslation(language)]),
) as Record<Language, Translation>;
i18n.store.on("added", (code) => {
  const language = code as Language;
  translations[language] = createTranslation(language);
});

function subscribe(onChange: () => void) {
  i18n.on("languageChanged", onChange);
  i18n.store.on("added", onChange);
  return () => {
    i18n.off("languageChanged", onChange);
    i18n.store.off("added", onChange);
  };
}

const getCurrent = () => getTranslation();

/** Texts in the current language. */
export function useTranslation(): Translation {
  return useSyncExternalStore(subscribe, getCurrent, getCurrent);
}

/** For code outside components. */
export function getTranslation(language = i18n.language as Language): Translation {
  return translations[language];
}
