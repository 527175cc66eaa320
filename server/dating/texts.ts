/*
 * An empty table of texts; `satisfies` checks it against Translations but keeps its own exact
 * type.
 */
import type { Translations } from "../core/texts";

export const datingTexts = {} satisfies Translations;
