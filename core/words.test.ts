/*
 * Runs the local search over a table of typed texts, candidate texts and expected outcomes. The
 * candidates are passed as separate arguments, so the terms of one search may be found in
 * different ones, as "мед чай" shows.
 */
import { createSearch } from "./words";

test.each<[string, (string | undefined)[], boolean]>([
  ["ветров ИЛЬЯ", ["Илья Ветров"], true],
  ["илья орлов", ["Илья Ветров"], false],
  ["мед чай", ["Чай", undefined, "с мёдом"], true],
  [" @anna", ["anna.belova"], true],
  ["а", ["Борис", "Москва"], false],
  ["а", ["Белова", "Анна"], true],
  ["санкт петербург", ["Санкт-Петербург"], true],
  ["Srila", ["Śrīla Prabhupāda"], true],
  ["फोटो", ["फ़ोटोग्राफ़ी"], true], // many users omit the dot
  ["की", ["कु"], false], // vowel signs aren't accents
  ["🙏", ["Харе Кришна 🙏"], true],
  ["100%", ["Скидка 10"], false],
  ["", [], true],
])("searching “%s” in %j: %s", (typed, texts, isFound) => {
  expect(createSearch(typed)(...texts)).toBe(isFound);
});
