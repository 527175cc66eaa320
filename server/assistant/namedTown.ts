import { findCity } from "../outside/placeNames";

/** What stands before a place: "в Москве", "in Moscow". In Hindi it comes after: "मॉस्को में". */
const before = /(?:^|\s)(?:в|во|из|около|под|in|near|from|at)\s+([\p{L}\p{M}-]+)(?:\s+([\p{L}\p{M}-]+))?/giu;
const after = /(?:([\p{L}\p{M}-]+)\s+)?([\p{L}\p{M}-]+)\s+(?:में|के पास)/gu;

/** "в Казани" speaks of "Казань", "в Москве" of "Москва", "в Омске" of "Омск". */
const endings: [RegExp, string[]][] = [
  [/е$/i, ["а", "", "о"]],
  [/и$/i, ["ь", "я", "и"]],
  [/ы$/i, ["а", "ы"]],
  [/а$/i, ["", "а"]],
];

function listNames(word: string): string[] {
  const [ending, others] = endings.find(([ending]) => ending.test(word)) ?? [];
  return [word, ...(ending && others ? others.map((other) => word.replace(ending, other)) : [])];
}

/** The city that a question asks about, in whichever case it stands there. */
export function findNamedTown(question: string): string | undefined {
  const named = [
    ...Array.from(question.matchAll(before), ([, first, second]) => [second && `${first} ${second}`, first]),
    ...Array.from(question.matchAll(after), ([, first, second]) => [first && `${first} ${second}`, second]),
  ].flat();
  const names = named.flatMap((words) => (words ? listNames(words) : []));
  return names.map((name) => findCity(name)?.name).find((city) => city !== undefined);
}
