import { queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import { withTimeout } from "core/withTimeout";
import { libraryService } from "./libraryService";
import { offlineBookService } from "./offline/offlineBookService";
import { otherLanguage, type ReadingLanguage, type ScriptureVerse } from "./scripture";

type UserId = number | undefined;

/** A chapter's place. The canto is 0 in books without any. */
export interface Place {
  canto: number;
  chapter: number;
}

/** A failure shows at once: perhaps the device has a copy. What is missing is asked for again by itself. */
const soon = { networkMode: "always", retry: false } as const;
/** Scriptures don't change while somebody reads. */
const lasting = { ...soon, staleTime: Number.POSITIVE_INFINITY } as const;

export const booksQuery = (userId: UserId, math: string | undefined) =>
  queryOptions({
    queryKey: [userId, "library", "books", math],
    queryFn: () => libraryService.getBooks({ math }),
    ...soon,
  });

/** They need no line, and another tab may change them. */
export const savedBooksQuery = queryOptions({
  queryKey: ["stored", "offlineBooks"],
  queryFn: offlineBookService.getSavedBooks,
  networkMode: "always",
  staleTime: 0,
});

/** Their titles are in the language of the app. */
export const chaptersQuery = (userId: UserId, bookCode: string, language: Language) =>
  queryOptions({
    queryKey: [userId, "library", bookCode, "chapters", language],
    queryFn: () =>
      orCopy(libraryService.getChapters(bookCode), () => offlineBookService.getOfflineChapters(bookCode)),
    ...lasting,
  });

export const versesQuery = (
  userId: UserId,
  bookCode: string,
  { canto, chapter }: Place,
  language: ReadingLanguage,
  math: string | undefined,
) =>
  queryOptions({
    queryKey: [userId, "library", bookCode, canto, chapter, language, math],
    queryFn: () =>
      orCopy(
        findVerses([language, otherLanguage(language), undefined], (wanted) =>
          libraryService.getVerses(bookCode, chapter, wanted, canto || undefined, math),
        ),
        () =>
          findVerses([language, otherLanguage(language)], (wanted) =>
            offlineBookService.getOfflineVerses(bookCode, chapter, canto, wanted),
          ),
      ),
    ...lasting,
  });

/** In the first of these languages that has any. */
async function findVerses<Wanted>(
  languages: Wanted[],
  read: (language: Wanted) => Promise<ScriptureVerse[]>,
): Promise<ScriptureVerse[]> {
  for (const language of languages) {
    const verses = await read(language);
    if (verses.length > 0) return verses;
  }
  return [];
}

/** Whoever has the book on the device needn't wait longer than this for a poor line. */
const patience = 2000;

async function orCopy<Item>(request: Promise<Item[]>, findCopy: () => Promise<Item[]>): Promise<Item[]> {
  const answer = await withTimeout(request, patience).catch(() => undefined);
  if (answer) return answer;
  const copy = await findCopy();
  return copy.length > 0 ? copy : request;
}
