/*
 * Defines the cached query for a chapter's verses, with a fallback to other languages.
 */
import { queryOptions } from "@tanstack/react-query";
import { libraryService, type ScriptureVerse } from "features/library";

export const versesQuery = (bookCode: string, chapter: number, language: string) => {
  // The key holds the normalized code, so "BG" and "bg" share one cache entry.
  const code = normalizeBookCode(bookCode);
  return queryOptions({
    queryKey: ["scripture", code, chapter, language],
    queryFn: () => findVerses(code, chapter, language),
  });
};

export const normalizeBookCode = (code: string): string => code.trim().toLowerCase();

/** Tries the room's language, then English, then any language. */
async function findVerses(code: string, chapter: number, language: string): Promise<ScriptureVerse[]> {
  let failure: unknown;
  // The set drops repeats: for "EN" only "en" and "" are asked. The first language with verses
  // wins.
  for (const wanted of new Set([language.trim().toLowerCase(), "en", ""])) {
    try {
      const verses = await libraryService.getVerses(code, chapter, wanted);
      if (verses.length > 0) return verses;
    } catch (error) {
      failure = error;
    }
  }
  if (failure) throw failure; // there may be verses after all
  return [];
}
