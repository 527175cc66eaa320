import type { Page, Route } from "@playwright/test";
import { t } from "./texts";

/**
 * Keeps the answer to the page's next request of this address back until it is released. The server has done its part by
 * then. Once released, the page has dealt with it.
 */
export async function holdAnswer(page: Page, address: string | RegExp) {
  const [asked, released, arrived] = [event(), event(), event()];
  await takeNext(page, address, async (route) => {
    const response = await route.fetch();
    asked.happen();
    await released.happened;
    await route.fulfill({ response });
    arrived.happen();
  });
  return {
    isHeld: asked.happened,
    async release() {
      released.happen();
      await arrived.happened;
      await untilQuiet(page);
    },
  };
}

function event() {
  let happen = () => {};
  const happened = new Promise<void>((resolve) => {
    happen = resolve;
  });
  return { happen: () => happen(), happened };
}

/**
 * The server does what the page's next request of this address asks for, and the page never hears of it. What may go out once
 * more by itself then arrives.
 */
export const loseAnswer = (page: Page, address: string | RegExp) =>
  takeNext(page, address, async (route) => {
    await route.fetch();
    await route.abort();
  });

/**
 * The same for what the app sends once more by itself: that is lost too, so people read of it. Unless it `arrives`, the server
 * never hears of it either.
 */
export async function loseAnswers(page: Page, address: string | RegExp, arrives = true) {
  const lost: (string | undefined)[] = [];
  await page.route(address, async (route) => {
    const { "x-request-id": id } = route.request().headers();
    if (lost.length === 2 || (lost.length === 1 && lost[0] !== id)) return route.fallback();
    lost.push(id);
    if (arrives) await route.fetch();
    await route.abort();
  });
}

/** After a lost answer the next press asks first. The user prefers to look whether it went through. */
export async function declineSecond(page: Page, question = t("app.again.title")) {
  await page.getByText(question, { exact: true }).waitFor();
  await page
    .getByRole("button", { name: t("common.cancel"), exact: true })
    .last()
    .click();
  await page.getByText(question, { exact: true }).waitFor({ state: "hidden" });
  // Until the action has ended, Back only says that something is being sent.
  await page.locator("[aria-busy=true]").filter({ visible: true }).first().waitFor({ state: "hidden" });
}

/** Leaves a form whose words aren't needed any more. */
export async function leaveForm(page: Page) {
  await page.goBack();
  await page.getByRole("button", { name: t("app.unsaved.leave"), exact: true }).click();
}

/** Playwright's own `times` ends its watch over the line, and a request that is sent at that moment can hang. */
async function takeNext(page: Page, address: string | RegExp, take: (route: Route) => Promise<void>) {
  let isTaken = false;
  await page.route(address, (route) => {
    if (isTaken) return route.fallback();
    isTaken = true;
    return take(route);
  });
}

/** Nothing on its way, nothing that still changes. What never rests is not waited for. */
export async function untilQuiet(page: Page) {
  const isQuiet = page.evaluate(async () => {
    let changedAt = Date.now();
    const observer = new MutationObserver(() => {
      changedAt = Date.now();
    });
    observer.observe(document, { subtree: true, childList: true, attributes: true, characterData: true });
    await document.fonts.ready;
    while (Date.now() - changedAt < 400 || [...document.images].some(({ complete }) => !complete))
      await new Promise((resolve) => setTimeout(resolve, 50));
    observer.disconnect();
  });
  await Promise.race([
    Promise.all([isQuiet, page.waitForLoadState("networkidle")]),
    page.waitForTimeout(5000),
  ]);
}
