/*
 * Checks two gestures, a double tap on a folder and pulling a list down, by what is on the screen
 * afterwards.
 */
import { untilQuiet } from "../answers";
import { drag } from "../finger";
import { expect, t, test } from "../fixtures";

test("the second half of a double tap doesn't press what the first half has opened", async ({ person }) => {
  const { page } = await person();
  const folder = page.getByRole("dialog").last();
  await page.getByRole("button", { name: t("portal.folderLabels.communication"), exact: true }).dblclick();
  await expect(folder).toBeVisible();
  // A wrong second press may show its effect only after a moment, so the folder is checked again
  // once the page is quiet.
  await untilQuiet(page);
  await expect(folder).toBeVisible();
  // A single press beside the folder closes it.
  await page.mouse.click(180, 60);
  await expect(folder).toBeHidden();
});

test("pull to refresh reloads a list", async ({ person, server }) => {
  const { page, open } = await person();
  const { accounts } = server.core;
  const row = (name: string) => page.getByRole("button", { name: new RegExp(`^${name}`) });
  accounts.create({ karmicName: "Борис" });
  await open("ContactsHome");
  await expect(row("Борис")).toBeVisible();
  // Created after the list has loaded, so the row is expected from the reload.
  accounts.create({ karmicName: "Анна" });
  await drag(page, { x: 180, y: 400 }, { x: 180, y: 550 });
  await expect(row("Анна")).toBeVisible();
});
