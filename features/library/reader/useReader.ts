import { useNavigation } from "@react-navigation/native";
import { useQueryClient } from "@tanstack/react-query";
import { failureText } from "core/api/failure";
import { useTradition } from "core/godMode/useTradition";
import { useTranslation } from "core/language/useTranslation";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useEffect, useEffectEvent, useState } from "react";
import { chaptersQuery, type Place, versesQuery } from "../libraryQueries";
import type { LibraryRoutes } from "../routes";
import { otherLanguage, type ReadingLanguage, toReadingLanguage } from "../scripture";
import { lastRead } from "./lastRead";
import { findChapter, findStart, type Wish } from "./places";

export type Reader = ReturnType<typeof useReader>;

/** Where in the book somebody reads, and how they get elsewhere. */
export function useReader({ bookCode, ...asked }: LibraryRoutes["Reader"]) {
  const userId = useUserId();
  const cache = useQueryClient();
  const { t, language: appLanguage } = useTranslation();
  const [choice, setChoice] = useState<{ language: ReadingLanguage; within: string }>();
  /** It follows whoever reads on. Each jump has a number: its chapter is drawn anew, from the verse wanted. */
  const [place, setPlace] = useState<Wish & { jump: number }>();
  const chapters = useRead({ ...chaptersQuery(userId, bookCode, appLanguage), subscribed: true });
  const list = chapters.data ?? [];
  const start = place && findStart(chapters.data, place);
  const position = findChapter(list, start);
  /** A choice holds until the whole app speaks another language. */
  const language = choice?.within === appLanguage ? choice.language : toReadingLanguage(appLanguage);

  const math = useTradition();
  const textOf = (at: Place, wanted: ReadingLanguage) => versesQuery(userId, bookCode, at, wanted, math);

  /** To another place, or to the same one in another language. What somebody reads stays until that is there. */
  const turn = useAction(
    async (wish: Wish, wanted: ReadingLanguage) => {
      const goal = findStart(chapters.data, wish);
      const isReading = start && cache.getQueryData(textOf(start, language).queryKey);
      if (isReading && goal) await cache.ensureQueryData(textOf(goal, wanted));
      return { wish, wanted };
    },
    {
      latestOnly: true,
      whileOpen: true,
      onSuccess({ wish, wanted }) {
        if (wanted !== language) setChoice({ language: wanted, within: appLanguage });
        else setPlace((last) => ({ ...wish, jump: (last?.jump ?? 0) + 1 }));
      },
      onFailure: (error) =>
        void dialog.alert({ title: t("reader.load_error"), message: failureText(error, t) }),
    },
  );
  const goTo = (wish: Wish) => void turn.run(wish, language);
  useOpening(bookCode, userId, asked, goTo);

  return {
    chapters,
    /** None before it is known, and in a book without chapters. */
    start,
    jump: place?.jump,
    position,
    previous: list[position - 1],
    next: list[position + 1],
    language,
    /** What was asked for is on its way. */
    isTurning: turn.isRunning,
    toggleLanguage: () => void turn.run(place ?? { verse: 0 }, otherLanguage(language)),
    goTo,
    openChapter: ({ canto, chapter }: Place) => goTo({ canto, chapter, verse: 0 }),
    /** Told whenever another verse comes into view. */
    readOn: (verse: number) => setPlace((last) => (last && last.verse !== verse ? { ...last, verse } : last)),
  };
}

/** Begins where the route says, each time it says so, and else where the person stopped. */
function useOpening(
  bookCode: string,
  userId: number | undefined,
  asked: Omit<LibraryRoutes["Reader"], "bookCode">,
  goTo: (wish: Wish) => void,
) {
  const { chapter, canto, verse } = asked;
  const { setParams } = useNavigation();
  const isAsked = [chapter, canto, verse].some((part) => part !== undefined);

  const follow = useEffectEvent(() => {
    goTo({ chapter: isCount(chapter) ? chapter : 1, canto, verse: verse?.trim() || 0 });
    setParams({ chapter: undefined, canto: undefined, verse: undefined } as never);
  });
  useEffect(() => {
    if (isAsked) follow();
  }, [isAsked]);

  const goOn = useEffectEvent(async () => {
    if (isAsked) return;
    const place = await lastRead(bookCode, userId)
      .get()
      .catch(() => null);
    goTo(place ?? { verse: 0 });
  });
  useEffect(() => void goOn(), []);
}

const isCount = (value: unknown) => typeof value === "number" && value > 0;
