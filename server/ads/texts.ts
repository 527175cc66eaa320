/*
 * Satisfies Translations with an empty object: ads add no texts here.
 */
import type { Translations } from "../core/texts";

export const adsTexts = {} satisfies Translations;
