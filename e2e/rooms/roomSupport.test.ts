/*
 * Follows one user through a room's donation prompt: an empty amount, a gift of 30 and a second
 * visit on which the prompt stays away. The order matters, because the gift made first is what the
 * later visit builds on.
 */
import { expect, t, test } from "../fixtures";

test("the prompt for donations shows once, and charges only the amount shown", async ({ person, server }) => {
  const vera = await person({ balance: 100 });
  const { page, open, user } = vera;
  const room = server.core.rooms.create({ name: "Кухня", owner: user.ID });
  await open("RoomChat", { roomId: room.ID });
  const prompt = page.getByRole("dialog", { name: t("chat.roomsSupportTitle") });
  const amount = prompt.getByRole("textbox", { name: t("chat.roomsSupportAmount") });
  const give = prompt.getByRole("button", { name: t("chat.roomsSupportConfirm") });
  await expect(give).toBeDisabled();
  await prompt.getByRole("switch").click();
  await amount.fill("");
  // An empty amount is refused with a message, and the field returns to 20.
  await give.click();
  await expect(page.getByText(t("chat.roomsSupportInvalidAmount"))).toBeVisible();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await expect(amount).toHaveValue("20");

  await amount.fill("30");
  await give.click();
  await expect(page.getByText(t("chat.roomsSupportThanks"))).toBeVisible();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await expect(prompt).toBeHidden();
  // 100 less 30 leaves 70, so the refused attempt has cost nothing.
  expect(server.core.wallet.balance(user.ID).balance).toBe(70);

  await page.getByRole("button", { name: t("common.back") }).click();
  const asked = page.waitForResponse(/support\/config/);
  await open("RoomChat", { roomId: room.ID });
  // Without this wait, the check for a hidden prompt could pass before the app knew whether to
  // show it.
  await asked;
  await expect(page.getByPlaceholder(t("chat.placeholder"))).toBeVisible();
  await expect(prompt).toBeHidden();
});
