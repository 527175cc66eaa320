import { type Json, number } from "core/api/records";
import { storedValue } from "core/storage/storedValue";

/** Last position in a book. */
export interface ReadingPlace {
  /** Missing if the position was saved in a room. */
  canto?: number;
  /** Missing in entries of earlier versions: then it is the first chapter. */
  chapter?: number;
  /** Index of the verse in its chapter. */
  verse: number;
}

/** Shared by the library and the rooms. */
export const lastRead = (bookCode: string, userId?: number) =>
  storedValue<ReadingPlace | null>(`last_read_${bookCode}_${userId ?? "guest"}`, {
    initial: null,
    read: (text) => readPlace(JSON.parse(text)),
  });

function readPlace(place: Json | number): ReadingPlace {
  if (typeof place === "number") return { verse: place };
  const { canto, chapter, verse } = place;
  return { canto: number(canto) || undefined, chapter: number(chapter) || undefined, verse: number(verse) };
}
