import { id, type Json, list, number, text } from "core/api/records";
import type { Language } from "core/language/languages";

/** Formats a chapter's number: "5", or "2.5" in a book with cantos. */
export const nameChapter = ({ canto = 0, chapter }: { canto?: number; chapter: number }): string =>
  canto > 0 ? `${canto}.${chapter}` : String(chapter);

/** Languages of the scriptures. */
export type ReadingLanguage = "ru" | "en";

export const toReadingLanguage = (language: Language): ReadingLanguage => (language === "ru" ? "ru" : "en");

export const otherLanguage = (language: ReadingLanguage): ReadingLanguage =>
  language === "ru" ? "en" : "ru";

type Named = Partial<Pick<ScriptureBook, "name_ru" | "name_en" | "description_ru" | "description_en">>;

export const getBookTitle = ({ name_ru = "", name_en = "" }: Named, language: Language): string =>
  language === "ru" ? name_ru || name_en : name_en || name_ru;

export const getBookDescription = (book: Named, language: Language): string => {
  const { description_ru = "", description_en = "" } = book;
  return getBookTitle({ name_ru: description_ru, name_en: description_en }, language);
};

export type ScriptureBook = ReturnType<typeof readBooks>[number];
export const readBooks = (books: Json) =>
  list(Array.isArray(books) ? books : books.items, (book) => ({
    /** Identifies the book in URLs and stored positions, for example "bg". */
    code: text(book.code),
    name_ru: text(book.name_ru),
    name_en: text(book.name_en),
    description_ru: text(book.description_ru),
    description_en: text(book.description_en),
  }));

export type ScriptureChapter = ReturnType<typeof readChapters>[number];
export const readChapters = (chapters: Json) =>
  list(chapters, ({ canto, chapter, chapter_title }) => ({
    /** 0 in books without cantos. In the others the chapter numbers restart in each canto. */
    canto: number(canto),
    chapter: number(chapter),
    chapter_title: text(chapter_title),
  }));

export type ScriptureVerse = ReturnType<typeof readVerses>[number];

/** Books come from several sources, which use different field names. */
export const readVerses = (verses: Json, language = "") =>
  list(verses, (verse) => ({
    id: id(verse.id),
    /** Number in the book: "12", or "12-13" for a combined verse. */
    verse: text(verse.verse) || text(verse.number),
    /** Language of the verse, which can differ from the requested one. */
    language: text(verse.language) || language,
    devanagari: firstText(verse.devanagari, verse.text_sanskrit),
    transliteration: firstText(verse.transliteration, verse.translit),
    translation: firstText(verse.translation, verse.translation_ru, verse.translation_en, verse.text),
    purport: firstText(verse.purport, verse.purport_ru, verse.purport_en, verse.commentary),
  }));

const firstText = (...candidates: unknown[]): string =>
  candidates.map(text).find((candidate) => candidate.trim()) ?? "";
