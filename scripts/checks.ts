import { findHouseFaults } from "./house";
import { step } from "./steps";
import { findTextFaults, readTexts, writeTextTypes } from "./texts";
import { type Outcome, runTool } from "./tools";

/** What can be checked without running the app, in seconds. */
export async function runChecks(folders: string[] = []): Promise<void> {
  writeTextTypes();
  const lint = ["check", "--error-on-warnings", "--colors=off", ...folders];
  await Promise.all([
    step("texts", async () => report(findTextFaults(readLanguages()))),
    step("who uses whom", async () => report(findHouseFaults())),
    step("lint", () => runTool("biome", lint)),
    step("types as phones see them", () => runTool("tsc", ["-p", "tsconfig.json"])),
    step("types as browsers see them", () => runTool("tsc", ["-p", "tsconfig.web.json"])),
  ]);
}

const report = (faults: string[]): Outcome => ({ isGood: faults.length === 0, output: faults.join("\n") });

const readLanguages = () =>
  Object.fromEntries(["ru", "en", "hi"].map((language) => [language, readTexts(language)]));
