/*
 * Tests how the portal is entered and left: by swiping between its two pages, by redirects, and by
 * links to a service. The app's own `selvara` object opens screens and reports the current one.
 * For a locked service the tests expect its message in an alert while the portal stays the current
 * screen, even if the visibility answer arrives late.
 */
import type { Page } from "@playwright/test";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

const current = (page: Page) => page.evaluate(() => globalThis.selvara.current());

async function swipe(page: Page, from: number, to: number) {
  // The swipe is horizontal at a height of 150 px. From 300 to 100 it goes left, to the widgets,
  // and from 100 to 300 back to the services.
  await page.mouse.move(from, 150);
  await page.mouse.down();
  await page.mouse.move(to, 150, { steps: 5 });
  await page.mouse.up();
}

test("swiping between services and widgets doesn't open anything", async ({ person }) => {
  const { page, open } = await person();
  const tile = page.getByRole("button", { name: new RegExp(`^${t("portal.folderLabels.content")}`) });
  await expect(tile).toBeInViewport();
  await swipe(page, 300, 100);
  await expect(page.getByText(t("portal.widgets.returnHint"))).toBeVisible();
  await expect(tile).toHaveCount(0);
  await swipe(page, 100, 300);
  await expect(page.getByText(t("portal.headerHint"))).toBeVisible();
  // A ratio of 1 requires the whole tile to be in view, so the check doesn't pass while the page
  // is still sliding in.
  await expect(tile).toBeInViewport({ ratio: 1 });
  await expect(page.getByRole("dialog")).toHaveCount(0);

  // Doesn't use the fixture's `open`, because this screen redirects to the portal immediately.
  await page.evaluate(() => globalThis.selvara.open("WidgetSelection", { source: "test" }));
  await expect(page.getByText(t("portal.widgets.returnHint"))).toBeVisible();
  await open("Portal", { resetToGridAt: Date.now() });
  await expect(tile).toBeInViewport({ ratio: 1 });
});

test("a link opens a service on the portal, and a locked one explains why, even with a fast link", async ({
  person,
  control,
}) => {
  const message = "Печь остыла до четверга";
  // The service is locked before the person's page loads, so the app learns of it from the start.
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

  // Holds back the answer until the link has been opened, so the app has to handle the link before
  // it knows that the cafe is locked.
  const visibility = await holdAnswer(page, "**/api/system/portal-services-visibility");
  await page.goto("/portal/cafe");
  await visibility.release();
  await expect(page.getByRole("alertdialog")).toContainText(message);
  expect(await current(page)).toBe("Portal");
});
