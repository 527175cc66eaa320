import type { Place } from "../libraryQueries";
import type { ScriptureChapter } from "../scripture";

/** Requested position, from a link, a bookmark or the last position. */
export interface ReadingTarget extends Partial<Place> {
  /** Index in the chapter, or the verse's number in the book. */
  verse: number | string;
}

export interface Start extends Place {
  verse: number | string;
}

/**
 * Returns where to start reading. Without a canto it is the first one that has the chapter. If there is no such
 * chapter, it is the first of the book. While the chapters are unknown, the requested position is used as it is.
 */
export function findStart(
  chapters: ScriptureChapter[] | undefined,
  { canto, chapter, verse }: ReadingTarget,
): Start | undefined {
  if (!chapters?.length) return chapter ? { canto: canto ?? 0, chapter, verse } : undefined;
  const wanted = chapters.find(
    (one) => one.chapter === chapter && (canto === undefined || one.canto === canto),
  );
  if (wanted) return { canto: wanted.canto, chapter: wanted.chapter, verse };
  const [first] = chapters;
  // Earlier versions saved the verse without its chapter.
  return first && { canto: first.canto, chapter: first.chapter, verse: chapter ? 0 : verse };
}

export const findChapter = (chapters: ScriptureChapter[], place: Place | undefined): number =>
  chapters.findIndex(({ canto, chapter }) => canto === place?.canto && chapter === place.chapter);

/** Returns the verse's index, or 0 if the chapter doesn't have it. */
export function findVerse(verses: { verse: string }[], wanted: number | string): number {
  const place = typeof wanted === "number" ? wanted : verses.findIndex(({ verse }) => verse === wanted);
  return place in verses ? place : 0;
}
