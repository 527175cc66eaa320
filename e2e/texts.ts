import type { Translate } from "core/language/useTranslation";
import russian from "i18n/ru";
import i18next from "i18next";

/** What the app shows for a text's key, so that a test finds a button by the name that people read. */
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

/** Journeys read Russian. */
export const t = textsIn("ru", russian);

/** Finds a button by its text: in a card its name goes on with whose it is. */
export const named = (text: string) => new RegExp(`^${text.replace(/[^\p{L}\d ]/gu, "\\$&")}(: .+)?$`);
