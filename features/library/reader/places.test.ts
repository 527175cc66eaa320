/*
 * Checks how a target becomes a chapter and a verse, and that bookmarks survive being written and
 * read. A verse given as a string is a verse number, one given as a number is an index.
 */
import { readBookmark, writeBookmark } from "./bookmarks";
import { findStart, findVerse } from "./places";

const chapters = (...places: [canto: number, chapter: number][]) =>
  places.map(([canto, chapter]) => ({ canto, chapter, chapter_title: "" }));
/**
 * Canto 0 stands for a book without cantos.
 */
const gita = chapters([0, 1], [0, 2]);
const bhagavatam = chapters([1, 1], [2, 1], [2, 2]);

test.each([
  [gita, { chapter: 2, verse: "7" }, "0.2 7"],
  [gita, { chapter: 9, verse: "7" }, "0.1 0"], // no such chapter
  [gita, { verse: 12 }, "0.1 12"], // saved by an earlier version
  [bhagavatam, { canto: 2, chapter: 1, verse: 3 }, "2.1 3"],
  [bhagavatam, { chapter: 2, verse: "3" }, "2.2 3"],
  [undefined, { chapter: 2, verse: 3 }, "0.2 3"],
  [undefined, { verse: 3 }, undefined],
  [[], { verse: 3 }, undefined],
])("in %j the target %j leads to %s", (book, target, place) => {
  const start = findStart(book, target);
  // A missing start stays undefined instead of failing on its fields.
  expect(start && `${start.canto}.${start.chapter} ${start.verse}`).toBe(place);
});

test.each([
  ["16-18", 1],
  ["16", 0],
  [1, 1],
  [30, 0],
])("verse %j has the index %d", (wanted, place) => {
  // Neither "16" nor the index 30 is found here, so both fall back to 0.
  expect(findVerse([{ verse: "15" }, { verse: "16-18" }], wanted)).toBe(place);
});

test.each([
  ["bg", 0, 1, "16-18", "bg-1-16-18"],
  ["sb", 2, 5, "14", "sb-2.5-14"],
  ["my-book", 0, 3, "1", "my-book-3-1"],
])("a bookmark in the book %s, canto %d, can be read back", (book, canto, chapter, verse, entry) => {
  expect(writeBookmark(book, { canto, chapter }, verse)).toBe(entry);
  expect(readBookmark(book, entry)).toEqual({ entry, canto: canto || undefined, chapter, verse });
  // "my-book-3-1" does begin with "my-", but the remaining "book-3-1" has no chapter number in
  // front.
  expect(readBookmark("my", entry)).toBeUndefined();
});
