import { storedValue } from "core/storage/storedValue";
import type { Place } from "../libraryQueries";
import { nameChapter } from "../scripture";

/** Of all books together, in the order in which they were set. */
export const bookmarks = (userId?: number) =>
  storedValue<string[]>(`bookmarks_${userId ?? "guest"}`, {
    initial: [],
    read(text) {
      const entries: unknown = JSON.parse(text);
      return Array.isArray(entries) ? entries.filter((entry) => typeof entry === "string") : [];
    },
  });

interface Bookmark {
  /** As it is stored. */
  entry: string;
  /** None in entries of earlier versions: those lead to the first canto that has the chapter. */
  canto?: number;
  chapter: number;
  verse: string;
}

/** "bg-2-13", or "sb-2.5-14" in a book with cantos. */
export const writeBookmark = (bookCode: string, place: Place, verse: string): string =>
  `${bookCode}-${nameChapter(place)}-${verse}`;

/** Nothing for those of other books. A verse may have a "-" of its own: "16-18". */
export function readBookmark(bookCode: string, entry: string): Bookmark | undefined {
  if (!entry.startsWith(`${bookCode}-`)) return undefined;
  const [, canto, chapter, verse = ""] =
    /^(?:(\d+)\.)?(\d+)-(.*)$/s.exec(entry.slice(bookCode.length + 1)) ?? [];
  if (!chapter) return undefined;
  return { entry, canto: canto ? Number(canto) : undefined, chapter: Number(chapter), verse };
}

export const toggle = (entries: string[], entry: string): string[] =>
  entries.includes(entry) ? entries.filter((one) => one !== entry) : [...entries, entry];
