/*
 * Checks two touch gestures in the running app: a double tap on a portal folder, and pulling down
 * the contact list to refresh it.
 */
import { drag } from "./finger";
import { expect, t, test } from "./fixtures";

test("the second half of a double tap doesn't reach what the first has opened", async ({ person }) => {
  const { page } = await person();
  const folder = page.getByRole("dialog").last();
  await page.getByRole("button", { name: t("portal.folderLabels.communication"), exact: true }).dblclick();
  await expect(folder).toBeVisible();
  // The folder is visible at once in any case; the pause gives a late second tap time to close it.
  await page.waitForTimeout(600);
  await expect(folder).toBeVisible();
  // A press beside it closes it at leisure.
  await page.mouse.click(180, 60);
  await expect(folder).toBeHidden();
});

test("pulling a list down reads it again", async ({ person, server }) => {
  const { page, open } = await person();
  await open("ContactsHome");
  const anna = page.getByRole("button", { name: /^Анна/ });
  // The first load must be over before Anna's account exists, or she could appear without any
  // pull.
  await page.waitForLoadState("networkidle");
  server.core.accounts.create({ karmicName: "Анна" });
  await expect(anna).toHaveCount(0);
  await drag(page, { x: 180, y: 300 }, { x: 180, y: 450 });
  await expect(anna).toBeVisible();
});
