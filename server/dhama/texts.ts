/*
 * An empty table of texts, checked against Translations without being widened to that type.
 */
import type { Translations } from "../core/texts";

export const dhamaTexts = {} satisfies Translations;
