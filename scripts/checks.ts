import { findImportFaults } from "./imports";
import { findUnknownRequests } from "./requests";
import { step } from "./steps";
import { findTextFaults, languages, readTexts } from "./texts";
import { type Outcome, runTool } from "./tools";

/** What can be checked without running the app, in seconds. With folders, lint and types tell only of what is there. */
export async function runChecks(folders: string[] = []): Promise<void> {
  const lint = ["check", "--error-on-warnings", "--colors=off", ...folders];
  await Promise.all([
    step("texts", async () => report(findTextFaults(readDictionaries()))),
    step("imports between folders", async () => report(findImportFaults())),
    step("requests", async () => report(findUnknownRequests())),
    step("lint", () => runTool("biome", lint)),
    step("types as phones see them", () => checkTypes("tsconfig.json", folders)),
    step("types as browsers see them", () => checkTypes("tsconfig.web.json", folders)),
  ]);
}

async function checkTypes(config: string, folders: string[]): Promise<Outcome> {
  const outcome = await runTool("tsc", ["-p", config]);
  if (outcome.isGood || folders.length === 0) return outcome;
  const faults = outcome.output.split(/\n(?=\S)/);
  return report(faults.filter((fault) => folders.some((folder) => fault.startsWith(folder))));
}

const report = (faults: string[]): Outcome => ({ isGood: faults.length === 0, output: faults.join("\n") });

const readDictionaries = () =>
  Object.fromEntries(languages.map((language) => [language, readTexts(language)]));
