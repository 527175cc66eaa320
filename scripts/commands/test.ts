import { execFileSync } from "node:child_process";
import { buildForBrowser } from "../browserBuild";
import { runChecks } from "../checks";
import { findChromium } from "../chromium";
import { finish, step } from "../steps";
import { runJest, runTool, UserError } from "../tools";

export async function run(names: string[]) {
  await runTests(names);
  finish();
}

/** Runs all tests, or those of the named areas and files. */
export async function runTests(names: string[] = []): Promise<void> {
  const isWhole = names.length === 0;
  const { patterns, hasJourneys } = findTests(names);
  let settings = {};
  const prepare = async () => {
    const build = buildForBrowser(isWhole ? "web" : "draft");
    const [WEB_ROOT, CHROMIUM] = await Promise.all([build, findChromium()]);
    settings = { WEB_ROOT, CHROMIUM };
    return { isGood: true, output: "" };
  };
  const [isReady] = await Promise.all([
    hasJourneys && step("app and browser", prepare),
    isWhole && runChecks(),
  ]);
  // Skips the path of the project folder, which may contain the same name.
  const files = patterns.map((pattern) => `${process.cwd().replace(/\W/g, ".")}.*${pattern}`);
  await step("unit tests", () => runJest(files));
  // Node 20 can deadlock while it starts Playwright's TypeScript loader. No journey is silent for this long.
  const longestSilence = 180_000;
  const work = () =>
    runTool("playwright", ["test", "--config=e2e", ...files], { settings, isLive: true, longestSilence });
  if (isReady) await step("journeys", work);
}

/**
 * The name of a folder stands for all tests in it, any other name for the files that contain it. Rejects unknown names,
 * so that a typo doesn't look like a passed test.
 */
function findTests(names: string[]): { patterns: string[]; hasJourneys: boolean } {
  const list = ["ls-files", "-co", "--exclude-standard", "*.test.ts", "*.test.tsx"];
  const files = execFileSync("git", list, { encoding: "utf8" }).split("\n");
  let hasJourneys = names.length === 0;
  const patterns = names.map((name) => {
    const pattern = files.some((file) => file.includes(`/${name}/`)) ? `/${name}/` : name;
    const matching = files.filter((file) => new RegExp(pattern, "i").test(`/${file}`));
    if (matching.length === 0) throw new UserError(`No test file matches "${name}".`);
    const isTried = matching.some((file) => file.startsWith("e2e/"));
    if (!isTried) console.log(`"${name}" has unit tests only.`);
    hasJourneys ||= isTried;
    return pattern;
  });
  return { patterns, hasJourneys };
}
