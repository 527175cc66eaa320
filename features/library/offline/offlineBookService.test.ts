/*
 * Checks downloading, reading and deleting of offline books against the real service and query
 * cache, while a map stands in for the files and spies for the server. Files, the stored list and
 * the spies are reset before each test. The query cache isn't, so the tests rely on the service
 * dropping a book's cached contents when it is saved or removed.
 */
import { ApiFailure, Declined } from "core/api/failure";
import type { Json } from "core/api/records";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { asyncStore } from "platform/asyncStore";
import { versesQuery } from "../libraryQueries";
import { libraryService } from "../libraryService";
import { offlineBookService as offline } from "./offlineBookService";

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names start with "mock". The map is first touched when a file method is called, and exists by
 * then.
 */
const mockFiles = new Map<string, string>();
jest.mock("platform/textFiles", () => ({
  textFiles: () => ({
    write: async (name: string, text: string) => void mockFiles.set(name, text),
    read: async (name: string) => mockFiles.get(name),
    remove: async (name: string) => void mockFiles.delete(name),
  }),
}));

const getChapters = jest.spyOn(libraryService, "getChapters");
const exportBook = jest.spyOn(libraryService, "exportBook");

const book = (code: string) => ({
  code,
  name_ru: "Гита",
  name_en: "Gita",
  description_ru: "",
  description_en: "",
});
/**
 * The first record has no canto and is filed under "0-1", the second under "2-1". The second also
 * has `number` in place of `verse`, and must still be read as verse "5".
 */
const records = [
  { chapter: 1, verse: "1", text: "one" },
  { canto: 2, chapter: 1, number: 5, text: "two" },
] as unknown as Json;

beforeEach(async () => {
  jest.spyOn(log, "failure").mockReturnValue();
  mockFiles.clear();
  await asyncStore.removeItem("offline_saved_books");
  // The reset also clears the recorded calls, which the test of concurrent downloads compares in
  // full.
  getChapters.mockReset().mockResolvedValue([{ canto: 0, chapter: 1, chapter_title: "" }]);
  exportBook.mockReset().mockResolvedValue(records);
});

// Cached queries have cleanup timers that could keep Jest from exiting.
afterAll(() => queryClient.clear());

/**
 * Has no status, so it counts as a real failure, unlike the 404 below.
 */
const lost = new ApiFailure({ code: "ERR_NETWORK", request: { method: "GET", path: "" } });
/** Some servers respond with 404 if a book lacks a language. */
const unknown = new ApiFailure({ status: 404, request: { method: "GET", path: "" } });
const codes = async () => (await offline.getSavedBooks()).map(({ code }) => code);
const read = async (canto: number, language: "ru" | "en") =>
  (await offline.getOfflineVerses("bg", 1, canto, language)).map(({ verse, translation }) => [
    verse,
    translation,
  ]);

test("a downloaded book can be read by chapter, in both languages", async () => {
  // English is missing on the server, yet the download succeeds with the two Russian verses.
  exportBook.mockImplementation(async (_, language) =>
    language === "en" ? Promise.reject(unknown) : records,
  );
  expect(await offline.saveBookOffline(book("bg"))).toBe(true);
  expect([await read(0, "ru"), await read(2, "ru"), await read(0, "en")]).toEqual([
    [["1", "one"]],
    [["5", "two"]],
    [],
  ]);
  expect(await offline.getSavedBooks()).toMatchObject([{ code: "bg", versesCount: 2, name_en: "Gita" }]);
  await offline.removeBook("bg");
  expect([await codes(), await read(0, "ru"), mockFiles.size]).toEqual([[], [], 0]);
});

test("a chapter that is missing in one language is shown in the other one while offline", async () => {
  exportBook.mockImplementation(async (_, language) =>
    language === "ru" ? ([] as unknown as Json) : records,
  );
  await offline.saveBookOffline(book("bg"));
  // With the request failing, the query turns to the copy, finds nothing in Russian and goes on to
  // English.
  jest.spyOn(libraryService, "getVerses").mockRejectedValue(lost);
  const verses = await queryClient.fetchQuery(
    versesQuery(7, "bg", { canto: 0, chapter: 1 }, "ru", undefined),
  );
  expect(verses).toMatchObject([{ verse: "1", translation: "one", language: "en" }]);
});

test("an incomplete download fails and keeps the previous copy", async () => {
  await offline.saveBookOffline(book("bg"));
  exportBook.mockImplementation(async (_, language) => {
    if (language === "ru") throw lost;
    return records;
  });
  // "bg" has a copy and "sb" has none. The last line of the test checks that the first is still
  // readable and the second wasn't listed.
  expect(await offline.saveBookOffline(book("bg"))).toBe(false);
  expect(await offline.saveBookOffline(book("sb"))).toBe(false);
  getChapters.mockResolvedValue([]);
  expect(await offline.saveBookOffline(book("cc"))).toBe(false);
  getChapters.mockRejectedValue(new Declined()); // signed out meanwhile: no error message
  await expect(offline.saveBookOffline(book("cc"))).rejects.toThrow(Declined);
  expect([await codes(), await read(0, "ru")]).toEqual([["bg"], [["1", "one"]]]);
});

test("concurrent downloads and deletions don't interfere, and a book is downloaded once", async () => {
  await offline.saveBookOffline(book("old"));
  // All four start before any of them finishes, so the second "bg" gets the promise of the first.
  await Promise.all([
    offline.saveBookOffline(book("bg")),
    offline.saveBookOffline(book("bg")),
    offline.saveBookOffline(book("sb")),
    offline.removeBook("old"),
  ]);
  // Sorted, because the order in which downloads finish doesn't matter here.
  expect((await codes()).sort()).toEqual(["bg", "sb"]);
  // "bg" appears once although it was requested twice.
  expect(getChapters.mock.calls).toEqual([["old"], ["bg"], ["sb"]]);
});

test("a book code from a link can't be a path to another file", async () => {
  expect(await offline.saveBookOffline(book("../bg"))).toBe(false);
  expect(await offline.getOfflineChapters("../bg")).toEqual([]);
  expect(mockFiles.size).toBe(0);
});
