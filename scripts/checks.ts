/*
 * Runs the static checks side by side and reports each as a step with an Outcome. Checks written
 * in this project return lists of faults, which report turns into an Outcome, while lint and types
 * run as separate tools.
 */
import { stripVTControlCharacters } from "node:util";
import { findGuideFaults } from "./guides";
import { findImportFaults } from "./imports";
import { findUnknownRequests } from "./requests";
import { step } from "./steps";
import { findTextFaults, languages, readTexts } from "./texts";
import { type Outcome, runTool } from "./tools";

/** Fast checks that don't run the app. With folders given, lint and types only report on those. */
export async function runChecks(folders: string[] = []): Promise<void> {
  const lint = ["check", "--error-on-warnings", "--colors=off", ...folders];
  await Promise.all([
    step("texts", async () => report(findTextFaults(readDictionaries()))),
    step("imports between folders", async () => report(findImportFaults())),
    step("requests", async () => report(findUnknownRequests())),
    step("names in the guides", async () => report(findGuideFaults())),
    step("lint", () => runTool("biome", lint)),
    step("types for phones", () => checkTypes("tsconfig.json", folders)),
    step("types for browsers", () => checkTypes("tsconfig.web.json", folders)),
  ]);
}

async function checkTypes(config: string, folders: string[]): Promise<Outcome> {
  // Only the pretty format names missing arguments.
  const outcome = await runTool("tsc", ["-p", config, "--pretty"]);
  // The pretty format adds colour codes, which would hide the paths from the pattern and from
  // startsWith below.
  const output = stripVTControlCharacters(outcome.output);
  if (outcome.isGood || folders.length === 0) return { ...outcome, output };
  // Splits only before a header such as "app/a.ts:3:5 - error", so the code lines below it stay
  // with their error. The compiler still checks the whole project, and errors outside the given
  // folders are dropped here.
  const faults = output.split(/\n(?=\S+:\d+:\d+ - error)/);
  return report(faults.filter((fault) => folders.some((folder) => fault.startsWith(folder))));
}

/**
 * An empty list of faults means success.
 */
const report = (faults: string[]): Outcome => ({ isGood: faults.length === 0, output: faults.join("\n") });

const readDictionaries = () =>
  Object.fromEntries(languages.map((language) => [language, readTexts(language)]));
