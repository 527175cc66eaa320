import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import type { Json } from "core/api/records";
import type { TraditionFilter } from "core/godMode/useTradition";
import {
  readBooks,
  readChapters,
  readVerses,
  type ScriptureBook,
  type ScriptureChapter,
  type ScriptureVerse,
} from "./scripture";

/** Timeout in milliseconds, because the server has to collect hundreds of chapters. */
const exportTimeout = 300_000;

const pathOf = (bookCode: string) => `/library/books/${encodeURIComponent(bookCode)}`;

/** Read-only access to the scriptures. */
export const libraryService = {
  async getBooks(query: TraditionFilter): Promise<ScriptureBook[]> {
    return readBooks(await getJson("/library/books", query));
  },

  async getChapters(bookCode: string): Promise<ScriptureChapter[]> {
    return readChapters(await getJson(`${pathOf(bookCode)}/chapters`));
  },

  /**
   * Without `language` the server chooses one; the result is empty if there are no verses in that language. Without
   * `canto` it uses the first one that has this chapter.
   */
  async getVerses(
    bookCode: string,
    chapter: number,
    language?: string,
    canto?: number,
    tradition?: string,
  ): Promise<ScriptureVerse[]> {
    const query = { bookCode, chapter, canto, language: language || undefined, math: tradition };
    return readVerses(await getJson("/library/verses", query), language);
  },

  /** Returns all verses of a book as sent by the server. */
  async exportBook(bookCode: string, language: string): Promise<Json> {
    const path = `${pathOf(bookCode)}/export`;
    const options = { query: { language }, timeout: exportTimeout, isAnswerLong: true };
    return (await apiClient.get(path, options)).data;
  },
};
