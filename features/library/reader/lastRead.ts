import { type Json, number } from "core/api/records";
import { storedValue } from "core/storage/storedValue";

/** Where somebody stopped reading a book. */
export interface ReadingPlace {
  /** The rooms know none. */
  canto?: number;
  /** Earlier versions didn't write it down: then it is whichever is shown first. */
  chapter?: number;
  /** The verse's place in the list of its chapter, from 0. */
  verse: number;
}

/** Both the library and the rooms write it. */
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
