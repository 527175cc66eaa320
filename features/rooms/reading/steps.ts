import type { RoomPosition } from "../roomService";

type Direction = 1 | -1;

/** Returns the next or previous verse of the book. Another chapter is entered at its first verse. */
export function findVerse(
  { currentChapter, currentVerse }: RoomPosition,
  { chapters, verses }: { chapters: number[]; verses: number[] },
  direction: Direction,
): RoomPosition | undefined {
  const verse = getNeighbour(verses, currentVerse, direction);
  if (verse) return { currentChapter, currentVerse: verse };
  const chapter = getNeighbour(chapters, currentChapter, direction);
  return chapter ? { currentChapter: chapter, currentVerse: 1 } : undefined;
}

function getNeighbour(numbers: number[], current: number, direction: Direction): number | undefined {
  const index = numbers.indexOf(current);
  return index < 0 ? undefined : numbers[index + direction];
}

/** Returns the next or previous existing chapter. Until the chapters are loaded, only going back is possible. */
export function findChapter(chapters: number[], current: number, direction: Direction): number | undefined {
  if (chapters.length === 0) return direction < 0 && current > 1 ? current - 1 : undefined;
  const beyond = chapters.filter((chapter) => (chapter - current) * direction > 0);
  return beyond.sort((one, other) => (one - other) * direction)[0];
}
