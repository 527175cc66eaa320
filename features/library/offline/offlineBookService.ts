/*
 * Keeps each downloaded book in a JSON file of its own, and a summary of it in a stored list. A
 * download collects the chapters and both languages in memory, writes the file, drops the cached
 * contents and updates the list, in this order, so an early failure leaves the previous copy
 * untouched. Reading goes through `getBookData`, which keeps parsed files in the query cache.
 * File, cache entry and list entry are tied together only by the book's code.
 */
import { ifThere, isDeclined } from "core/api/failure";
import { type Json, list, number } from "core/api/records";
import { createLiveValue } from "core/liveValue";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { storedValue } from "core/storage/storedValue";
import { textFiles } from "platform/textFiles";
import { libraryService } from "../libraryService";
import {
  type ReadingLanguage,
  readChapters,
  readVerses,
  type ScriptureBook,
  type ScriptureChapter,
  type ScriptureVerse,
} from "../scripture";

/** Entry of a downloaded book in the list. */
export interface SavedBook extends Partial<ScriptureBook> {
  code: string;
  savedAt: string;
  /**
   * Length of the file's text in UTF-8, where a Cyrillic letter takes two bytes.
   */
  sizeBytes: number;
  chaptersCount: number;
  /**
   * Sum of both languages: 700 verses in Russian and 690 in English give 1390.
   */
  versesCount: number;
}

/** Contents of a book's file. Verses are stored as sent by the server. */
interface OfflineBookData {
  book: ScriptureBook;
  chapters: ScriptureChapter[];
  /** Verses by language, then by canto and chapter: "2-5". */
  verses: Record<ReadingLanguage, Record<string, Json[]>>;
}

export type SavingStep = "structure" | "ru" | "en" | "writing";

/** Progress of running downloads by book code. They continue when the user leaves the screen. */
export const runningSaves = createLiveValue<Record<string, SavingStep>>();

const files = textFiles("offline_books");

const savedBooks = storedValue<SavedBook[]>("offline_saved_books", {
  initial: [],
  // Throws for anything but an array, because the updates below call `filter`, `some` and `map` on
  // the result.
  read(text) {
    const books: unknown = JSON.parse(text);
    if (Array.isArray(books)) return books;
    throw new Error("The stored value is no list of books");
  },
});

/**
 * Downloads in progress by book code. Finished ones are removed, so a later call downloads the
 * book again.
 */
const saves = new Map<string, Promise<boolean>>();

/** Downloads of whole books for offline reading. Errors are logged, and result in false or an empty result. */
export const offlineBookService = {
  /**
   * Resolves with false if the download failed; a previous copy is kept then. Concurrent calls share one download.
   * Rejects only after a sign-out.
   */
  saveBookOffline(book: ScriptureBook): Promise<boolean> {
    const { code } = book;
    const running = saves.get(code);
    if (running) return running;
    const save = saveBook(book)
      .catch((error) => {
        if (isDeclined(error)) throw error;
        log.failure("[OfflineBookService] Error saving book:", error);
        return false;
      })
      .finally(() => {
        saves.delete(code);
        showStep(code, undefined);
      });
    // Comes before the cleanup above even if `saveBook` returns at once, because `finally`
    // handlers run asynchronously. No finished download stays in the map.
    saves.set(code, save);
    return save;
  },

  async removeBook(code: string): Promise<boolean> {
    try {
      if (canKeep(code)) await files.remove(fileOf(code));
      // Follows the removal of the file, or a read in between could cache the old contents again.
      forgetCopy(code);
      await savedBooks.update((books) => books.filter((book) => book.code !== code));
      return true;
    } catch (error) {
      log.failure("[OfflineBookService] Error removing book:", error);
      return false;
    }
  },

  getSavedBooks: (): Promise<SavedBook[]> =>
    savedBooks.get().catch((error) => {
      log.failure("[OfflineBookService] Error getting saved books:", error);
      return [];
    }),

  async getOfflineChapters(code: string): Promise<ScriptureChapter[]> {
    return readChapters((await getBookData(code))?.chapters as unknown as Json);
  },

  async getOfflineVerses(
    code: string,
    chapter: number,
    canto: number,
    language: ReadingLanguage,
  ): Promise<ScriptureVerse[]> {
    const data = await getBookData(code);
    // Books without cantos use canto 0, as in "0-1". A missing file, language or chapter gives
    // undefined, which is read as an empty list.
    return readVerses(data?.verses?.[language]?.[`${canto}-${chapter}`] as unknown as Json, language);
  },
};

