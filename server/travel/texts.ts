/*
 * Holds the translations of the travel feature, a table without entries so far.
 */
import type { Translations } from "../core/texts";

export const travelTexts = {} satisfies Translations;
