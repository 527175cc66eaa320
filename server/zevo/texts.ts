import type { Translations } from "../core/texts";

export const zevoTexts = {} satisfies Translations;
