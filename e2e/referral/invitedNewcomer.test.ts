/*
 * Follows an invitation from the friend who sends it to the newcomer who spends the gift. The
 * newcomer signs up by the copied link, reads a message, and writes in a public room, which brings
 * a bonus to both. She then donates most of hers. Two pages run side by side, and the sums are
 * compared both in the wallets and in the server's total.
 */
import type { Page } from "@playwright/test";
import { fillAccountForm, fillRoleProfile, press } from "../accountForm";
import { expect, named, t, test } from "../fixtures";
import { countMoney } from "../money";
import { followNotice } from "../notices";

const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

test("a friend's link leads a new user into the room, and the gift for joining pays for a meal", async ({
  person,
  visitor,
  server,
}) => {
  const vera = await person({ karmicName: "Вера", language: "ru" });
  server.core.rooms.create({ name: "Утренний чай", owner: vera.user.ID, isPublic: true });
  await vera.open("InviteFriends");
  await press(vera.page, t("referralScreen.linkButton"));
  await press(vera.page, t("common.ok"));
  const invitation = await vera.page.evaluate(() => navigator.clipboard.readText());

  const page = await visitor();
  const open = (screen: "RoomsHome" | "SevaHub" | "Wallet") =>
    page.evaluate((name) => globalThis.selvara.open(name), screen);
  // The copied text may hold words around the link, so the first run of characters from "http" up
  // to a space is taken.
  await page.goto(invitation.match(/http\S+/)?.[0] ?? "");
  await fillAccountForm(page, "olga@selvara.test", "selvara");
  await press(page, t("registration.next"));
  await fillRoleProfile(page, "Ольга");
  await page.waitForFunction(() => globalThis.selvara.current() === "Portal");
  await followNotice(vera.page, "Your friend is here");
  await expect(vera.page.getByText("Ольга")).toBeVisible();
  // Until she has written in a room, the friend's list shows her as pending. The same text must be
  // gone once the bonus has come.
  await expect(vera.page.getByText(t("referralScreen.pending"))).toBeVisible();

  // Her friend writes. The message shows as a banner and stays unread until opened.
  const olga = server.core.accounts.findByEmail("olga@selvara.test")?.user.ID ?? 0;
  await vera.open("Chat", { userId: olga });
  await vera.page.getByPlaceholder(t("chat.placeholder")).fill("С приездом!");
  await press(vera.page, t("contacts.sendMessage"));
  await expect(page.getByRole("button", { name: "Вера С приездом!" })).toBeVisible();
  // The number after the comma belongs to the button's name, so these two presses also check that
  // the folder and the chat each count one unread message.
  await press(page, `${t("portal.folderLabels.communication")}, 1`);
  await press(page, `${t("portal.serviceLabels.chat")}, 1`);
  await shown(page, "С приездом!").click();
  await expect(vera.page.getByText(/✓✓$/)).toBeVisible();
  // Back on the portal, the folder's exact name without a number shows that nothing is unread any
  // more.
  await page.evaluate(() => globalThis.selvara.open("Portal"));
  await expect(
    page.getByRole("button", { name: t("portal.folderLabels.communication"), exact: true }),
  ).toBeVisible();

  // Her first message unlocks the gift.
  await open("RoomsHome");
  await page.getByRole("tab", { name: t("chat.openRoomsTab"), exact: true }).click();
  await press(page, "Утренний чай");
  await press(page, t("chat.joinRoom"));
  await press(page, t("chat.roomsSupportLater"));
  await page.getByPlaceholder(t("chat.placeholder")).fill("Доброе утро всем!");
  await page.keyboard.press("Enter");
  // The friend reads the message in the room first and then follows the notice about the bonus,
  // which leads to the list of the invited.
  await vera.open("RoomsHome");
  await press(vera.page, "Утренний чай");
  await expect(shown(vera.page, "Доброе утро всем!")).toBeVisible();
  await followNotice(vera.page, "+100 bonus QMX");
  await expect(vera.page.getByText("+100", { exact: true })).toBeVisible();
  await expect(vera.page.getByText(t("referralScreen.pending"))).toHaveCount(0);
  await followNotice(page, "50 QMX are yours");
  await expect(shown(page, `${t("wallet.total")}: 50`)).toBeVisible();
  // 100 for the friend and 50 for the newcomer make 150 in all.
  expect(countMoney(server.core)).toBe(150);

  await open("SevaHub");
  await page
    .getByRole("button", { name: named(t("charity.hub.donate")) })
    .first()
    .click();
  await page.getByPlaceholder(t("charity.donate.customAmount")).fill("40");
  // The sum is part of the checkbox's and the button's text, so both are found only if the page
  // has taken over the 40 typed above.
  await page.getByRole("checkbox", { name: t("charity.donate.confirmDebit", { total: 40 }) }).click();
  await page.getByRole("checkbox", { name: t("charity.donate.understandRefund") }).click();
  await press(page, t("charity.donate.submit", { total: 40 }));
  await expect(page.getByText(t("charity.donate.successBody"))).toBeVisible();
  await page.getByRole("alertdialog").getByRole("button").click();
  await open("Wallet");
  await expect(shown(page, `${t("wallet.total")}: 10`)).toBeVisible();
  await vera.open("Wallet");
  await expect(shown(vera.page, `${t("wallet.total")}: 100`)).toBeVisible();
  // The newcomer keeps 50 - 40 = 10 and the friend her 100. The 40 donated no longer count, which
  // leaves 110.
  expect(countMoney(server.core)).toBe(110);
});
