import { queryOptions } from "@tanstack/react-query";
import type { Language } from "core/language/languages";
import { withTimeout } from "core/withTimeout";
import { libraryService } from "./libraryService";
import { offlineBookService } from "./offline/offlineBookService";
import { otherLanguage, type ReadingLanguage, type ScriptureVerse } from "./scripture";

type UserId = number | undefined;

/** Position of a chapter. `canto` is 0 in books without cantos. */
export interface Place {
  canto: number;
  chapter: number;
}

/** Fails at once instead of retrying or waiting for a connection, because there may be a downloaded copy. */
const soon = { networkMode: "always", retry: false } as const;
/** Scriptures don't change while the app runs. */
const lasting = { ...soon, staleTime: Number.POSITIVE_INFINITY } as const;

export const booksQuery = (userId: UserId, tradition: string | undefined) =>
  queryOptions({
    queryKey: [userId, "library", "books", tradition],
    queryFn: () => libraryService.getBooks({ math: tradition }),
    ...soon,
  });

/** Works offline; always refetched, because another tab may change the list. */
export const savedBooksQuery = queryOptions({
  queryKey: ["stored", "offlineBooks"],
  queryFn: offlineBookService.getSavedBooks,
  networkMode: "always",
  staleTime: 0,
});

/** Titles are in the app's language. */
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
  tradition: string | undefined,
) =>
  queryOptions({
    queryKey: [userId, "library", bookCode, canto, chapter, language, tradition],
    queryFn: () =>
      orCopy(
        findVerses([language, otherLanguage(language), undefined], (wanted) =>
          libraryService.getVerses(bookCode, chapter, wanted, canto || undefined, tradition),
        ),
        () =>
          findVerses([language, otherLanguage(language)], (wanted) =>
            offlineBookService.getOfflineVerses(bookCode, chapter, canto, wanted),
          ),
      ),
    ...lasting,
  });

/** Returns the verses in the first of these languages that has any. */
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

/** Time in milliseconds after which a downloaded copy replaces a slow response. */
const timeout = 2000;

async function orCopy<Item>(request: Promise<Item[]>, findCopy: () => Promise<Item[]>): Promise<Item[]> {
  const answer = await withTimeout(request, timeout).catch(() => undefined);
  if (answer) return answer;
  const copy = await findCopy();
  return copy.length > 0 ? copy : request;
}
