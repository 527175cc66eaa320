/** What sources leave in their texts for readers elsewhere, each a sentence of its own. */
const markers =
  /((?:^|[.!?…])[^\p{L}\p{N}\n]*)(?:Читать далее|Подробнее|Источник|Source|Read more)(?:[^\S\n]*:|\.?[^\S\n]*$)/gimu;

/** A source's text without its addresses and its hints at the rest of it. */
export const cleanText = (text = ""): string =>
  text
    .replace(/https?:\/\/\S+/g, "")
    .replace(markers, "$1")
    .replace(/📌|✅/gu, "")
    .replace(/\n{3,}/g, "\n\n")
    .replace(/ {2,}/g, " ")
    .split("\n")
    .map((line) => line.trim())
    .join("\n")
    .trim();

/** "kirtan, , seva" are two tags. */
export const parseTags = (text = ""): string[] =>
  text
    .split(",")
    .map((tag) => tag.trim())
    .filter(Boolean);
