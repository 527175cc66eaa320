import { transformFileAsync } from "@babel/core";
import { listChanged } from "./changes";
import type { Outcome } from "./tools";

const caller = { name: "metro", bundler: "metro", platform: "web", supportsReactCompiler: true };

/** Builds stop at a component that the React Compiler doesn't understand. This finds those on the present branch in seconds. */
export async function compileChanged(): Promise<Outcome> {
  const faults: string[] = [];
  for (const file of listChanged("main").filter(isPart))
    await transformFileAsync(file, { caller, code: false }).catch((error: Error) => {
      faults.push(error.message);
    });
  return { isGood: faults.length === 0, output: faults.join("\n\n") };
}

const isPart = (file: string) => /^(app|core|features|platform)\/.*(?<!\.(test|d))\.tsx?$/.test(file);
