/*
 * Holds an empty table in the shape the other topics use.
 */
import type { Translations } from "../core/texts";

export const libraryTexts = {} satisfies Translations;
