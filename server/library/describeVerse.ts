/*
 * Builds a knowledge passage from one Gita verse: chapter 15 and verse "3-4" give the id
 * "bg-15-3-4", three titles and a link.
 */
import type { Passage } from "../core/knowledge";
import type { Language } from "../core/texts";

/** A verse of the Gita as the assistant knows it. */
export function describeVerse(chapter: number, verse: string, text: Record<Language, string>): Passage {
  // The verse is text, since it can name a combined pair.
  const place = `${chapter}.${verse}`;
  return {
    id: `bg-${chapter}-${verse}`,
    kind: "verse",
    title: { en: `Bhagavad-gita ${place}`, ru: `Бхагавад-гита ${place}`, hi: `भगवद्गीता ${place}` },
    text,
    url: `/library/verses?bookCode=bg&chapter=${chapter}&verse=${verse}`,
    metadata: { bookCode: "bg", chapter, verse },
  };
}
