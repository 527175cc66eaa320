import { readFileSync } from "node:fs";
import path from "node:path";
import type { Words } from "../core/texts";

export interface Book {
  id: number;
  code: string;
  name: Words;
  description: Words;
  chapters: Chapter[];
}

export interface Chapter {
  /** 0 in books that have no cantos. */
  canto: number;
  chapter: number;
  title: Words;
  verses: Verse[];
}

interface Verse {
  id: number;
  /** "3-4" where the book combines two verses. */
  verse: string;
  sanskrit: string;
  /** The translations that exist. */
  translations: Partial<Words>;
  notes: Partial<Words>;
}

export const books: Book[] = [
  {
    id: 1,
    code: "bg",
    name: { en: "Bhagavad-gita", ru: "Бхагавад-гита", hi: "भगवद्गीता" },
    description: {
      en: "Krishna's talk with Arjuna: the Sanskrit, and a summary in our own words",
      ru: "Беседа Кришны с Арджуной: санскрит и пересказ своими словами",
      hi: "कृष्ण और अर्जुन का संवाद: संस्कृत, और हमारे शब्दों में सार",
    },
    chapters: readChapters("gita.txt"),
  },
  {
    id: 2,
    code: "sb",
    name: { en: "Srimad-Bhagavatam", ru: "Шримад-Бхагаватам", hi: "श्रीमद्भागवतम्" },
    description: {
      en: "The first pages of two cantos: the Sanskrit, and a summary in our own words",
      ru: "Первые страницы двух песней: санскрит и пересказ своими словами",
      hi: "दो स्कंधों के पहले पन्ने: संस्कृत, और हमारे शब्दों में सार",
    },
    chapters: readChapters("bhagavatam.txt"),
  },
];

/**
 * Parses a book. Blocks are separated by empty lines. "= 2.1" begins a chapter, here the first one of canto 2, with
 * its title in each language. All other blocks are verses: number, Sanskrit lines, translations and notes.
 */
function readChapters(file: string): Chapter[] {
  const blocks = readFileSync(path.join(__dirname, file), "utf8").trim().split(/\n\n+/);
  const chapters: Chapter[] = [];
  blocks.forEach((block, index) => {
    const [place = "", ...lines] = block.split("\n");
    const [words, notes] = [readWords(lines, ""), readWords(lines, " note")];
    if (place.startsWith("= ")) {
      const [chapter = 0, canto = 0] = place.slice(2).split(".").map(Number).reverse();
      chapters.push({ canto, chapter, title: words as Words, verses: [] });
      return;
    }
    const sanskrit = lines.filter((line) => !/^\w\w( note)?: /.test(line)).join("\n");
    const verse = place.split(".").at(-1) ?? "";
    chapters.at(-1)?.verses.push({ id: index, verse, sanskrit, translations: words, notes });
  });
  return chapters;
}

function readWords(lines: string[], kind: string): Partial<Words> {
  const marked = lines.filter((line) => line.slice(2).startsWith(`${kind}: `));
  return Object.fromEntries(
    marked.map((line) => [line.slice(0, 2), line.slice(kind.length + 4).replaceAll(" ¶ ", "\n\n")]),
  );
}
