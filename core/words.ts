/** Normalizes a text for searches: ignores case, accents, apostrophes and the dots of "ё". */
export const simplify = (text: string): string =>
  text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f\u093c'’ʼ]/g, "");

export const areSame = (one = "", other = ""): boolean => simplify(one.trim()) === simplify(other.trim());

/**
 * Normalizes a code such as an SKU for comparison: "кр-1" equals "КР-1". SQLite only ignores the case of ASCII letters.
 */
export const readCode = (typed: string): string => typed.normalize("NFKC").trim().toLowerCase();

/** Splits a text into words. Symbols are only kept if there is nothing else, e.g. in a search for an emoji. */
export function readWords(text: string): string[] {
  const plain = simplify(text).trim().replace(/^@/, "");
  return plain.match(/[\p{L}\p{M}\p{N}_]+/gu) ?? (plain ? [plain] : []);
}

/** Whether a text contains a name as whole words: "Kazan, Central Street", but not "Kazanskaya Street". */
export function isNamedIn(name: string, text: string): boolean {
  const write = (text: string) => ` ${readWords(text).join(" ")} `;
  return name.trim() !== "" && write(text).includes(write(name));
}

/**
 * Splits a search text into its terms. Terms of one or two letters must match the start of a word, as they would occur
 * in nearly every text.
 */
export const readSearch = (typed: string): string[] =>
  readWords(typed).map((word) => (word.length < 3 ? ` ${word}` : word));

/** Prepares texts for a search with the terms of `readSearch`. */
export const joinTexts = (texts: (string | undefined)[]): string =>
  ` ${simplify(texts.join(" ")).replace(/\s+/g, " ")}`;

/** Returns a filter for local lists: whether the texts contain all search terms, in any order. */
export function createSearch(typed: string): (...texts: (string | undefined)[]) => boolean {
  const words = readSearch(typed);
  return (...texts) => {
    const text = words.length > 0 ? joinTexts(texts) : "";
    return words.every((word) => text.includes(word));
  };
}

/** Trims all strings of a form. */
export function trimTexts<Values extends object>(values: Values): Values {
  const trim = (value: unknown) => (typeof value === "string" ? value.trim() : value);
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, trim(value)])) as Values;
}
