/*
 * Plays a friendship from request to removal with two users in two browsers. Each step is taken on
 * one page and then checked on the other, which isn't reloaded, so the change has to arrive by
 * itself. The steps build on each other, and `goBack` relies on the screens opened before.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

const card = (page: Page, name: string) =>
  page.getByRole("button", { name: new RegExp(`^${name}`) }).filter({ visible: true });
/**
 * The call button serves as the sign of friendship in the contact list: absent before the request
 * is accepted, there afterwards, and gone after the removal.
 */
const call = (name: string) => ({ name: `${t("calls.call")}: ${name}` });

test("two users become friends, and both see it immediately", async ({ person }) => {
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

  // Ilya's page has stayed on Vera's profile since his request.
  await expect(ilya.page.getByRole("button", { name: t("contacts.removeFriend") })).toBeVisible();
  await ilya.page.getByRole("button", { name: t("contacts.sendMessage") }).click();
  await expect(ilya.page.getByPlaceholder(t("chat.placeholder"))).toBeEnabled();
  // Returns him to her profile, where the removal is looked for below.
  await ilya.page.goBack();
  await vera.open("ContactProfile", { userId: ilya.user.ID });
  await vera.page.getByRole("button", { name: t("contacts.removeFriend") }).click();
  await expect(vera.page.getByRole("button", { name: t("contacts.sendMessage") })).toBeDisabled();
  await expect(ilya.page.getByRole("button", { name: t("contacts.addFriend") })).toBeEnabled(); // he may send a new request
  await vera.page.goBack();
  await expect(vera.page.getByRole("button", call("Илья"))).toHaveCount(0);
});
