import { readFileSync } from "node:fs";
import path from "node:path";
import type { FastifyInstance } from "fastify";
import type { ScriptureBook, ScriptureChapter, ScriptureVerse } from "features/library";
import type { Core } from "../core/core";
import { describeVerse } from "./describeVerse";
import { toDevanagari } from "./devanagari";

const books: ScriptureBook[] = [
  { id: 1, code: "bg", name_ru: "Бхагавад-гита (пересказ)", name_en: "Bhagavad-gita (retold)" },
];

interface Verse {
  id: number;
  chapter: number;
  verse: string;
  sanskrit: string;
  retold: Record<string, string>;
}

/** What a reader should know of these words, with every verse. */
const notes: Record<string, string> = {
  en: "A plain summary in our own words, not a translation word for word.",
  ru: "Краткий пересказ своими словами, а не дословный перевод.",
};

const gita = readFileSync(path.join(__dirname, "gita.txt"), "utf8").trim().split(/\n\n+/).map(readVerse);

/** A number, the Sanskrit lines, and a line for each language. */
function readVerse(text: string, index: number): Verse {
  const [place = "", ...lines] = text.split("\n");
  const [chapter, verse = ""] = place.split(".");
  const retold = lines.flatMap((line) => {
    const [, language, words] = /^(\w\w): (.+)$/.exec(line) ?? [];
    return language ? [[language, words]] : [];
  });
  const sanskrit = lines.slice(0, lines.length - retold.length).join("\n");
  return { id: index + 1, chapter: Number(chapter), verse, sanskrit, retold: Object.fromEntries(retold) };
}

/** Scripture to read, alone or together. */
export function library(api: FastifyInstance, { knowledge }: Core) {
  knowledge.add("library", () => passages);

  api.get("/library/books", async () => books);

  api.get("/library/books/:code/chapters", async ({ input }): Promise<ScriptureChapter[]> => {
    const chapters = input.word("code") === "bg" ? new Set(gita.map(({ chapter }) => chapter)) : [];
    return [...chapters].map((chapter) => ({ canto: 0, chapter }));
  });

  api.get("/library/verses", async ({ input }): Promise<ScriptureVerse[]> => {
    const language = input.word("language") || "en";
    const chapter = input.id("chapter");
    if (input.word("bookCode") !== "bg" || !notes[language]) return [];
    return gita
      .filter((verse) => verse.chapter === chapter)
      .map(({ id, verse, sanskrit, retold }) => ({
        id,
        verse,
        devanagari: toDevanagari(sanskrit),
        transliteration: sanskrit,
        translation: retold[language] ?? "",
        purport: notes[language] ?? "",
      }));
  });
}

/** The assistant knows them too. */
const passages = gita.map(({ chapter, verse, retold: { en = "", ru = "", hi = en } }) =>
  describeVerse(chapter, verse, { en, ru, hi }),
);
