// biome-ignore lint/style/noRestrictedImports: `scope` sends the changes in order.
import { type QueryClient, useMutation, useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { readLeadingNumber } from "core/leadingNumber";
import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { chaptersQuery, lastRead, type ScriptureVerse } from "features/library";
import type { Room } from "../Room";
import { roomQuery } from "../roomQueries";
import { type RoomId, type RoomPosition, roomService } from "../roomService";
import { normalizeBookCode, versesQuery } from "./scriptureQueries";
import { findChapter, findVerse } from "./steps";

export interface Step {
  unit: "verse" | "chapter";
  direction: 1 | -1;
}

/** Mutation key of page turns that the server may not have received yet. */
export const turnKey = (roomId: RoomId) => ["turn page", Number(roomId)];

export type Reading = ReturnType<typeof useReading>;

/** The verse that the room reads, and functions to move on. */
export function useReading(room: Room) {
  const { ID, bookCode, currentChapter, language } = room;
  const cache = useQueryClient();
  const userId = useUserId();
  const { queryKey } = roomQuery(userId, ID);
  const { language: appLanguage } = useTranslation();
  const { data: chapterList = [] } = useRead(chaptersQuery(userId, normalizeBookCode(bookCode), appLanguage));
  const query = useRead(versesQuery(bookCode, currentChapter, language));
  const verses = (query.data ?? []).filter((verse) => numberOf(verse) > 0);

  // Rooms have no cantos: of each chapter number they read the first one.
  const chapters = [...new Set(chapterList.map(({ chapter }) => chapter))];
  const verse = query.data?.[findPlace(query.data, room.currentVerse)];
  /** The room's own number can be the second of two joined verses. */
  const shownVerse = (verse && numberOf(verse)) || room.currentVerse;
  const position = { currentChapter, currentVerse: shownVerse };
  const book = { chapters, verses: verses.map(numberOf) };
  const next = findVerse(position, book, 1);
  const previous = findVerse(position, book, -1);
  // Preloads the next chapter at the end of this one.
  useRead(versesQuery(bookCode, next?.currentChapter ?? currentChapter, language));

  /** Returns where a step leads from any position, not only from the one on screen. */
  const find = async (now: RoomPosition, { unit, direction }: Step): Promise<RoomPosition | undefined> => {
    if (unit === "chapter") {
      const chapter = findChapter(chapters, now.currentChapter, direction);
      return chapter ? { currentChapter: chapter, currentVerse: 1 } : undefined;
    }
    const verses = await cache.ensureQueryData(versesQuery(bookCode, now.currentChapter, language));
    const verse = verses[findPlace(verses, now.currentVerse)];
    const shown = { ...now, currentVerse: (verse && numberOf(verse)) || now.currentVerse };
    return findVerse(shown, { chapters, verses: verses.map(numberOf).filter(Boolean) }, direction);
  };

  const show = (place: RoomPosition) => cache.setQueryData(queryKey, (now) => now && { ...now, ...place });
  const isLastTurn = () => cache.isMutating({ mutationKey: turnKey(ID) }) === 1;

  const saving = useMutation({
    mutationKey: turnKey(ID),
    mutationFn: (to: RoomPosition) => roomService.turnPage(ID, to),
    // One after another, so that the last turn arrives last.
    scope: { id: `reading in room ${ID}` },
    onError: (error) => log.failure("Failed to update room reading state:", error),
    onSettled: () => {
      if (isLastTurn()) void cache.invalidateQueries({ queryKey });
    },
  });

  /** Optimistic update: the page turns here at once, and for the others when the server has saved it. */
  const moveTo = async (to: RoomPosition) => {
    await cache.cancelQueries({ queryKey }); // a response from before this turn would undo it
    show(to);
    saving.mutate(to);
    await remember(cache, room, to, userId);
  };
  const move = async (step: Step) => {
    const place = cache.getQueryData(queryKey) ?? room;
    const to = await find(place, step).catch((error) => log.failure("Failed to turn the page:", error));
    if (to) await moveTo(to);
  };

  return {
    query,
    verse,
    shownVerse,
    chapters,
    verses,
    next,
    previous,
    moveTo,
    move,
  };
}

export const numberOf = ({ verse }: ScriptureVerse): number => readLeadingNumber(verse);

/** Returns the index of a verse in its chapter, or 0 if it doesn't exist. */
const findPlace = (verses: ScriptureVerse[], wanted: number): number =>
  Math.max(
    0,
    verses.findIndex((verse) => numberOf(verse) <= wanted && wanted <= lastNumberOf(verse)),
  );

/** "3-4" is two verses in one. */
const lastNumberOf = ({ verse }: ScriptureVerse): number => readLeadingNumber(verse.split("-").at(-1));

/** Stores the position, so that the library opens the book there. */
async function remember(cache: QueryClient, room: Room, position: RoomPosition, userId?: number) {
  const { currentChapter, currentVerse } = position;
  try {
    const verses = await cache.ensureQueryData(versesQuery(room.bookCode, currentChapter, room.language));
    const now = cache.getQueryData(roomQuery(userId, room.ID).queryKey);
    const isStillThere = now?.currentChapter === currentChapter && now.currentVerse === currentVerse;
    if (verses.length === 0 || !isStillThere) return;
    await lastRead(room.bookCode, userId).set({
      chapter: currentChapter,
      verse: findPlace(verses, currentVerse),
    });
  } catch (error) {
    log.failure("Failed to remember the verse:", error);
  }
}
