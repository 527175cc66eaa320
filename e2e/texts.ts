import type { Translate } from "core/language/useTranslation";
import russian from "i18n/ru";
import i18next from "i18next";

/** Translates keys as the app does, so that tests can find controls by their visible names. */
export function textsIn(lng: string, translation: object): Translate {
  const i18n = i18next.createInstance({
    lng,
    resources: { [lng]: { translation } },
    interpolation: { escapeValue: false },
    initAsync: false,
  });
  i18n.init();
  return i18n.t as Translate;
}

/** The tests run in Russian. */
export const t = textsIn("ru", russian);

/** Matches a button's text. In cards, the accessible name also contains the card's title. */
export const named = (text: string) => new RegExp(`^${text.replace(/[^\p{L}\d ]/gu, "\\$&")}(: .+)?$`);
