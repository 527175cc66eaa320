import { findChapter, findVerse } from "./steps";

const book = { chapters: [1, 2, 12], verses: [1, 2, 4] };

test.each([
  ["2.1", 1, "2.2"],
  ["2.2", 1, "2.4"], // the book joins 2 and 3 in one
  ["2.4", 1, "12.1"],
  ["2.3", 1, "12.1"], // the verse arrows can lead to a number that doesn't exist
  ["12.4", 1, "nowhere"],
  ["2.4", -1, "2.2"],
  ["2.1", -1, "1.1"], // not to the end of the previous chapter
  ["1.1", -1, "nowhere"],
  ["7.1", -1, "nowhere"],
] as const)("from %s by %d leads to %s", (from, direction, to) => {
  const [currentChapter = 0, currentVerse = 0] = from.split(".").map(Number);
  const place = findVerse({ currentChapter, currentVerse }, book, direction);
  expect(place ? `${place.currentChapter}.${place.currentVerse}` : "nowhere").toBe(to);
});

test.each([
  [[1, 2, 12], 2, 1, 12],
  [[1, 2, 12], 12, -1, 2],
  [[1, 2, 12], 12, 1, undefined],
  [[1, 2, 3, 1, 2], 2, 1, 3], // each canto starts at 1 again
  [[], 3, -1, 2],
  [[], 3, 1, undefined],
  [[], 1, -1, undefined],
] as const)(
  "of the chapters %j, the neighbour of %d in direction %d is %s",
  (chapters, current, direction, expected) => {
    expect(findChapter([...chapters], current, direction)).toBe(expected);
  },
);
