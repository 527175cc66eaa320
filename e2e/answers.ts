import type { Page, Route } from "@playwright/test";
import { t } from "./texts";

/**
 * Delays the answer to the page's next request of this URL until `release` is called. The server has already
 * processed the request by then. `release` resolves when the page has handled the answer.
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

/** Lets the server process the page's next request of this URL, but drops the answer. An automatic retry succeeds. */
export const loseAnswer = (page: Page, address: string | RegExp) =>
  takeNext(page, address, async (route) => {
    await route.fetch();
    await route.abort();
  });

/**
 * The same, but drops the automatic retry too, so that the user sees the error. With `arrives` set to false, the
 * requests don't reach the server either.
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

/** After a lost answer, the app asks before sending again. Cancels that question. */
export async function declineSecond(page: Page, question = t("app.again.title")) {
  await page.getByText(question, { exact: true }).waitFor();
  await page
    .getByRole("button", { name: t("common.cancel"), exact: true })
    .last()
    .click();
  await page.getByText(question, { exact: true }).waitFor({ state: "hidden" });
  // Going back would only show a hint while the action is still running.
  await page.locator("[aria-busy=true]").filter({ visible: true }).first().waitFor({ state: "hidden" });
}

/** Leaves a form and discards its changes. */
export async function leaveForm(page: Page) {
  await page.goBack();
  await page.getByRole("button", { name: t("app.unsaved.leave"), exact: true }).click();
}

/**
 * Replaces the `times` option of Playwright's `route`, which unregisters asynchronously: a request sent at that
 * moment can hang.
 */
async function takeNext(page: Page, address: string | RegExp, take: (route: Route) => Promise<void>) {
  let isTaken = false;
  await page.route(address, (route) => {
    if (isTaken) return route.fallback();
    isTaken = true;
    return take(route);
  });
}

/** Waits until there are no requests or changes of the page, for 5 seconds at most. */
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
