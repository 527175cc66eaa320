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
import { findChapter, findStart, type ReadingTarget } from "./places";

export type Reader = ReturnType<typeof useReader>;

/** State of the reader: the current position, the language, and the navigation. */
export function useReader({ bookCode, ...asked }: LibraryRoutes["Reader"]) {
  const userId = useUserId();
  const cache = useQueryClient();
  const { t, language: appLanguage } = useTranslation();
  const [choice, setChoice] = useState<{ language: ReadingLanguage; within: string }>();
  /**
   * Follows the scroll position. `jump` is incremented at each navigation, which remounts the chapter at the new verse.
   */
  const [place, setPlace] = useState<ReadingTarget & { jump: number }>();
  const chapters = useRead({ ...chaptersQuery(userId, bookCode, appLanguage), subscribed: true });
  const list = chapters.data ?? [];
  const start = place && findStart(chapters.data, place);
  const position = findChapter(list, start);
  /** The selected language applies until the app's language changes. */
  const language = choice?.within === appLanguage ? choice.language : toReadingLanguage(appLanguage);

  const tradition = useTradition();
  const textOf = (at: Place, wanted: ReadingLanguage) => versesQuery(userId, bookCode, at, wanted, tradition);

  /**
   * Navigates to another position, or switches the language. The current text stays visible until the new one has
   * loaded.
   */
  const turn = useAction(
    async (target: ReadingTarget, wanted: ReadingLanguage) => {
      const goal = findStart(chapters.data, target);
      const isReading = start && cache.getQueryData(textOf(start, language).queryKey);
      if (isReading && goal) await cache.ensureQueryData(textOf(goal, wanted));
      return { target, wanted };
    },
    {
      latestOnly: true,
      whileOpen: true,
      onSuccess({ target, wanted }) {
        if (wanted !== language) setChoice({ language: wanted, within: appLanguage });
        else setPlace((last) => ({ ...target, jump: (last?.jump ?? 0) + 1 }));
      },
      onFailure: (error) =>
        void dialog.alert({ title: t("reader.load_error"), message: failureText(error, t) }),
    },
  );
  const goTo = (target: ReadingTarget) => void turn.run(target, language);
  useOpening(bookCode, userId, asked, goTo);

  return {
    chapters,
    /** Undefined until the position is known, and for a book without chapters. */
    start,
    jump: place?.jump,
    position,
    previous: list[position - 1],
    next: list[position + 1],
    language,
    /** Whether the target is loading. */
    isTurning: turn.isRunning,
    toggleLanguage: () => void turn.run(place ?? { verse: 0 }, otherLanguage(language)),
    goTo,
    openChapter: ({ canto, chapter }: Place) => goTo({ canto, chapter, verse: 0 }),
    /** Called when another verse becomes the current one. */
    readOn: (verse: number) => setPlace((last) => (last && last.verse !== verse ? { ...last, verse } : last)),
  };
}

/** Opens the position in the route's parameters whenever they change, or else the last position. */
function useOpening(
  bookCode: string,
  userId: number | undefined,
  asked: Omit<LibraryRoutes["Reader"], "bookCode">,
  goTo: (target: ReadingTarget) => void,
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
