import { readdirSync, readFileSync, writeFileSync } from "node:fs";

type Texts = { [name: string]: string | Texts };

const placeholder = /\{\{\s*([\w.]+)/g;
const pluralForm = /_(zero|one|two|few|many|other)$/;
/** Read the same in every language. */
const names =
  /Google|Telegram|Instagram|Zoom|YouTube|Selvara|Zevo|Connect|Zovad|Zoradoz Ozoz|Dezada ze Duzad|English|name@example\.com|Online MVP/g;
const ownLetters: Record<string, RegExp> = { ru: /\p{Script=Cyrillic}/u, hi: /\p{Script=Devanagari}/u };

/** Every text of one language by its whole key ("cafe.form.city"), as its screens ask for it. */
export function readTexts(language: string): Map<string, string> {
  const folder = new URL(`../i18n/${language}/`, import.meta.url);
  const texts = new Map<string, string>();
  const add = (key: string, value: string | Texts) => {
    if (typeof value === "string") return texts.set(key, value);
    for (const [name, inner] of Object.entries(value)) add(`${key}.${name}`, inner);
  };
  for (const file of readdirSync(folder).filter((name) => name.endsWith(".json"))) {
    // The portal's texts are one section in several files.
    const section = file.startsWith("portal-") ? "portal" : file.slice(0, -".json".length);
    add(section, JSON.parse(readFileSync(new URL(file, folder), "utf8")));
  }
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
export function findTextFaults(languages: Record<string, Map<string, string>>): string[] {
  const list = (names: Iterable<string>) => [...names].sort().join(", ") || "nothing";
  const faults: string[] = [];
  const joined = Object.entries(languages).map(([language, texts]) => {
    const { pluralCategories } = new Intl.PluralRules(language).resolvedOptions();
    return { language, texts: joinPlurals(texts), pluralCategories };
  });
  const names = new Set(joined.flatMap(({ texts }) => [...texts.keys()]));

  for (const name of names) {
    const fillings = new Set<string>();
    for (const { language, texts, pluralCategories } of joined) {
      const text = texts.get(name);
      if (!text) {
        faults.push(`${language} lacks ${name}`);
        continue;
      }
      fillings.add(list(text.values));
      const lacking = pluralCategories.filter((form) => !text.forms.has(form));
      if (text.forms.size > 0 && lacking.length > 0)
        faults.push(`${language} lacks the plural form "${list(lacking)}" of ${name}`);
    }
    if (fillings.size > 1) faults.push(`${name} is filled with ${[...fillings].join(", or with ")}`);
  }
  for (const [language, texts] of Object.entries(languages))
    for (const [key, words] of texts) {
      if (!words.trim()) faults.push(`${language} has a blank ${key}`);
      else if (isForeign(words, language)) faults.push(`${language} has English words in ${key}`);
    }
  return faults;
}

/** Words, but none in the letters of the language: somebody forgot to translate them. */
function isForeign(words: string, language: string): boolean {
  const letters = ownLetters[language];
  const rest = words.replace(/\{.*\}/g, "").replace(names, "");
  return letters !== undefined && !letters.test(words) && /[a-z]{2,}/.test(rest);
}

/** Lets the compiler check every key and its values. An unchanged file stays untouched, since editors watch it. */
export function writeTextTypes(): void {
  const file = new URL("../i18n/texts.d.ts", import.meta.url);
  const types = describeTexts(readTexts("ru"));
  let present = "";
  try {
    present = readFileSync(file, "utf8");
  } catch {
    // The first time there is none.
  }
  if (types !== present) writeFileSync(file, types);
}
