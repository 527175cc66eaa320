/*
 * Holds an empty table of education texts, checked against the shared translations type.
 */
import type { Translations } from "../core/texts";

export const educationTexts = {} satisfies Translations;
