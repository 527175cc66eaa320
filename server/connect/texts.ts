import type { Translations } from "../core/texts";

export const connectTexts = {} satisfies Translations;
