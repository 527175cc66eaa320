/*
 * Checks the contacts as one user sees them: narrowing the list, blocking someone and undoing it,
 * and leaving a profile that can't be found. The other users exist only as accounts created on the
 * server, without a browser. Each test opens ContactsHome first, which is also the screen that the
 * app has to return to after blocking and from the missing profile.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

/**
 * Matches the start of the name and only visible buttons. The name is inserted into the pattern
 * unescaped, so use plain words.
 */
const card = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).filter({ visible: true });

test("finds users by a letter and by city", async ({ person, server }) => {
  const { page, open } = await person({ karmicName: "Вера" });
  const { accounts } = server.core;
  accounts.create({ karmicName: "Анна Белова", city: "Kazan", country: "Russia" });
  accounts.create({ karmicName: "Борис", city: "Washington, D.C.", country: "United States" });
  await open("ContactsHome");
  await expect(card(page, "Борис")).toBeVisible();
  await page.getByPlaceholder(t("contacts.searchBy")).fill("а");
  // "Борис" doesn't contain the typed letter, while "Анна" does.
  await expect(card(page, "Борис")).toHaveCount(0);
  await expect(card(page, "Анна")).toBeVisible();
  await page.getByRole("button", { name: t("common.clear") }).click();

  await page.getByRole("button", { name: t("contacts.city") }).click();
  // The pattern is the Russian name of "Washington, D.C.", the city given to Борис above, and
  // leaves the rest of the label open.
  await page.getByRole("checkbox", { name: /^Вашингтон/ }).click();
  await page.getByRole("button", { name: t("contacts.applyFilter", { count: 1 }) }).click();
  await expect(card(page, "Борис")).toBeVisible();
  await expect(card(page, "Анна")).toHaveCount(0);
});

test("a blocked user disappears from the lists until unblocked", async ({ person, server }) => {
  const { page, open, user } = await person({ karmicName: "Вера" });
  const boris = server.core.accounts.create({ karmicName: "Борис" });
  await open("ContactsHome");
  await expect(card(page, "Борис")).toBeVisible();
  // Blocking starts from the menu of the chat, so the chat with him is opened directly by his id.
  await open("Chat", { userId: boris.ID });
  await page.getByRole("button", { name: t("common.menu") }).click();
  await page.getByText(t("contacts.block"), { exact: true }).click();
  // Only the button inside the dialog confirms. The menu item pressed before has the same text.
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("contacts.block") })
    .click();
  await page.waitForFunction(() => globalThis.selvara.current() === "ContactsHome");
  await expect(card(page, "Борис")).toHaveCount(0);
  // Reads the database to prove that the block is stored and not merely applied to the displayed
  // list.
  expect(server.core.db.get("SELECT 1 FROM blocks WHERE user = ?", user.ID)).toBeTruthy();

  await page.getByRole("tab", { name: new RegExp(t("contacts.blocked")) }).click();
  await page.getByRole("button", { name: `${t("contacts.unblock")}: Борис` }).click();
  // The tab of blocked users is empty after the only one is unblocked.
  await expect(page.getByText(t("contacts.noContacts"))).toBeVisible();
  await page.getByRole("tab", { name: new RegExp(`^${t("contacts.all")}`) }).click();
  await expect(card(page, "Борис")).toBeVisible();
});

test("a missing profile offers a way back", async ({ person }) => {
  const { page, open } = await person();
  await open("ContactsHome");
  await expect(page.getByText(t("contacts.noContacts"))).toBeVisible();
  await open("ContactProfile", { userId: 99999 });
  await expect(page.getByText(t("contacts.notFound"))).toBeVisible();
  await page.getByRole("button", { name: t("common.back") }).click();
  // The button must lead to the screen opened before the profile.
  await page.waitForFunction(() => globalThis.selvara.current() === "ContactsHome");
});
