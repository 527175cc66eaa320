/*
 * Checks the messages people get when `Input` refuses a field: in their language, with the field's
 * label, or in general words where it has none, as with `tabId`.
 */
import { Input } from "./input";
import { explain } from "./refusal";
import type { Language } from "./texts";

const refusalOf = (read: () => unknown, language: Language) => {
  try {
    // A value that is accepted by mistake shows up in the comparison instead of passing unnoticed.
    return `Taken: ${read()}`;
  } catch (error) {
    return explain(error as Error, language).error;
  }
};

test.each<[Language, object, (input: Input) => unknown, string]>([
  [
    "ru",
    { karmicName: "я".repeat(400) },
    (input) => input.text("karmicName", 300),
    "Имя: не больше 300 символов",
  ],
  [
    "en",
    { content: "a".repeat(10_001) },
    (input) => input.text("content"),
    "Message: at most 10,000 characters",
  ],
  ["hi", {}, (input) => input.requiredText("city"), "कृपया भरें: शहर"],
  ["en", { tabId: [] }, (input) => input.id("tabId"), "Something that was sent is missing or wrong"],
  [
    "ru",
    { items: [{ name: 5 }] },
    (input) => input.list("items")[0]?.text("name"),
    "Проверьте поле «Название»",
  ],
])("people read in %s what to mend, by the names that they see", (language, sent, read, text) => {
  expect(refusalOf(() => read(new Input(sent)), language)).toBe(text);
});
