/*
 * Checks how the portal is entered and moved through: by swipes between services and widgets, by a
 * screen that hands over to it, and by links to a service. The pages are steered both by the mouse
 * and by the app's own global functions, and the current screen's name is read back from the app.
 * The second test closes the service "cafe" first, as its links must then end at the portal with
 * the given message.
 */
import type { Page } from "@playwright/test";
import { holdAnswer } from "./answers";
import { expect, t, test } from "./fixtures";

const current = (page: Page) => page.evaluate(() => globalThis.selvara.current());

async function swipe(page: Page, from: number, to: number) {
  // The movement is split into steps, so that the page sees a drag and not a single jump. From 300
  // to 100 the finger goes left, which leads to the widgets.
  await page.mouse.move(from, 150);
  await page.mouse.down();
  await page.mouse.move(to, 150, { steps: 5 });
  await page.mouse.up();
}

test("a finger moves between the services and the widgets, and opens nothing on its way", async ({
  person,
}) => {
  const { page, open } = await person();
  const tile = page.getByRole("button", { name: new RegExp(`^${t("portal.folderLabels.content")}`) });
  await expect(tile).toBeInViewport();
  await swipe(page, 300, 100);
  await expect(page.getByText(t("portal.widgets.returnHint"))).toBeVisible();
  await expect(tile).toHaveCount(0);
  await swipe(page, 100, 300);
  await expect(page.getByText(t("portal.headerHint"))).toBeVisible();
  // A ratio of 1 asks for the whole tile, so a swipe that stops halfway doesn't pass.
  await expect(tile).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole("dialog")).toHaveCount(0);

  // Not by the fixture's own "open": this screen hands over to the portal at once.
  await page.evaluate(() => globalThis.selvara.open("WidgetSelection", { source: "test" }));
  await expect(page.getByText(t("portal.widgets.returnHint"))).toBeVisible();
  await open("Portal", { resetToGridAt: Date.now() });
  await expect(tile).toBeInViewport({ ratio: 1 });
});

test("a link opens the portal at a service, and a closed one says why however fast the link is", async ({
  person,
  control,
}) => {
  const message = "Печь остыла до четверга";
  await control("service", { serviceId: "cafe", visible: false, message });
  const { page } = await person();
  await page.goto("/portal/news");
  await expect.poll(() => current(page)).toBe("NewsHome");
  await page.goBack();
  await expect(page.getByText(t("portal.headerHint"))).toBeVisible();
  await expect(page).toHaveURL(/\/portal$/);

  await page.evaluate(() => globalThis.selvara.open("Portal", { initialTab: "cafe" }));
  await expect(page.getByRole("alertdialog")).toContainText(message);
  expect(await current(page)).toBe("Portal");
  await page.getByRole("alertdialog").getByRole("button").click();

  // Here the link is faster than the answer about closed services, which is held back until the
  // page has loaded. The message must still appear.
  const visibility = await holdAnswer(page, "**/api/system/portal-services-visibility");
  await page.goto("/portal/cafe");
  await visibility.release();
  await expect(page.getByRole("alertdialog")).toContainText(message);
  expect(await current(page)).toBe("Portal");
});
