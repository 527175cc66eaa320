import { useTranslation } from "core/language/useTranslation";
import { readLeadingNumber } from "core/leadingNumber";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { chaptersQuery, type ScriptureVerse } from "features/library";
import type { Room } from "../Room";
import { normalizeBookCode, versesQuery } from "./scriptureQueries";

type Place = Pick<Room, "bookCode" | "currentChapter" | "language">;

/** The chapters of a book, and the verses of one of them. */
export function useBook({ bookCode, currentChapter, language }: Place) {
  const userId = useUserId();
  const { language: appLanguage } = useTranslation();
  const enabled = bookCode !== "";
  const { data: list = [] } = useRead({
    ...chaptersQuery(userId, normalizeBookCode(bookCode), appLanguage),
    enabled,
  });
  const query = useRead({ ...versesQuery(bookCode, currentChapter, language), enabled });
  return {
    query,
    // Rooms know no cantos: of each number they read the first chapter.
    chapters: [...new Set(list.map(({ chapter }) => chapter))],
    verses: (query.data ?? []).filter((verse) => numberOf(verse) > 0),
  };
}

export const numberOf = ({ verse }: ScriptureVerse): number => readLeadingNumber(verse);
