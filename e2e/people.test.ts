/*
 * Tests the contacts: search and city filter, friendship between two users, blocking, and a
 * profile that doesn't exist. Other users are either rows created directly in the server's
 * accounts or, where both sides must act, a second person with a page of their own. The checks
 * mostly look at which cards and buttons a page shows.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";

/**
 * Finds a user's card by the beginning of its accessible name, so further text after the name
 * doesn't matter. Hidden matches are left out, so a count of 0 means that no such card can be
 * seen. The name becomes part of a regular expression and must not contain its special characters.
 */
const card = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).filter({ visible: true });
const call = (name: string) => ({ name: `${t("calls.call")}: ${name}` });

test("finds users by a letter and by city", async ({ person, server }) => {
  const { page, open } = await person({ karmicName: "Вера" });
  const { accounts } = server.core;
  accounts.create({ karmicName: "Анна Белова", city: "Kazan", country: "Russia" });
  accounts.create({ karmicName: "Борис", city: "Washington, D.C.", country: "United States" });
  await open("ContactsHome");
  await expect(card(page, "Борис")).toBeVisible();
  // The letter occurs in "Анна Белова" but not in "Борис", so just one of the two cards stays.
  await page.getByPlaceholder(t("contacts.searchBy")).fill("а");
  await expect(card(page, "Борис")).toHaveCount(0);
  await expect(card(page, "Анна")).toBeVisible();
  // Without clearing the search, Борис would stay hidden in the city check below.
  await page.getByRole("button", { name: t("common.clear") }).click();

  await page.getByRole("button", { name: t("contacts.city") }).click();
  // The account stores the city in English, while the filter lists it in Russian.
  await page.getByRole("checkbox", { name: /^Вашингтон/ }).click();
  // The label contains a count, which is 1 here: one city is chosen, and one user lives there.
  await page.getByRole("button", { name: t("contacts.applyFilter", { count: 1 }) }).click();
  await expect(card(page, "Борис")).toBeVisible();
  await expect(card(page, "Анна")).toHaveCount(0);
});

test("two users become friends, and both see it immediately", async ({ person }) => {
  // Both pages are open before anything happens, so each has to pick up the other's actions
  // without a reload.
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  await vera.open("ContactsHome");
  await ilya.open("ContactsHome");
  await card(ilya.page, "Вера").click();
  await ilya.page.getByRole("button", { name: t("contacts.addFriend") }).click();
  await expect(ilya.page.getByRole("button", { name: t("contacts.requestSent") })).toBeDisabled();

  // She accepts on another screen, and the screen below is updated when she returns.
  await expect(vera.page.getByRole("button", call("Илья"))).toHaveCount(0);
  await vera.page.getByRole("button", { name: new RegExp(t("contacts.requestsInFriends")) }).click();
  await vera.page.getByRole("button", { name: `${t("friendRequests.accept")}: Илья` }).click();
  await expect(vera.page.getByText(t("friendRequests.empty"))).toBeVisible();
  await vera.page.goBack();
  await expect(vera.page.getByRole("button", call("Илья"))).toBeVisible();

  // Nothing was pressed on his page since the request, so this button appears because of her
  // answer alone.
  await expect(ilya.page.getByRole("button", { name: t("contacts.removeFriend") })).toBeVisible();
  await ilya.page.getByRole("button", { name: t("contacts.sendMessage") }).click();
  await expect(ilya.page.getByPlaceholder(t("chat.placeholder"))).toBeEnabled();
  await ilya.page.goBack();
  await vera.open("ContactProfile", { userId: ilya.user.ID });
  await vera.page.getByRole("button", { name: t("contacts.removeFriend") }).click();
  // Removing the friend closes the chat to her as well: the message button stays but can't be
  // pressed.
  await expect(vera.page.getByRole("button", { name: t("contacts.sendMessage") })).toBeDisabled();
  await expect(ilya.page.getByRole("button", { name: t("contacts.addFriend") })).toBeEnabled(); // he may send a new request
  await vera.page.goBack();
  await expect(vera.page.getByRole("button", call("Илья"))).toHaveCount(0);
});

test("a blocked user disappears from the lists until unblocked", async ({ person, server }) => {
  const { page, open, user } = await person({ karmicName: "Вера" });
  const boris = server.core.accounts.create({ karmicName: "Борис" });
  await open("ContactsHome");
  await expect(card(page, "Борис")).toBeVisible();
  await open("Chat", { userId: boris.ID });
  await page.getByRole("button", { name: t("common.menu") }).click();
  await page.getByText(t("contacts.block"), { exact: true }).click();
  // The menu item and the confirming button have the same label, so the search is limited to the
  // dialog.
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("contacts.block") })
    .click();
  // After the confirmation the app leaves the chat by itself, and the list is checked only once it
  // is back.
  await page.waitForFunction(() => globalThis.selvara.current() === "ContactsHome");
  await expect(card(page, "Борис")).toHaveCount(0);
  // The card could also be missing just on this page. The row shows that the server has stored the
  // block.
  expect(server.core.db.get("SELECT 1 FROM blocks WHERE user = ?", user.ID)).toBeTruthy();

  await page.getByRole("tab", { name: new RegExp(t("contacts.blocked")) }).click();
  await page.getByRole("button", { name: `${t("contacts.unblock")}: Борис` }).click();
  // He was the only blocked user, so this tab is now empty, and his card is looked for under the
  // tab with all contacts.
  await expect(page.getByText(t("contacts.noContacts"))).toBeVisible();
  await page.getByRole("tab", { name: new RegExp(`^${t("contacts.all")}`) }).click();
  await expect(card(page, "Борис")).toBeVisible();
});

test("a missing profile offers a way back", async ({ person }) => {
  const { page, open } = await person();
  await open("ContactsHome");
  await expect(page.getByText(t("contacts.noContacts"))).toBeVisible();
  // No account has this id, as a test creates only a few.
  await open("ContactProfile", { userId: 99999 });
  await expect(page.getByText(t("contacts.notFound"))).toBeVisible();
  await page.getByRole("button", { name: t("common.back") }).click();
  await page.waitForFunction(() => globalThis.selvara.current() === "ContactsHome");
});
