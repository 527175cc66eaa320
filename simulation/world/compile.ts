import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import path from "node:path";
import { transformAsync } from "@babel/core";

const folder = path.resolve("build/simulation/compiled");
const hasComponents = /\buse[A-Z]\w*\(|<[A-Z]/;

/**
 * Runs the React Compiler on a file, as real builds do: without it components render and effects run far more often. It is slow,
 * so the result is cached until the file changes. The first run takes a minute.
 */
export async function compile(file: string): Promise<string> {
  const code = readFileSync(file, "utf8");
  if (!hasComponents.test(code)) return code;
  const mark = `// ${createHash("sha1").update(code).digest("hex")}\n`;
  const place = path.join(folder, path.relative("", file));
  const kept = existsSync(place) ? readFileSync(place, "utf8") : "";
  if (kept.startsWith(mark)) return kept;

  const compiled = await transformAsync(code, {
    filename: file,
    configFile: false,
    babelrc: false,
    plugins: ["babel-plugin-react-compiler"],
    parserOpts: { plugins: ["typescript", "jsx"] },
    comments: false,
  });
  const text = mark + compiled?.code;
  mkdirSync(path.dirname(place), { recursive: true });
  writeFileSync(place, text);
  return text;
}
