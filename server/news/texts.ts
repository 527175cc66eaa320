/*
 * Holds no texts, but is still checked against the shared type.
 */
import type { Translations } from "../core/texts";

export const newsTexts = {} satisfies Translations;
