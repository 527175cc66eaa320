import type { Page } from "playwright-core";

/** What people on poor lines wait for before they can sign in, in KiB of script. */
export const scriptMark = 260;

/** The script that a page has loaded so far, in KiB as it was sent. */
export async function readScriptSize(page: Page): Promise<number> {
  const bytes = await page.evaluate(() =>
    (performance.getEntriesByType("resource") as PerformanceResourceTiming[])
      .filter(({ initiatorType }) => initiatorType === "script")
      .reduce((sum, { encodedBodySize }) => sum + encodedBodySize, 0),
  );
  return Math.round(bytes / 1024);
}