/** Book codes come from links, and must not contain a path. */
const canKeep = (code: string): boolean => /^[\w-]+$/.test(code);
const fileOf = (code: string): string => `${code}.json`;

async function saveBook(book: ScriptureBook): Promise<boolean> {
  const { code, name_ru, name_en, description_ru, description_en } = book;
  if (!canKeep(code)) return false;
  showStep(code, "structure");
  const chapters = await libraryService.getChapters(code);
  if (chapters.length === 0) return false;
  const verses: OfflineBookData["verses"] = { ru: {}, en: {} };
  let versesCount = 0;
  for (const language of ["ru", "en"] as const) {
    showStep(code, language);
    // A 404 means that the book lacks this language and gives no records; other errors end the
    // download before anything is written. The records stay as they are, since `readVerses`
    // converts them on reading.
    const records = list(await ifThere(libraryService.exportBook(code, language)), (verse) => verse);
    const shelf = verses[language];
    for (const verse of records) {
      const place = placeOf(verse);
      shelf[place] ??= [];
      shelf[place].push(verse);
    }
    versesCount += records.length;
  }
  // One language may be empty, but not both.
  if (versesCount === 0) return false;
  showStep(code, "writing");
  const data: OfflineBookData = { book, chapters, verses };
  const text = JSON.stringify(data);
  await files.write(fileOf(code), text);
  // Otherwise readers would keep getting the previous contents, or a cached null from before the
  // download.
  forgetCopy(code);
  const saved: SavedBook = {
    code,
    name_ru,
    name_en,
    description_ru,
    description_en,
    savedAt: new Date().toISOString(),
    sizeBytes: new TextEncoder().encode(text).length,
    chaptersCount: chapters.length,
    versesCount,
  };
  // Works on the list passed in, not on one read earlier, so that simultaneous downloads keep each
  // other's entries. A repeated download replaces its entry in place.
  await savedBooks.update((books) => {
    const isKnown = books.some((one) => one.code === code);
    return isKnown ? books.map((one) => (one.code === code ? saved : one)) : [...books, saved];
  });
  return true;
}

/**
 * Has to build the same key as `getOfflineVerses`. A record without a canto gets 0: chapter 5
 * becomes "0-5".
 */
const placeOf = ({ canto, chapter }: Json): string => `${number(canto)}-${number(chapter)}`;

/**
 * Sets a new object each time and leaves other downloads alone: with { bg: "ru", sb: "en" },
 * ending "bg" leaves { sb: "en" }.
 */
function showStep(code: string, step: SavingStep | undefined): void {
  const { [code]: _, ...others } = runningSaves.get() ?? {};
  runningSaves.set(step ? { ...others, [code]: step } : others);
}

const copyKey = (code: string) => ["offlineBook", code];
const forgetCopy = (code: string) => queryClient.removeQueries({ queryKey: copyKey(code) });

/** Cached in memory, because parsing a large book takes a moment. */
async function getBookData(code: string): Promise<OfflineBookData | null> {
  if (!canKeep(code)) return null;
  try {
    return await queryClient.fetchQuery({
      queryKey: copyKey(code),
      // A missing file becomes null, because a query function must not return undefined. The null
      // is cached like a book.
      queryFn: async () => JSON.parse((await files.read(fileOf(code))) ?? "null") as OfflineBookData | null,
      networkMode: "always",
      staleTime: Number.POSITIVE_INFINITY,
      retry: false,
    });
  } catch (error) {
    log.failure("[OfflineBookService] Error getting book data:", error);
    return null;
  }
}
