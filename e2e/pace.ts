import type { Locator, Page } from "@playwright/test";

type Click = Locator["click"];

declare global {
  /** Where and when this page was clicked last. */
  var lastClick: { x: number; y: number; time: number } | undefined;
}

/**
 * People look at a new screen before they press the same spot again. A journey is faster, and the app would take its second
 * press for a slip of the finger: so its clicks wait there, and only there.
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
    // Of several tabs people press in the one that they see. In those behind it nothing moves.
    if (this.page().context().pages().length > 1) await this.page().bringToFront();
    const last = await readLastClick(this.page());
    if (last && last.age < 700) {
      // A forced click is a real one, on trial too.
      if (!options?.force) await click.call(this, { ...options, trial: true });
      const box = await this.boundingBox();
      const isNear = box && Math.hypot(box.x + box.width / 2 - last.x, box.y + box.height / 2 - last.y) < 40;
      if (isNear) await this.page().waitForTimeout(700 - last.age);
    }
    await click.call(this, options);
  };
}

/** None on a page that is just making way for another. */
const readLastClick = (page: Page) =>
  page
    .evaluate(() => {
      const last = globalThis.lastClick;
      return last && { ...last, age: performance.now() - last.time };
    })
    .catch(() => undefined);
