import type { Page } from "playwright-core";

/** Highest amount of script before the log-in, in KiB. Determines the waiting time with a poor connection. */
export const scriptMark = 260;

/** Size of all scripts that the page has loaded so far, in KiB as transferred. */
export async function readScriptSize(page: Page): Promise<number> {
  const bytes = await page.evaluate(() =>
    (performance.getEntriesByType("resource") as PerformanceResourceTiming[])
      .filter(({ initiatorType }) => initiatorType === "script")
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  );
  return Math.round(bytes / 1024);
}
