/** Phones have no such key. */
export const ignoreEscape = {};
