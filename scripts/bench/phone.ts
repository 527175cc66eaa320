import type { Browser, Page } from "playwright-core";
import type { BrowserState } from "../../e2e/signedIn";

/** CPU throttling factor that makes a computer about as slow as a five-year-old phone. */
const slowdown = 4;

/** Opens the app in a small phone's viewport. */
export async function openPage(
  browser: Browser,
  address: string,
  storageState?: BrowserState,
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

/** Skips the splash screen, which is shown until 1.5 seconds after `timeOrigin`. */
function skipSplash() {
  Object.defineProperty(performance, "timeOrigin", { value: Date.now() - 10_000 });
}

export const middle = (times: number[]) => [...times].sort((a, b) => a - b)[times.length >> 1] ?? 0;

/** Appended to a figure that should stay below its limit. */
export const compareMark = (value: number, mark: number) =>
  value > mark ? `, over the limit of ${mark}` : "";
