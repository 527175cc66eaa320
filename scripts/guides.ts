/*
 * Compares the names quoted in the guides with the files and words of the code. Words are
 * collected from the whole text of the code files, so a name in a comment counts as well.
 */
import { existsSync, readFileSync } from "node:fs";
import path from "node:path";
import { folders, listCode } from "./imports";

const guides = ["README.md", "CONTRIBUTING.md", "core/README.md", "server/README.md", "e2e/agreed/README.md"];

/** Names of files and functions in the guides that don't exist any more. */
export function findGuideFaults(): string[] {
  const code = folders.flatMap((folder) => listCode(folder)).map((file) => readFileSync(file, "utf8"));
  const names = new Set(code.flatMap((text) => text.match(/[\w$]+/g) ?? []));
  return guides.flatMap((guide) => {
    // Removes fenced blocks first, as their backticks would be mistaken for quotes.
    const text = readFileSync(guide, "utf8").replace(/^```.*?^```/gms, "");
    const quotes = Array.from(text.matchAll(/`([^`]+)`/g), ([, quote = ""]) => quote);
    const areLost = quotes.filter((quote) => !isKnown(quote, guide, names));
    return areLost.map((quote) => `${guide} names \`${quote}\`, which doesn't exist`);
  });
}

function isKnown(quote: string, guide: string, names: Set<string>): boolean {
  if (/^np[mx] /.test(quote)) return true;
  const places = [quote, `${quote}.ts`, `${quote}.tsx`, path.join(path.dirname(guide), quote)];
  if (places.some((place) => existsSync(place))) return true;
  const isPath = folders.some((folder) => quote.startsWith(`${folder}/`));
  const words = quote.replace(/"[^"]*"/g, "").match(/[A-Za-z]\w*/g) ?? [];
  // A path into a code folder must exist as a file. Anything else passes if all its words occur in
  // the code: `runChecks(folders)` needs both, while text in double quotes is ignored.
  return !isPath && words.every((word) => names.has(word));
}
