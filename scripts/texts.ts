import { existsSync, readdirSync, readFileSync, writeFileSync } from "node:fs";
import { UserError } from "./tools";

type Texts = { [name: string]: string | Texts };

const placeholder = /\{\{\s*([\w.]+)/g;
const pluralForm = /_(zero|one|two|few|many|other)$/;
/** Read the same in every language. */
const names =
  /Google|Telegram|Instagram|Zoom|YouTube|Selvara|Zevo|Connect|Zovad|Zoradoz Ozoz|Dezada ze Duzad|English|name@example\.com|Online MVP/g;
const ownLetters: Record<string, RegExp> = { ru: /\p{Script=Cyrillic}/u, hi: /\p{Script=Devanagari}/u };

export const languages = ["ru", "en", "hi"];

const listFiles = (language: string) =>
  readdirSync(`i18n/${language}`).filter((name) => name.endsWith(".json"));

/** Large sections stand in several files: "portal-home.json" and "portal-zevo.json" are both "portal". */
const sectionOf = (file: string) => file.replace(/(-.*)?\.json$/, "");

function readFile(file: string): Texts {
  const words = readFileSync(`i18n/${file}`, "utf8");
  try {
    return JSON.parse(words);
  } catch (error) {
    throw new UserError(`i18n/${file} can't be read: ${(error as Error).message}`);
  }
}

/** The file that holds a text, or should. Every language has the same files. */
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

/** Every text of one language by its whole key ("cafe.form.city"), as its screens ask for it. */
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
  /** What the text is filled with: {{name}}. */
  values: Set<string>;
  /** Its endings by number, where it has any. */
  forms: Set<string>;
}

/** A text with an "_other" form is asked for without its ending; the language picks the form by `count`. */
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

/** Every language has the same texts, none blank or left in English, filled with the same values, in all the plural forms it knows. */
export function findTextFaults(dictionaries: Record<string, Map<string, string>>): string[] {
  const list = (names: Iterable<string>) => [...names].sort().join(", ") || "nothing";
  const faults: string[] = [];
  const joined = Object.entries(dictionaries).map(([language, texts]) => {
    const { pluralCategories } = new Intl.PluralRules(language).resolvedOptions();
    return { language, texts: joinPlurals(texts), pluralCategories };
  });
  const names = new Set(joined.flatMap(({ texts }) => [...texts.keys()]));

  for (const name of names) {
    const fillings = new Set<string>();
    for (const { language, texts, pluralCategories } of joined) {
      const text = texts.get(name);
      if (!text) {
        faults.push(`${fileOf(language, name)} lacks ${name}`);
        continue;
      }
      fillings.add(list(text.values));
      const lacking = pluralCategories.filter((form) => !text.forms.has(form));
      if (text.forms.size > 0 && lacking.length > 0)
        faults.push(`${fileOf(language, name)} lacks the plural form "${list(lacking)}" of ${name}`);
    }
    if (fillings.size > 1) faults.push(`${name} is filled with ${[...fillings].join(", or with ")}`);
  }
  for (const [language, texts] of Object.entries(dictionaries))
    for (const [key, words] of texts) {
      if (!words.trim()) faults.push(`${fileOf(language, key)} has a blank ${key}`);
      else if (isForeign(words, language))
        faults.push(`${fileOf(language, key)} has English words in ${key}`);
    }
  return faults;
}

/** Words, but none in the letters of the language: somebody forgot to translate them. */
function isForeign(words: string, language: string): boolean {
  const letters = ownLetters[language];
  const rest = words.replace(/\{.*\}/g, "").replace(names, "");
  return letters !== undefined && !letters.test(words) && /[a-z]{2,}/.test(rest);
}

/** The code that joins the files of a language. */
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

/** New texts reach the app, and the compiler checks their keys and values. */
export function writeTextLists(): void {
  for (const language of languages) write(`i18n/${language}/index.ts`, joinFiles(listFiles(language)));
  write("i18n/texts.d.ts", describeTexts(readTexts("ru")));
}

/** An unchanged file stays untouched, since editors watch it. */
function write(file: string, code: string): void {
  if (!existsSync(file) || readFileSync(file, "utf8") !== code) writeFileSync(file, code);
}
