import type { Page } from "@playwright/test";

declare global {
  var endSplash: () => void;
}

/** Ends the splash screen, normally shown for 1.5 seconds, as soon as the app has started. */
export const skipSplash = (page: Page) =>
  page.addInitScript(() => {
    Object.defineProperty(performance, "timeOrigin", { value: Date.now() - 1500, configurable: true });
  });

/** Keeps the splash screen visible after the next loads, until `endSplash` is called in the page. */
export const holdSplash = (page: Page) =>
  page.addInitScript(() => {
    // With a `timeOrigin` in the future, its timer takes the whole 1.5 seconds, by which it is recognised.
    Object.defineProperty(performance, "timeOrigin", { value: Date.now() + 60_000 });
    const start = setTimeout;
    const startOthers = (act: (...values: unknown[]) => void, delay?: number, ...values: unknown[]) => {
      if (delay !== 1500) return start(act, delay, ...values);
      globalThis.endSplash = () => act(...values);
    };
    globalThis.setTimeout = startOthers as typeof setTimeout;
  });
