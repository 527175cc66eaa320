import { findCity } from "../outside/placeNames";

/** A preposition and a place: "в Москве", "in Moscow". Hindi has postpositions: "मॉस्को में". */
const before = /(?:^|\s)(?:в|во|из|около|под|in|near|from|at)\s+([\p{L}\p{M}-]+)(?:\s+([\p{L}\p{M}-]+))?/giu;
const after = /(?:([\p{L}\p{M}-]+)\s+)?([\p{L}\p{M}-]+)\s+(?:में|के पास)/gu;

/** Russian case endings and their nominatives: "в Казани" is "Казань", "в Москве" "Москва", "в Омске" "Омск". */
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

/** The city that a question names, in any grammatical case. */
export function findNamedTown(question: string): string | undefined {
  const named = [
    ...Array.from(question.matchAll(before), ([, first, second]) => [second && `${first} ${second}`, first]),
    ...Array.from(question.matchAll(after), ([, first, second]) => [first && `${first} ${second}`, second]),
  ].flat();
  const names = named.flatMap((words) => (words ? listNames(words) : []));
  return names.map((name) => findCity(name)?.name).find((city) => city !== undefined);
}
