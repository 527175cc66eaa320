import { apiClient } from "core/api/apiClient";
import {
  readBooks,
  readChapters,
  readVerses,
  type ScriptureBook,
  type ScriptureChapter,
  type ScriptureVerse,
} from "./scripture";

export const libraryService = {
  async getBooks(): Promise<ScriptureBook[]> {
    return readBooks((await apiClient.get("/library/books")).data);
  },

  async getChapters(bookCode: string): Promise<ScriptureChapter[]> {
    return readChapters(
      (await apiClient.get(`/library/books/${encodeURIComponent(bookCode)}/chapters`)).data,
    );
  },

  /** In whatever language the server chooses, unless one is named. None where it has none in that language. */
  async getVerses(bookCode: string, chapter: number, language?: string): Promise<ScriptureVerse[]> {
    const query = { bookCode, chapter, language: language || undefined };
    return readVerses((await apiClient.get("/library/verses", { query })).data);
  },
};
