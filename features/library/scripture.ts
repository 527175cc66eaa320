import { id, type Json, list, number, text } from "core/api/records";

export interface ScriptureBook {
  id: number;
  /** Names it in addresses and stored places: "bg". */
  code: string;
  name_ru: string;
  name_en: string;
}

export interface ScriptureChapter {
  /** 0 in books without cantos. Others count their chapters anew in each. */
  canto: number;
  chapter: number;
}

export interface ScriptureVerse {
  id: number;
  /** Its number as the book writes it: "12", or "12-13" for two in one. */
  verse: string;
  devanagari: string;
  transliteration: string;
  translation: string;
  purport: string;
}

export const readBooks = (books: Json): ScriptureBook[] =>
  list(books, (book) => ({
    id: id(book.id),
    code: text(book.code),
    name_ru: text(book.name_ru),
    name_en: text(book.name_en),
  }));

export const readChapters = (chapters: Json): ScriptureChapter[] =>
  list(chapters, ({ canto, chapter }) => ({ canto: number(canto), chapter: number(chapter) }));

/** Books came into the library from several hands, each with its own names for the same texts. */
export const readVerses = (verses: Json): ScriptureVerse[] =>
  list(verses, (verse) => ({
    id: id(verse.id),
    verse: text(verse.verse) || text(verse.number),
    devanagari: firstText(verse.devanagari, verse.text_sanskrit),
    transliteration: firstText(verse.transliteration, verse.translit),
    translation: firstText(verse.translation, verse.translation_ru, verse.translation_en, verse.text),
    purport: firstText(verse.purport, verse.purport_ru, verse.purport_en, verse.commentary),
  }));

const firstText = (...candidates: unknown[]): string =>
  candidates.map(text).find((candidate) => candidate.trim()) ?? "";
