/*
 * Runs the speed measurements one after another in one browser and prints the lines of each part
 * as soon as it is done. The parts share the same browser build, and the browser closes even if a
 * measurement fails.
 */
import { chromium } from "playwright-core";
import { compareConversations } from "../bench/conversations";
import { scrollLists } from "../bench/lists";
import { openScreens } from "../bench/screens";
import { compareStart } from "../bench/start";
import { buildForBrowser } from "../browserBuild";
import { browserOptions, findChromium } from "../chromium";

/**
 * The keys are the words accepted on the command line, and their order is the order of the runs.
 */
const parts = {
  start: compareStart,
  conversations: compareConversations,
  screens: openScreens,
  lists: scrollLists,
};

/** Measures speed as on a five-year-old phone. `npm run bench lists` only runs that part. */
export async function run(wanted: string[]) {
  const webRoot = await buildForBrowser();
  const browser = await chromium.launch({ executablePath: await findChromium(), args: browserOptions });
  try {
    for (const [name, measure] of Object.entries(parts)) {
      if (wanted.length > 0 && !wanted.includes(name)) continue;
      console.log((await measure(browser, webRoot)).join("\n"));
    }
  } finally {
    await browser.close();
  }
}
