/** A text as searches compare it: capitals, accents, apostrophes and the dots of "ё" make no difference. */
export const simplify = (text: string): string =>
  text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f\u093c'’ʼ]/g, "");

export const areSame = (one = "", other = ""): boolean => simplify(one.trim()) === simplify(other.trim());

/** A code as it is compared: "кр-1" is "КР-1". SQLite knows the capitals of Latin letters alone. */
export const readCode = (typed: string): string => typed.normalize("NFKC").trim().toLowerCase();

/** Signs count only where there is nothing else, as in a search for an emoji. */
export function readWords(text: string): string[] {
  const plain = simplify(text).trim().replace(/^@/, "");
  return plain.match(/[\p{L}\p{M}\p{N}_]+/gu) ?? (plain ? [plain] : []);
}

/** Whether a text holds a name whole: "Kazan, Central Street", but not "Kazanskaya Street". */
export function isNamedIn(name: string, text: string): boolean {
  const write = (text: string) => ` ${readWords(text).join(" ")} `;
  return name.trim() !== "" && write(text).includes(write(name));
}

/** What somebody looks for. One letter or two stand in nearly every text, so they have to begin a word there. */
export const readSearch = (typed: string): string[] =>
  readWords(typed).map((word) => (word.length < 3 ? ` ${word}` : word));

/** Texts as `readSearch` looks through them. */
export const joinTexts = (texts: (string | undefined)[]): string =>
  ` ${simplify(texts.join(" ")).replace(/\s+/g, " ")}`;

/** Tells of texts whether all that was typed stands in them, in any order: for lists that are all there. */
export function createSearch(typed: string): (...texts: (string | undefined)[]) => boolean {
  const words = readSearch(typed);
  return (...texts) => {
    const text = words.length > 0 ? joinTexts(texts) : "";
    return words.every((word) => text.includes(word));
  };
}

/** The texts of a form without the blanks around them. */
export function trimTexts<Values extends object>(values: Values): Values {
  const trim = (value: unknown) => (typeof value === "string" ? value.trim() : value);
  return Object.fromEntries(Object.entries(values).map(([name, value]) => [name, trim(value)])) as Values;
}
