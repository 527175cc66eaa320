import type { Translate } from "core/language/useTranslation";
import russian from "i18n/ru";
import i18next from "i18next";

const i18n = i18next.createInstance({
  lng: "ru",
  resources: { ru: { translation: russian } },
  interpolation: { escapeValue: false },
  initAsync: false,
});
i18n.init();

/** What the app shows for a text's key, so that a journey finds a button by the name that people read. */
export const t = i18n.t as Translate;

/** Finds a button by its text: in a card its name goes on with whose it is. */
export const named = (text: string) => new RegExp(`^${text.replace(/[^\p{L}\d ]/gu, "\\$&")}(: .+)?$`);
