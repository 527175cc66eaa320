import { joinTexts, readWords } from "core/words";
import english from "../../i18n/en";
import hindi from "../../i18n/hi";
import russian from "../../i18n/ru";
import { namesOf, readCity } from "../outside/placeNames";
import type { Database } from "./database";

/** Version of the search index. Increase it when `toSearchText` changes: servers then reindex their records. */
const edition = 6;

/**
 * The text for a record's search column (full-text search). Users search in any of the languages, so add places
 * through `namesIn` and stored values through `labelsOf`.
 */
export const toSearchText = (texts: (string | undefined)[]): string => joinTexts(texts);

/** All names of a place and of the areas it lies in: "Vrindavan, India". */
export const namesIn = (place = ""): string[] => [place, ...[place, ...place.split(",")].flatMap(namesOf)];

export type Texts = typeof english;
const languages = [english, russian, hindi] as unknown as Texts[];

/** The labels of a stored value in all languages: `labelsOf(({ travel }) => travel.themes, "rishikesh")`. */
export const labelsOf = (find: (texts: Texts) => Record<string, string>, value = ""): string[] =>
  languages.flatMap((texts) =>
    Object.entries(find(texts)).flatMap(([name, text]) => (name === value ? text : [])),
  );

/**
 * The reverse of `labelsOf`: the stored value for a typed label, allowing for one typo. Other texts are returned as
 * typed.
 */
export function readLabel(find: (texts: Texts) => Record<string, string>, typed: string): string {
  const wanted = readWords(typed).join(" ");
  const known = languages.flatMap((texts) => Object.entries(find(texts)));
  const isMeant = (isSame: (name: string) => boolean) =>
    known.find((names) => names.some((name) => isSame(readWords(name).join(" "))))?.[0];
  return isMeant((name) => name === wanted) ?? isMeant((name) => isNearly(name, wanted)) ?? typed;
}

/** Whether two words of more than three letters differ in one letter, replaced or missing. */
function isNearly(one: string, other: string): boolean {
  const [shorter, longer] = [one, other].sort((a, b) => a.length - b.length) as [string, string];
  let same = 0;
  while (same < shorter.length && shorter[same] === longer[same]) same++;
  const isRestSame = [same, same + 1].some((rest) => shorter.slice(rest) === longer.slice(same + 1));
  return shorter.length > 3 && isRestSame;
}

/** SQL condition: the column contains all words of `input.words`, in any order. */
export const matchesSearch = (column: string, words: string): string =>
  `NOT EXISTS (SELECT 1 FROM json_each(${words}) WHERE NOT instr(${column}, value))`;

/**
 * JSON list of the column's cities that match what was typed, for `IN (SELECT value FROM json_each(?))`; null for
 * all.
 */
export function findCities(db: Database, table: string, column: string, typed: string): string | null {
  if (!typed.trim()) return null;
  const rows = db.all<{ city: string }>(`SELECT DISTINCT ${column} AS city FROM ${table}`);
  const isMeant = readCity(typed);
  return JSON.stringify(rows.map(({ city }) => city).filter((city) => city && isMeant(city)));
}

/**
 * SQL order for lists from all over the world: the reader's own city first, then offers by users of the same
 * language. By default, the city is that of the joined user.
 */
export const localFirst = (reader: string, town = "users.town"): string => {
  const own = (what: string) => `(SELECT ${what} FROM users AS reader WHERE id = ${reader})`;
  return `${town} = ${own("nullif(town, '')")} DESC, users.profile ->> 'language' = ${own("profile ->> 'language'")} DESC`;
};

/** Reindexes a table's search texts once after each change of `edition`. */
export function reindexSearch(db: Database, table: string, renew: () => void) {
  db.exec(
    "CREATE TABLE IF NOT EXISTS word_editions (name TEXT PRIMARY KEY, edition INTEGER NOT NULL) WITHOUT ROWID",
  );
  const kept = db.get<{ edition: number }>("SELECT edition FROM word_editions WHERE name = ?", table);
  if (kept?.edition === edition) return;
  db.transact(() => {
    renew();
    db.run("INSERT OR REPLACE INTO word_editions (name, edition) VALUES (?, ?)", table, edition);
  });
}
