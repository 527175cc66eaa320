import type { Browser, Page } from "playwright-core";
import type { Knowing } from "../../e2e/signedIn";

/** Makes this computer about as slow as a phone of five years. */
const slowdown = 4;

/** A small phone on which the app has just been opened. */
export async function openPage(
  browser: Browser,
  address: string,
  storageState?: Knowing,
  isSplashSkipped = true,
): Promise<Page> {
  const context = await browser.newContext({
    storageState,
    locale: "ru",
    viewport: { width: 360, height: 640 },
    isMobile: true,
    hasTouch: true,
  });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  if (isSplashSkipped) await page.addInitScript(skipSplash);
  await page.goto(address);
  return page;
}

/** People see it for a second and a half in any case, counted from here. */
function skipSplash() {
  Object.defineProperty(performance, "timeOrigin", { value: Date.now() - 10_000 });
}

export const middle = (times: number[]) => [...times].sort((a, b) => a - b)[times.length >> 1] ?? 0;

/** Follows a figure that should stay below its mark. */
export const compareMark = (value: number, mark: number) =>
  value > mark ? `, over the mark of ${mark}` : "";
