import type { Locator, Page } from "@playwright/test";

type Click = Locator["click"];

declare global {
  /** Position and time of the last click on this page. */
  var lastClick: { x: number; y: number; time: number } | undefined;
}

/**
 * The app ignores a quick second press in the same place, as an accidental double tap. Tests are faster than users,
 * so their clicks wait in that case.
 */
export async function pressLikeAPerson(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const remember = ({ clientX: x, clientY: y }: MouseEvent) => {
      globalThis.lastClick = { x, y, time: performance.now() };
    };
    addEventListener("click", remember, { capture: true });
  });
  const locators: { click: Click; isPatient?: true } = Object.getPrototypeOf(page.locator("body"));
  if (locators.isPatient) return;
  const { click } = locators;
  locators.isPatient = true;
  locators.click = async function (this: Locator, options) {
    // Background tabs don't animate, and users only click in the visible one.
    if (this.page().context().pages().length > 1) await this.page().bringToFront();
    const last = await readLastClick(this.page());
    if (last && last.age < 700) {
      // A click with `force` is executed even as a trial.
      if (!options?.force) await click.call(this, { ...options, trial: true });
      const box = await this.boundingBox();
      const isNear = box && Math.hypot(box.x + box.width / 2 - last.x, box.y + box.height / 2 - last.y) < 40;
      if (isNear) await this.page().waitForTimeout(700 - last.age);
    }
    await click.call(this, options);
  };
}

/** Undefined if the page is navigating. */
const readLastClick = (page: Page) =>
  page
    .evaluate(() => {
      const last = globalThis.lastClick;
      return last && { ...last, age: performance.now() - last.time };
    })
    .catch(() => undefined);
