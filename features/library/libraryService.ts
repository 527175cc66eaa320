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

/** How long the server may take to gather hundreds of chapters. */
const exportTimeout = 300_000;

const pathOf = (bookCode: string) => `/library/books/${encodeURIComponent(bookCode)}`;

/** The community's scriptures. Nobody changes them from the app. */
export const libraryService = {
  async getBooks(query: TraditionFilter): Promise<ScriptureBook[]> {
    return readBooks(await getJson("/library/books", query));
  },

  async getChapters(bookCode: string): Promise<ScriptureChapter[]> {
    return readChapters(await getJson(`${pathOf(bookCode)}/chapters`));
  },

  /**
   * In whatever language the server chooses, unless one is named. None where it has none in that language. Without a canto, from
   * the first one that has such a chapter.
   */
  async getVerses(
    bookCode: string,
    chapter: number,
    language?: string,
    canto?: number,
    math?: string,
  ): Promise<ScriptureVerse[]> {
    const query = { bookCode, chapter, canto, language: language || undefined, math };
    return readVerses(await getJson("/library/verses", query), language);
  },

  /** Every verse of a book, as the server has them. */
  async exportBook(bookCode: string, language: string): Promise<Json> {
    const path = `${pathOf(bookCode)}/export`;
    const options = { query: { language }, timeout: exportTimeout, isAnswerLong: true };
    return (await apiClient.get(path, options)).data;
  },
};
