import { storedValue } from "core/storage/storedValue";
import type { Place } from "../libraryQueries";
import { nameChapter } from "../scripture";

/** Bookmarks of all books, oldest first. */
export const bookmarks = (userId?: number) =>
  storedValue<string[]>(`bookmarks_${userId ?? "guest"}`, {
    initial: [],
    read(text) {
      const entries: unknown = JSON.parse(text);
      return Array.isArray(entries) ? entries.filter((entry) => typeof entry === "string") : [];
    },
  });

interface Bookmark {
  /** The stored string. */
  entry: string;
  /** Missing in entries of earlier versions: they refer to the first canto that has the chapter. */
  canto?: number;
  chapter: number;
  verse: string;
}

/** Format: "bg-2-13", or "sb-2.5-14" in a book with cantos. */
export const writeBookmark = (bookCode: string, place: Place, verse: string): string =>
  `${bookCode}-${nameChapter(place)}-${verse}`;

/** Returns undefined for other books. The verse may contain a hyphen, too: "16-18". */
export function readBookmark(bookCode: string, entry: string): Bookmark | undefined {
  if (!entry.startsWith(`${bookCode}-`)) return undefined;
  const [, canto, chapter, verse = ""] =
    /^(?:(\d+)\.)?(\d+)-(.*)$/s.exec(entry.slice(bookCode.length + 1)) ?? [];
  if (!chapter) return undefined;
  return { entry, canto: canto ? Number(canto) : undefined, chapter: Number(chapter), verse };
}

export const toggle = (entries: string[], entry: string): string[] =>
  entries.includes(entry) ? entries.filter((one) => one !== entry) : [...entries, entry];
