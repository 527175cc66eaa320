/*
 * Pins down how source texts are cleaned and tags are split, by input and expected output.
 */
import { cleanText, parseTags } from "./newsTexts";

// "We found the source: a spring" stays whole despite its colon, because a hint must start a line
// or follow the end of a sentence.
test.each([
  [undefined, ""],
  ["https://example.com/a?b=c", ""],
  ["Подробнее: текст", "текст"],
  ["Читать далее https://example.com", ""],
  ["The end.\nREAD MORE.", "The end."],
  ["Конец. 👉 Источник: https://example.com", "Конец. 👉"],
  ["Back to the source", "Back to the source"],
  ["We found the source: a spring", "We found the source: a spring"],
  ["Resources are the source of joy", "Resources are the source of joy"],
  ["Источники рек", "Источники рек"],
  ["📌 One\n\n\n\n\nTwo  words ✅", "One\n\nTwo words"],
])("%j is shown as %j", (text, shown) => {
  expect(cleanText(text)).toBe(shown);
});

test("splits tags at commas and drops empty ones", () => {
  expect([parseTags(" a, , b "), parseTags("")]).toEqual([["a", "b"], []]);
});
