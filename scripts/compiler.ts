import { transformFileAsync } from "@babel/core";
import { listChanged } from "./changes";
import type { Outcome } from "./tools";

const caller = { name: "metro", bundler: "metro", platform: "web", supportsReactCompiler: true };

/**
 * Runs the React Compiler on files changed in this branch. Its errors would otherwise only show in the much slower
 * builds.
 */
export async function compileChanged(): Promise<Outcome> {
  const faults: string[] = [];
  for (const file of listChanged("main").filter(isPart))
    await transformFileAsync(file, { caller, code: false }).catch((error: Error) => {
      faults.push(error.message);
    });
  return { isGood: faults.length === 0, output: faults.join("\n\n") };
}

const isPart = (file: string) => /^(app|core|features|platform)\/.*(?<!\.(test|d))\.tsx?$/.test(file);
