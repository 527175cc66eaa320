import { existsSync, readdirSync, readFileSync } from "node:fs";
import type { Page } from "playwright-core";

/**
 * Reads the route names from the features' routes.ts. Reversed, so that the quiz is first, because its state expires.
 */
export function listRoutes(): string[] {
  const files = readdirSync("features").map((feature) => `features/${feature}/routes.ts`);
  const texts = files.filter((file) => existsSync(file)).map((file) => readFileSync(file, "utf8"));
  const names = [...texts.join().matchAll(/^ {2}([A-Z]\w+): \{/gm)].map(([, name = ""]) => name);
  return [...new Set(names)].filter((name) => name !== "Portal").reverse();
}

/** Opens a screen and returns the time until its visible content stops changing. */
export async function openScreen(page: Page, name: string, parameters?: object, calm = 500): Promise<number> {
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.keyboard.press("Escape"); // an open dialog would cover the next screen
  await page.evaluate(() => selvara.open("Portal"));
  await page.waitForFunction(() => selvara.current() === "Portal");
  await page.waitForTimeout(300);
  return page.evaluate(
    async ([name, parameters, calm]) => {
      const begin = performance.now();
      let last = begin;
      const observer = new MutationObserver((changes) => {
        const isSeen = changes
          .flatMap(({ target, addedNodes }) => (addedNodes.length > 0 ? [...addedNodes] : [target]))
          .some((node) => {
            // Ignores changes that aren't visible: below the screen, behind other elements or outside the window.
            const element = node instanceof Element ? node : node.parentElement;
            const place = element?.getBoundingClientRect();
            if (!place) return false;
            const x = (Math.max(place.left, 0) + Math.min(place.right, innerWidth)) / 2;
            const y = (Math.max(place.top, 0) + Math.min(place.bottom, innerHeight)) / 2;
            return element?.contains(document.elementFromPoint(x, y));
          });
        if (isSeen) last = performance.now();
      });
      observer.observe(document.body, { subtree: true, childList: true });
      (selvara.open as (name: string, parameters?: object) => void)(name, parameters);
      while (
        performance.now() < begin + 8000 &&
        (performance.now() < last + calm || document.querySelector("[role=progressbar]:not([aria-valuenow])"))
      )
        await new Promise((resolve) => setTimeout(resolve, 50));
      observer.disconnect();
      return last - begin;
    },
    [name, parameters, calm] as const,
  );
}
