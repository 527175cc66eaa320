/*
 * Checks how texts are turned into code and searched for faults. The dictionaries here are made
 * up, but findTextFaults takes the file names in its messages from the real i18n folders, so the
 * tests must run in the project's root and rely on "chat" being a single file there.
 */
import { describeTexts, findTextFaults, joinFiles } from "./texts";

const texts = (language: Record<string, string>) => new Map(Object.entries(language));
/**
 * Russian needs all four of these plural forms, English only "one" and "other".
 */
const ru = {
  "chat.hello": "Привет, {{name}}",
  "chat.unread_one": "{{count}} письмо",
  "chat.unread_few": "{{count}} письма",
  "chat.unread_many": "{{count}} писем",
  "chat.unread_other": "{{count}} письма",
};
/**
 * Differs from the Russian texts without being at fault: spaces inside the braces are skipped, and
 * "a letter" may omit the count because every plural text gets that value anyway.
 */
const en = {
  "chat.hello": "Hello, {{ name }}",
  "chat.unread_one": "a letter",
  "chat.unread_other": "{{count}} letters",
};

test("declares each text with its values for the compiler", () => {
  expect(describeTexts(texts(ru))).toContain(
    '  "chat.hello": {name: string | number};\n  "chat.unread": {count: string | number};\n}',
  );
});

// Faults are compared in order: missing texts, plural forms and placeholders come first, blank
// texts after them.
test.each([
  ["the same in both", en, []],
  ["a missing text", { ...en, "chat.bye": "Bye" }, ["i18n/ru/chat.json lacks chat.bye"]],
  [
    "a blank text",
    { ...en, "chat.hello": " " },
    [
      "chat.hello has different placeholders in its languages: name / nothing",
      "i18n/en/chat.json has a blank chat.hello",
    ],
  ],
  [
    "another value",
    { ...en, "chat.hello": "Hello, {{who}}" },
    ["chat.hello has different placeholders in its languages: name / who"],
  ],
  [
    "a missing plural form",
    { "chat.hello": en["chat.hello"], "chat.unread_other": "{{count}} letters" },
    ['i18n/en/chat.json lacks the plural form "one" of chat.unread'],
  ],
])("%s", (_, english, faults) => {
  expect(findTextFaults({ ru: texts(ru), en: texts(english) })).toEqual(faults);
});

test("joins all files of a language, including sections that are split into several", () => {
  const code = joinFiles(["garden.json", "portal-home.json", "portal-new-tiles.json"]);
  expect(code).toContain('import garden from "./garden.json";');
  expect(code).toContain("  garden: { ...garden },\n  portal: { ...portalHome, ...portalNewTiles },\n");
});

test("finds English text in other languages, but allows names", () => {
  // "Google" is a listed name, and "QMX" has no two small Latin letters in a row once the
  // placeholder is cut out, so only the title is reported.
  const hi = {
    "chat.title": "Chat history",
    "chat.google": "Google",
    "chat.sum": "QMX {{amount}}",
    "chat.hi": "हिन्दी",
  };
  expect(findTextFaults({ hi: texts(hi), en: texts(hi) })).toEqual([
    "i18n/hi/chat.json has English words in chat.title",
  ]);
});
