/*
 * Checks town detection in Russian, English and Hindi questions: "в Москве" gives "Moscow", while
 * the bare "Москва" lacks a preposition and gives undefined.
 */
import { findNamedTown } from "./namedTown";

test.each([
  ["Найди кафе в Москве", "Moscow"],
  ["Где поесть в Казани?", "Kazan"],
  ["Кафе в Санкт-Петербурге", "Saint Petersburg"],
  ["Что есть в Нижнем Новгороде", undefined],
  ["Find a cafe in New York, please", "New York"],
  ["मॉस्को में कैफ़े", "Moscow"],
  ["Что сказано в Гите о страхе?", undefined],
  ["Is there joy in love?", undefined],
  ["Москва", undefined],
])("%s asks about %s", (question, town) => {
  expect(findNamedTown(question)).toBe(town);
});
