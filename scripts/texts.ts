import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { UserError } from "./tools";

type Texts = { [name: string]: string | Texts };

const placeholder = /\{\{\s*([\w.]+)/g;
const pluralForm = /_(zero|one|two|few|many|other)$/;
/** Spelled the same in every language. */
const names =
  /Google|Telegram|Instagram|Zoom|YouTube|Selvara|Zevo|Connect|Zovad|Zoradoz Ozoz|Dezada ze Duzad|English|name@example\.com|Online MVP/g;
const ownLetters: Record<string, RegExp> = { ru: /\p{Script=Cyrillic}/u, hi: /\p{Script=Devanagari}/u };

export const languages = ["ru", "en", "hi"];

const listFiles = (language: string) =>
  readdirSync(`i18n/${language}`).filter((name) => name.endsWith(".json"));

/** Large sections are split: "portal-home.json" and "portal-zevo.json" both belong to "portal". */
const sectionOf = (file: string) => file.replace(/(-.*)?\.json$/, "");

function readFile(file: string): Texts {
  const words = readFileSync(`i18n/${file}`, "utf8");
  try {
    return JSON.parse(words);
  } catch (error) {
    throw new UserError(`Failed to read i18n/${file}: ${(error as Error).message}`);
  }
}

/** The file that contains a text, or should. All languages have the same files. */
function fileOf(language: string, key: string): string {
  const [section = "", ...names] = key.split(".");
  const files = listFiles(language).filter((file) => sectionOf(file) === section);
  const has = (file: string) =>
    languages.some((language) => {
      let texts: Texts | string | undefined = readFile(`${language}/${file}`);
      for (const name of names)
        texts = typeof texts === "object" ? (texts[name] ?? texts[`${name}_other`]) : undefined;
      return texts !== undefined;
    });
  return `i18n/${language}/${files.length > 1 ? files.find(has) : `${section}.json`}`;
}

/** All texts of a language by their full keys, such as "cafe.form.city". */
export function readTexts(language: string): Map<string, string> {
  const texts = new Map<string, string>();
  const add = (key: string, value: string | Texts) => {
    if (typeof value === "string") return texts.set(key, value);
    for (const [name, inner] of Object.entries(value)) add(`${key}.${name}`, inner);
  };
  for (const file of listFiles(language)) add(sectionOf(file), readFile(`${language}/${file}`));
  return texts;
}

interface Text {
  /** Names of its placeholders: {{name}}. */
  values: Set<string>;
  /** Suffixes of its plural forms. */
  forms: Set<string>;
}

/** Joins plural forms under their common key. The form is chosen by `count` when the text is used. */
function joinPlurals(texts: Map<string, string>): Map<string, Text> {
  const joined = new Map<string, Text>();
  for (const [key, words] of texts) {
    const base = key.replace(pluralForm, "");
    const isPlural = texts.has(`${base}_other`);
    const name = isPlural ? base : key;
    const text = joined.get(name) ?? { values: new Set(isPlural ? ["count"] : []), forms: new Set() };
    for (const [, value = ""] of words.matchAll(placeholder)) text.values.add(value);
    if (key !== name) text.forms.add(key.slice(name.length + 1));
    joined.set(name, text);
  }
  return joined;
}

export function describeTexts(texts: Map<string, string>): string {
  const lines = Array.from(joinPlurals(texts), ([name, { values }]) => {
    const parameters = Array.from(values, (value) => `${value}: string | number`);
    return `  ${JSON.stringify(name)}: {${parameters.join("; ")}};`;
  });
  return `// Written from i18n/ru by scripts/texts.ts\nexport interface Texts {\n${lines.join("\n")}\n}\n`;
}

/**
 * Checks that all languages have the same texts with the same placeholders and all plural forms, and that none is
 * blank or still in English.
 */
export function findTextFaults(dictionaries: Record<string, Map<string, string>>): string[] {
  const list = (names: Iterable<string>) => [...names].sort().join(", ") || "nothing";
  const faults: string[] = [];
  const joined = Object.entries(dictionaries).map(([language, texts]) => {
    const { pluralCategories } = new Intl.PluralRules(language).resolvedOptions();
    return { language, texts: joinPlurals(texts), pluralCategories };
  });
  const names = new Set(joined.flatMap(({ texts }) => [...texts.keys()]));

  for (const name of names) {
    const placeholders = new Set<string>();
    for (const { language, texts, pluralCategories } of joined) {
      const text = texts.get(name);
      if (!text) {
        faults.push(`${fileOf(language, name)} lacks ${name}`);
        continue;
      }
      placeholders.add(list(text.values));
      const lacking = pluralCategories.filter((form) => !text.forms.has(form));
      if (text.forms.size > 0 && lacking.length > 0)
        faults.push(`${fileOf(language, name)} lacks the plural form "${list(lacking)}" of ${name}`);
    }
    if (placeholders.size > 1)
      faults.push(`${name} has different placeholders in its languages: ${[...placeholders].join(" / ")}`);
  }
  for (const [language, texts] of Object.entries(dictionaries))
    for (const [key, words] of texts) {
      if (!words.trim()) faults.push(`${fileOf(language, key)} has a blank ${key}`);
      else if (isForeign(words, language))
        faults.push(`${fileOf(language, key)} has English words in ${key}`);
    }
  return faults;
}

/** True for text without any letters of the language's own script, which is probably untranslated. */
function isForeign(words: string, language: string): boolean {
  const letters = ownLetters[language];
  const rest = words.replace(/\{.*\}/g, "").replace(names, "");
  return letters !== undefined && !letters.test(words) && /[a-z]{2,}/.test(rest);
}

/** Generates the index.ts that joins a language's files. */
export function joinFiles(files: string[]): string {
  const imports = files.map((file) => `import ${nameOf(file)} from "./${file}";`);
  const sections = Array.from(new Set(files.map(sectionOf)), (section) => {
    const parts = files.filter((file) => sectionOf(file) === section).map((file) => `...${nameOf(file)}`);
    return `  ${section}: { ${parts.join(", ")} },`;
  });
  return `// Written by scripts/texts.ts\n${imports.join("\n")}\n\nexport default {\n${sections.join("\n")}\n};\n`;
}

const nameOf = (file: string) =>
  file.replace(".json", "").replace(/-(.)/g, (_, letter: string) => letter.toUpperCase());

/** Generates the indexes and types of all texts, so that the compiler checks their keys and values. */
export function writeTextLists(): void {
  for (const language of languages) write(`i18n/${language}/index.ts`, joinFiles(listFiles(language)));
  write("i18n/texts.d.ts", describeTexts(readTexts("ru")));
}

/** Leaves unchanged files alone, because watchers would react. */
function write(file: string, code: string): void {
  if (!existsSync(file) || readFileSync(file, "utf8") !== code) writeFileSync(file, code);
}
