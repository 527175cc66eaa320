/*
 * Works through the menu of an open chat with two people on separate pages, so that the effect of
 * an action can be checked on the other side as well. Menu entries are chosen by their translated
 * labels, and most results are confirmed in a dialog that has to be closed before the next step.
 * Preferences are also changed while answers are lost or held, because the menu must stay usable
 * meanwhile.
 */
import type { Page } from "@playwright/test";
import { holdAnswer, loseAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

const button = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

async function choose(page: Page, option: Parameters<typeof t>[0]) {
  await button(page, t("chat.menuTitle")).click();
  // The cast only concerns the type of the key; the entry that is clicked still depends on option.
  await page.getByRole("menuitem", { name: t(option as "contacts.block") }).click();
}

async function write(page: Page, text: string) {
  await page.getByPlaceholder(t("chat.placeholder")).fill(text);
  await page.keyboard.press("Enter");
}

test("the chat menu searches messages and sends a contact", async ({ person, control }) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  // Creates a third account without a browser, as somebody whose contact can be shared.
  await control("account", { karmicName: "Анна", city: "Казань" });
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });
  await write(page, "Рецепт халавы");
  await write(page, "Лишние слова");
  await expect(ilya.page.getByText("Лишние слова")).toBeVisible();

  await choose(page, "contacts.search");
  // A part of the word in capitals must find "халавы", so the search has to ignore case in
  // Cyrillic and match inside a word.
  await page.getByPlaceholder(t("chat.find.placeholder")).fill("ХАЛАВ");
  await button(page, t("chat.find.button")).click();
  const sheet = page.getByRole("dialog");
  await expect(sheet.getByText("Рецепт халавы")).toBeVisible();
  await expect(sheet.getByText("Лишние слова")).toHaveCount(0);
  await sheet.getByRole("button", { name: t("common.close") }).click();

  await choose(page, "contacts.share");
  // Ilya himself isn't offered, since he is the one who would receive the contact.
  await expect(sheet.getByRole("button", { name: /^Илья/ })).toHaveCount(0);
  await sheet.getByRole("button", { name: /^Анна/ }).click();
  await button(page, t("common.ok")).click();
  await ilya.page.getByRole("button", { name: /^Анна/ }).click();
  await expect(ilya.page.getByRole("heading", { name: "Анна" })).toBeVisible();
  await expect(ilya.page.getByText("Казань").last()).toBeVisible();
});

test("the chat menu mutes and blocks, and own messages can be deleted", async ({ person }) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });
  await write(page, "Лишние слова");
  await expect(ilya.page.getByText("Лишние слова")).toBeVisible();

  // The first change loses its answer but must still be reported as done. The same entry switches
  // back, so the second round expects "unmuted".
  await loseAnswer(page, "**/api/messages/preferences/*");
  for (const news of ["muted", "unmuted"] as const) {
    await choose(page, "contacts.mute");
    await expect(page.getByText(t(`chat.preferences.${news}`))).toBeVisible();
    await button(page, t("common.ok")).click();
  }

  // On a slow connection, one doesn't wait for the other.
  const muting = await holdAnswer(page, "**/api/messages/preferences/*");
  await choose(page, "contacts.mute");
  // Waits until the request is really under way; otherwise pinning might not overlap with muting
  // at all.
  await muting.isHeld;
  await choose(page, "contacts.pin");
  await expect(page.getByText(t("chat.preferences.pinned"))).toBeVisible();
  await button(page, t("common.ok")).click();
  await muting.release();
  await expect(page.getByText(t("chat.preferences.muted"))).toBeVisible();
  await button(page, t("common.ok")).click();
  // The same entry must now unpin. If the late answer about muting had reset the pin, this would
  // pin the chat again.
  await choose(page, "contacts.pin");
  await expect(page.getByText(t("chat.preferences.unpinned"))).toBeVisible();
  await button(page, t("common.ok")).click();

  // With a long press, for both participants.
  await page.getByText("Лишние слова").click({ delay: 700 });
  await button(page, t("chat.delete")).click();
  for (const reader of [page, ilya.page]) await expect(reader.getByText("Лишние слова")).toHaveCount(0);

  await choose(page, "contacts.block");
  await button(page, t("contacts.block")).click();
  // Blocking leaves the chat. Waiting for the Portal keeps Ilya from writing before the block is
  // complete.
  await page.waitForFunction(() => selvara.current() === "Portal");
  await write(ilya.page, "Вера, ты где?");
  await expect(ilya.page.getByText(/\d !$/)).toBeVisible();
  // The refused text returns to the composer with a line break, so whatever is typed next starts
  // on a new line.
  await expect(ilya.page.getByPlaceholder(t("chat.placeholder"))).toHaveValue("Вера, ты где?\n");
});
