import { readdirSync, readFileSync, writeFileSync } from "node:fs";

type Texts = { [name: string]: string | Texts };

const placeholder = /\{\{\s*([\w.]+)/g;
const pluralForm = /_(zero|one|two|few|many|other)$/;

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

export function readPlaceholders(text: string): string[] {
  return [...new Set(Array.from(text.matchAll(placeholder), ([, name]) => name as string))].sort();
}

/** A key with an "_other" form is asked for without its ending; the language picks the form by `count`. */
export function describeTexts(texts: Map<string, string>): string {
  const members = new Map<string, Set<string>>();
  for (const [key, text] of texts) {
    const base = key.replace(pluralForm, "");
    const isPlural = texts.has(`${base}_other`);
    const name = isPlural ? base : key;
    const values = members.get(name) ?? new Set(isPlural ? ["count"] : []);
    for (const value of readPlaceholders(text)) values.add(value);
    members.set(name, values);
  }
  const lines = Array.from(members, ([name, values]) => {
    const parameters = Array.from(values, (value) => `${value}: string | number`);
    return `  ${JSON.stringify(name)}: {${parameters.join("; ")}};`;
  });
  return `// Written from i18n/ru by scripts/texts.ts\nexport interface Texts {\n${lines.join("\n")}\n}\n`;
}

/** Lets the compiler check every key and its values. An unchanged file stays untouched, for the compiler's cache. */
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
