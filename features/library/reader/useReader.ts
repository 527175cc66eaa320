import { useNavigation } from "@react-navigation/native";
import { failureText } from "core/api/failure";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { dialog } from "core/ui/dialog";
import { useEffect, useEffectEvent, useRef, useState } from "react";
import { chaptersQuery, type Place } from "../libraryQueries";
import type { LibraryRoutes } from "../routes";
import { type ReadingLanguage, toReadingLanguage } from "../scripture";
import { lastRead } from "./lastRead";
import { findChapter, findStart, type Start, type Wish } from "./places";

/** One look into a chapter. Another visit begins anew, at a verse of its own. */
interface Visit extends Wish {
  number: number;
  /** Where the person read before: they are led back there when this chapter can't be had. */
  before?: Start;
}

export type Reader = ReturnType<typeof useReader>;

/** Where in the book somebody reads, and how they get elsewhere. */
export function useReader({ bookCode, ...asked }: LibraryRoutes["Reader"]) {
  const userId = useUserId();
  const { t, language: appLanguage } = useTranslation();
  const [choice, setChoice] = useState<{ language: ReadingLanguage; within: string }>();
  const [visit, setVisit] = useState<Visit>();
  const seen = useRef<Start>(undefined);
  const chapters = useRead(chaptersQuery(userId, bookCode, appLanguage));
  const list = chapters.data ?? [];
  const start = visit && findStart(chapters.data, visit);
  const position = findChapter(list, start);

  const goTo = (wish: Wish) => {
    const before = seen.current;
    setVisit((last) => ({ ...wish, number: (last?.number ?? 0) + 1, before }));
  };
  useOpening(bookCode, userId, asked, goTo);

  /** A choice holds until the whole app speaks another language. */
  const language = choice?.within === appLanguage ? choice.language : toReadingLanguage(appLanguage);

  return {
    chapters,
    /** None before it is known, and in a book without chapters. */
    start,
    visit: visit?.number,
    position,
    previous: list[position - 1],
    next: list[position + 1],
    language,
    toggleLanguage: () => setChoice({ language: language === "ru" ? "en" : "ru", within: appLanguage }),
    goTo,
    openChapter: ({ canto, chapter }: Place) => goTo({ canto, chapter, verse: 0 }),
    /** Told whenever another verse comes into view. */
    remember(place: Place & { verse: number }) {
      seen.current = place;
      void lastRead(bookCode, userId).set(place);
    },
    /** Told when a chapter can't be had: whoever came from another one goes on reading there. */
    giveUp(error: unknown) {
      if (!visit?.before) return;
      setVisit({ ...visit.before, number: visit.number + 1 });
      void dialog.alert({ title: t("reader.load_error"), message: failureText(error, t) });
    },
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
