import { execFileSync } from "node:child_process";
import { buildForBrowser } from "../browserBuild";
import { runChecks } from "../checks";
import { findChromium } from "../chromium";
import { finish, step } from "../steps";
import { runJest, runTool, UserError } from "../tools";

export async function run(names: string[]) {
  checkNames(names);
  await runTests(names);
  finish();
}

/** Rejects unknown names, so that a typo doesn't look like a passed test. */
function checkNames(names: string[]): void {
  const files = execFileSync("git", ["ls-files", "-co", "--exclude-standard", "*.test.ts", "*.test.tsx"], {
    encoding: "utf8",
  }).split("\n");
  const unknown = names.find((name) => !files.some((file) => new RegExp(name, "i").test(file)));
  if (unknown) throw new UserError(`No test file matches "${unknown}".`);
}

/** Runs all tests, or those whose file path contains one of the names. */
export async function runTests(names: string[] = []): Promise<void> {
  const isWhole = names.length === 0;
  let settings = {};
  const prepare = async () => {
    const build = buildForBrowser(isWhole ? "web" : "draft");
    const [WEB_ROOT, CHROMIUM] = await Promise.all([build, findChromium()]);
    settings = { WEB_ROOT, CHROMIUM };
    return { isGood: true, output: "" };
  };
  const [isReady] = await Promise.all([step("app and browser", prepare), isWhole && runChecks()]);
  // Skips the path of the project folder, which may contain the same name.
  const files = names.map((name) => `${process.cwd().replace(/\W/g, ".")}.*${name}`);
  await step("unit tests", () => runJest(files));
  const journeys = ["test", "--config=e2e", "--pass-with-no-tests", ...files];
  // Node 20 can deadlock while it starts Playwright's TypeScript loader. No journey is silent for this long.
  const longestSilence = 180_000;
  const work = () => runTool("playwright", journeys, { settings, isLive: true, longestSilence });
  if (isReady) await step("journeys", work);
}
