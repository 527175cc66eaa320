/** A text as searches compare it: capitals, accents, apostrophes and the dots of "ё" make no difference. */
export const simplify = (text: string): string =>
  text
    .toLowerCase()
    .normalize("NFD")
    .replace(/[\u0300-\u036f\u093c'’ʼ]/g, "");

export const areSame = (one = "", other = ""): boolean => simplify(one.trim()) === simplify(other.trim());

/** What somebody looks for. Signs count only where there is nothing else, as in a search for an emoji. */
export function readWords(typed: string): string[] {
  const text = simplify(typed).trim().replace(/^@/, "");
  return text.match(/[\p{L}\p{M}\p{N}_]+/gu) ?? (text ? [text] : []);
}

/** Tells of texts whether all that was typed stands in them, in any order: for lists that are all there. */
export function createSearch(typed: string): (...texts: (string | undefined)[]) => boolean {
  const words = readWords(typed);
  return (...texts) => {
    const text = words.length > 0 ? simplify(texts.join("\n")) : "";
    return words.every((word) => text.includes(word));
  };
}
