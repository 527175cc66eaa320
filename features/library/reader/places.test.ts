import { readBookmark, writeBookmark } from "./bookmarks";
import { findStart, findVerse } from "./places";

const chapters = (...places: [canto: number, chapter: number][]) =>
  places.map(([canto, chapter]) => ({ canto, chapter, chapter_title: "" }));
const gita = chapters([0, 1], [0, 2]);
const bhagavatam = chapters([1, 1], [2, 1], [2, 2]);

test.each([
  [gita, { chapter: 2, verse: "7" }, "0.2 7"],
  [gita, { chapter: 9, verse: "7" }, "0.1 0"], // it isn't there
  [gita, { verse: 12 }, "0.1 12"], // what earlier versions remembered
  [bhagavatam, { canto: 2, chapter: 1, verse: 3 }, "2.1 3"],
  [bhagavatam, { chapter: 2, verse: "3" }, "2.2 3"],
  [undefined, { chapter: 2, verse: 3 }, "0.2 3"],
  [undefined, { verse: 3 }, undefined],
  [[], { verse: 3 }, undefined],
])("in %j the wish %j leads to %s", (book, wish, place) => {
  const start = findStart(book, wish);
  expect(start && `${start.canto}.${start.chapter} ${start.verse}`).toBe(place);
});

test.each([
  ["16-18", 1],
  ["16", 0],
  [1, 1],
  [30, 0],
])("the verse %j stands at %d", (wanted, place) => {
  expect(findVerse([{ verse: "15" }, { verse: "16-18" }], wanted)).toBe(place);
});

test.each([
  ["bg", 0, 1, "16-18", "bg-1-16-18"],
  ["sb", 2, 5, "14", "sb-2.5-14"],
  ["my-book", 0, 3, "1", "my-book-3-1"],
])("of the book %s, canto %d, a bookmark is found again", (book, canto, chapter, verse, entry) => {
  expect(writeBookmark(book, { canto, chapter }, verse)).toBe(entry);
  expect(readBookmark(book, entry)).toEqual({ entry, canto: canto || undefined, chapter, verse });
  expect(readBookmark("my", entry)).toBeUndefined();
});
