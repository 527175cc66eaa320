import { joinTexts, readWords } from "core/words";
import english from "../../i18n/en";
import hindi from "../../i18n/hi";
import russian from "../../i18n/ru";
import { namesOf, readCity } from "../outside/placeNames";
import type { Database } from "./database";

/** Goes up when records are to be read in another way. Servers then write anew what they keep of them. */
const edition = 6;

/**
 * What a record says, for the column in which lists search (full-text search). Whoever reads it in another language
 * searches for other words: places go in through `namesIn`, and what the app has a text for through `labelsOf`.
 */
export const wordsOf = (texts: (string | undefined)[]): string => joinTexts(texts);

/** A place by all its names, with those of what lies around it: "Vrindavan, India". */
export const namesIn = (place = ""): string[] => [place, ...[place, ...place.split(",")].flatMap(namesOf)];

export type Texts = typeof english;
const languages = [english, russian, hindi] as unknown as Texts[];

/** What people read for a stored value, in each language: `labelsOf(({ travel }) => travel.themes, "rishikesh")`. */
export const labelsOf = (find: (texts: Texts) => Record<string, string>, value = ""): string[] =>
  languages.flatMap((texts) =>
    Object.entries(find(texts)).flatMap(([name, text]) => (name === value ? text : [])),
  );

/**
 * The other way round: what somebody means who has typed such a text, with a letter wrong perhaps. All else stays as
 * typed.
 */
export function readLabel(find: (texts: Texts) => Record<string, string>, typed: string): string {
  const wanted = readWords(typed).join(" ");
  const known = languages.flatMap((texts) => Object.entries(find(texts)));
  const isMeant = (isSame: (name: string) => boolean) =>
    known.find((names) => names.some((name) => isSame(readWords(name).join(" "))))?.[0];
  return isMeant((name) => name === wanted) ?? isMeant((name) => isNearly(name, wanted)) ?? typed;
}

/** Whether two words of some length differ in one letter, or lack one. */
function isNearly(one: string, other: string): boolean {
  const [shorter, longer] = [one, other].sort((a, b) => a.length - b.length) as [string, string];
  let same = 0;
  while (same < shorter.length && shorter[same] === longer[same]) same++;
  const isRestSame = [same, same + 1].some((rest) => shorter.slice(rest) === longer.slice(same + 1));
  return shorter.length > 3 && isRestSame;
}

/** An SQL condition: all words of `input.words` stand in a column, in any order. */
export const hasWords = (column: string, words: string): string =>
  `NOT EXISTS (SELECT 1 FROM json_each(${words}) WHERE NOT instr(${column}, value))`;

/** Those cities of a column that somebody means, for `IN (SELECT value FROM json_each(?))`; null for all of them. */
export function findCities(db: Database, table: string, column: string, typed: string): string | null {
  if (!typed.trim()) return null;
  const rows = db.all<{ city: string }>(`SELECT DISTINCT ${column} AS city FROM ${table}`);
  const isMeant = readCity(typed);
  return JSON.stringify(rows.map(({ city }) => city).filter((city) => city && isMeant(city)));
}

/**
 * An SQL order for lists that mix the world: the reader's own city comes first, then what people of their language offer.
 * Without a column for it, the city is that of the joined user.
 */
export const ownFirst = (reader: string, town = "users.town"): string => {
  const own = (what: string) => `(SELECT ${what} FROM users AS reader WHERE id = ${reader})`;
  return `${town} = ${own("nullif(town, '')")} DESC, users.profile ->> 'language' = ${own("profile ->> 'language'")} DESC`;
};

/** Does once what searches need of records that are older than their words. */
export function renewWords(db: Database, table: string, renew: () => void) {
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
