/** Hints such as "Read more" that sources add for other platforms. Matched only as a sentence of their own. */
const markers =
  /((?:^|[.!?…])[^\p{L}\p{N}\n]*)(?:Читать далее|Подробнее|Источник|Source|Read more)(?:[^\S\n]*:|\.?[^\S\n]*$)/gimu;

/** Removes URLs and hints such as "Read more" from a source's text. */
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

/** Splits a comma-separated list and drops empty entries. */
export const parseTags = (text = ""): string[] =>
  text
    .split(",")
    .map((tag) => tag.trim())
    .filter(Boolean);
