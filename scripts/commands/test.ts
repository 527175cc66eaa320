import { buildForBrowser } from "../browserBuild";
import { runChecks } from "../checks";
import { findChromium } from "../chromium";
import { finish, step } from "../steps";
import { runTool } from "../tools";

/** Everything; or, with names, the unit tests and journeys whose files have them in their path. */
export async function run(names: string[]) {
  const isWhole = names.length === 0;
  const settings = { WEB_ROOT: "", CHROMIUM: "" };
  const prepare = async () => {
    settings.WEB_ROOT = await buildForBrowser(isWhole ? "web" : "draft");
    settings.CHROMIUM = await findChromium();
    return "";
  };
  const [isReady] = await Promise.all([step("browser and app", prepare), isWhole && runChecks()]);
  await step("unit tests", () => runTool("jest", ["--silent", "--passWithNoTests", ...names]));
  const journeys = ["test", "--config=e2e", "--pass-with-no-tests", ...names];
  if (isReady) await step("journeys", () => runTool("playwright", journeys, { settings, isLive: true }));
  finish();
}
