import { execFileSync } from "node:child_process";
import { existsSync } from "node:fs";
import { transformFileAsync } from "@babel/core";
import type { Outcome } from "./tools";

const caller = { name: "metro", bundler: "metro", platform: "web", supportsReactCompiler: true };

/** Builds stop at a component that the React Compiler doesn't understand. This finds those on the present branch in seconds. */
export async function compileChanged(): Promise<Outcome> {
  const faults: string[] = [];
  for (const file of listChanged())
    await transformFileAsync(file, { caller, code: false }).catch((error: Error) => {
      faults.push(error.message);
    });
  return { isGood: faults.length === 0, output: faults.join("\n\n") };
}

function listChanged(): string[] {
  const git = (...words: string[]) => execFileSync("git", words, { encoding: "utf8" }).trim();
  const base = git("branch", "--list", "main", "--format=%(refname)") || "HEAD";
  const files = [git("diff", "--name-only", base), git("ls-files", "--others", "--exclude-standard")];
  const isPart = (file: string) => /^(app|core|features|platform)\/.*(?<!\.(test|d))\.tsx?$/.test(file);
  return files.flatMap((lines) => lines.split("\n")).filter((file) => isPart(file) && existsSync(file));
}
