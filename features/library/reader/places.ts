import type { Place } from "../libraryQueries";
import type { ScriptureChapter } from "../scripture";

/** A place that somebody names: a link, a bookmark, what they read last. */
export interface Wish extends Partial<Place> {
  /** By its place in the chapter, or by the number that the book gives it. */
  verse: number | string;
}

export interface Start extends Place {
  verse: number | string;
}

/**
 * Where reading begins. Without a canto, it is the first one that has the chapter; a chapter that isn't there gives way to the
 * first of the book. While nobody knows the chapters, the wish is taken at its word.
 */
export function findStart(
  chapters: ScriptureChapter[] | undefined,
  { canto, chapter, verse }: Wish,
): Start | undefined {
  if (!chapters?.length) return chapter ? { canto: canto ?? 0, chapter, verse } : undefined;
  const wanted = chapters.find(
    (one) => one.chapter === chapter && (canto === undefined || one.canto === canto),
  );
  if (wanted) return { canto: wanted.canto, chapter: wanted.chapter, verse };
  const [first] = chapters;
  // Earlier versions remembered a verse without its chapter.
  return first && { canto: first.canto, chapter: first.chapter, verse: chapter ? 0 : verse };
}

export const findChapter = (chapters: ScriptureChapter[], place: Place | undefined): number =>
  chapters.findIndex(({ canto, chapter }) => canto === place?.canto && chapter === place.chapter);

/** The first verse takes the place of one that the chapter doesn't have. */
export function findVerse(verses: { verse: string }[], wanted: number | string): number {
  const place = typeof wanted === "number" ? wanted : verses.findIndex(({ verse }) => verse === wanted);
  return place in verses ? place : 0;
}
