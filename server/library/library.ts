/*
 * Serves the books held in memory, and offers the same verses to the assistant as passages. The
 * routes find a chapter by book code and number, and describeVerses then shapes its verses for one
 * language. Nothing is read from the database, and the passages are built once, when the module
 * loads.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import type { Passage } from "../core/knowledge";
import { type Book, books, type Chapter } from "./books";
import { toDevanagari } from "./devanagari";

/** Scriptures, for reading alone or in rooms. */
export function library(api: FastifyInstance, { knowledge }: Core) {
  // Hands over a function, so the list declared further down is read only when the knowledge asks
  // for it.
  knowledge.add("library", () => passages);

  api.get("/library/books", async () =>
    books.map(({ id, code, name, description }) => ({
      id,
      code,
      name_ru: name.ru,
      name_en: name.en,
      description_ru: description.ru,
      description_en: description.en,
    })),
  );

  api.get("/library/books/:code/chapters", async ({ input, language }) =>
    findChapters(input.word("code")).map(({ canto, chapter, title }) => ({
      canto,
      chapter,
      chapter_title: title[language],
    })),
  );

  api.get("/library/books/:code/export", async ({ input }) => {
    const [code, language] = [input.word("code"), input.word("language") || "en"];
    return findChapters(code).flatMap((chapter) => describeVerses(code, chapter, language));
  });

  api.get("/library/verses", async ({ input }) => {
    // Chapter numbers repeat between cantos. If no canto is given, the first match wins; canto 0
    // is a real value for books without cantos, so the check below compares with undefined.
    const [code, number, canto] = [input.word("bookCode"), input.id("chapter"), input.number("canto")];
    const chapter = findChapters(code).find(
      (one) => one.chapter === number && (canto === undefined || one.canto === canto),
    );
    return chapter ? describeVerses(code, chapter, input.word("language") || "en") : [];
  });
}

/**
 * An unknown code gives an empty list, which the routes pass on as an empty answer.
 */
const findChapters = (code: string): Chapter[] => books.find((book) => book.code === code)?.chapters ?? [];

/** Leaves out verses without a translation into this language. */
function describeVerses(book_code: string, { canto, chapter, verses }: Chapter, language: string) {
  // Also narrows the type, so that language can index the translations below. Hindi ends here with
  // an empty list.
  if (language !== "ru" && language !== "en") return [];
  return verses.flatMap(({ id, verse, sanskrit, translations, notes }) => {
    const translation = translations[language];
    if (!translation) return [];
    return [
      {
        id,
        book_code,
        canto,
        chapter,
        verse,
        language,
        devanagari: toDevanagari(sanskrit),
        transliteration: sanskrit,
        synonyms: "",
        translation,
        purport: notes[language] ?? "",
      },
    ];
  });
}

/** The assistant searches the verses too. */
const passages = books.flatMap((book) => book.chapters.flatMap((chapter) => describePassages(book, chapter)));

function describePassages({ code, name }: Book, { canto, chapter, verses }: Chapter): Passage[] {
  // Canto 2, chapter 1 gives "2.1", and canto 0 gives just "1". In the id the dot becomes a
  // hyphen, so verse 5 is "sb-2-1-5".
  const place = canto ? `${canto}.${chapter}` : String(chapter);
  // The defaults build on each other from left to right: a missing Russian or Hindi text falls
  // back to English, and a missing English one to an empty string.
  return verses.map(({ verse, translations: { en = "", ru = en, hi = en } }) => ({
    id: `${code}-${place.replace(".", "-")}-${verse}`,
    kind: "verse",
    title: {
      en: `${name.en} ${place}.${verse}`,
      ru: `${name.ru} ${place}.${verse}`,
      hi: `${name.hi} ${place}.${verse}`,
    },
    text: { en, ru, hi },
    url: `/library/verses?bookCode=${code}&canto=${canto}&chapter=${chapter}&verse=${verse}`,
    metadata: { bookCode: code, canto, chapter, verse },
  }));
}
