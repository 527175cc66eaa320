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
  /** The text of a key that is put together at run time, if there is one: a code from the server, say. */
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

// One for each language: components draw again only when that changes, or when the rest of its texts arrives.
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

/** The texts in the language in force. */
export function useTranslation(): Translation {
  return useSyncExternalStore(subscribe, getCurrent, getCurrent);
}

/** The same for code outside components. */
export function getTranslation(language = i18n.language as Language): Translation {
  return translations[language];
}
