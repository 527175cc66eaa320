import type { Translations } from "../core/texts";

export const pathTrackerTexts = {} satisfies Translations;
