/*
 * Two browser tests follow the QMX balance through the screens that change it. In the first, an
 * invitation pays both friends once the invited one writes, then a donation made through the API
 * is refunded on screen. Vera's total goes from 200 to 300, drops by 32 with the donation and must
 * end at 300 again. The steps share one server and build on each other, so their order can't
 * change. The second test starts with too little money and follows the way from the payment to the
 * invitation screen.
 */
import { readFile } from "node:fs/promises";
import type { Page } from "@playwright/test";
import { expect, named, t, test } from "../fixtures";

/**
 * Takes the first match, because Playwright refuses to click a locator that matches several
 * buttons. With a regular expression, exact has no effect.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).first().click();

/** Presses a button that downloads a picture, and returns its size in pixels. */
async function keepPicture(page: Page, name: string) {
  // The wait starts before the press, otherwise a quick download could begin unnoticed.
  const download = page.waitForEvent("download");
  await press(page, name);
  const file = await readFile(await (await download).path());
  // Bytes 1 to 3 of a PNG spell its name. The header that follows holds the width at byte 16 and
  // the height at byte 20, both big-endian.
  expect(file.subarray(1, 4).toString()).toBe("PNG");
  return { width: file.readUInt32BE(16), height: file.readUInt32BE(20) };
}

test("a friend's first message earns a reward, and a refunded donation returns to the balance", async ({
  person,
  server,
}) => {
  const vera = await person({ karmicName: "Вера", balance: 200 });
  const anna = await person({ karmicName: "Анна" });
  const { invites } = server.core;

  // Anna signs up with Vera's invitation code.
  await vera.open("InviteFriends");
  const code = invites.codeOf(vera.user.ID);
  await expect(vera.page.getByText(code)).toBeVisible();
  expect((await keepPicture(vera.page, t("referralScreen.storyButton"))).width).toBeGreaterThan(700);
  // These calls go straight to the server's core, so Anna's open page learns of them only through
  // the reload.
  invites.accept(anna.user.ID, code);
  invites.welcome(anna.user.ID);
  await anna.page.reload();
  await anna.page.waitForFunction(() => globalThis.selvara?.current());
  await anna.open("Wallet");
  await expect(anna.page.getByText(`⏳ ${t("wallet.pending")}: 50`)).toBeVisible();
  await anna.open("Chat", { userId: vera.user.ID });
  await anna.page.getByPlaceholder(t("chat.placeholder")).fill("Я здесь!");
  await press(anna.page, t("contacts.sendMessage"));
  await anna.open("Wallet");
  await expect(anna.page.getByText("+50 QMX")).toBeVisible();
  await expect(anna.page.getByText(`${t("wallet.total")}: 50`)).toBeVisible();

  // Vera's balance was loaded before the reward arrived.
  await vera.open("Wallet");
  // 200 at the start and 100 for the invitation make 300.
  await expect(vera.page.getByText(`${t("wallet.total")}: 300`)).toBeVisible();
  await press(vera.page, /\+100 QMX/);
  await expect(vera.page.getByText("Анна теперь с нами")).toBeVisible();
  expect((await keepPicture(vera.page, t("wallet.receipt.save"))).width).toBeGreaterThan(700);
  await expect(vera.page.getByText(t("wallet.receipt.saved"))).toBeVisible();
  await vera.page.keyboard.press("Escape");

  // The donation needs a session of its own, since it bypasses the page.
  const { accessToken } = server.core.sessions.open(vera.user.ID, "test");
  const donation = { projectId: 1, amount: 30, includeTips: true };
  const headers = { authorization: `Bearer ${accessToken}` };
  await server.app.inject({ method: "POST", url: "/api/charity/donate", headers, payload: donation });
  await vera.open("MyDonations");
  await press(vera.page, named(t("charity.myDonations.refund.button")));
  await press(vera.page, t("charity.myDonations.refund.yes"));
  await expect(vera.page.getByText(t("charity.myDonations.refund.done"))).toBeVisible();
  await press(vera.page, t("common.ok"));
  await expect(vera.page.getByText(t("charity.myDonations.status.refunded"))).toBeVisible();
  await vera.open("Wallet");
  // The refund covers the 30 donated and 2 of tips, so the total is back at 300.
  await expect(vera.page.getByText("+32 QMX")).toBeVisible();
  await expect(vera.page.getByText(`${t("wallet.total")}: 300`)).toBeVisible();
});

test("with too few QMX, every payment shows the missing amount and how to get more", async ({ person }) => {
  const { page, open } = await person({ balance: 20 });
  const press = (name: string) =>
    page
      .getByRole("button", { name: named(name) })
      .first()
      .click();
  await open("SevaHub");
  await press(t("charity.hub.donate"));
  await page.getByPlaceholder(t("charity.donate.customAmount")).fill("100");
  // A payment of 100 with a balance of 20 lacks 80, and the button itself names that amount.
  await page.getByRole("button", { name: t("wallet.shortage.missing", { amount: "80 QMX" }) }).click();
  await expect(page.getByText(t("wallet.shortage.sources").split("\n")[0] as string)).toBeVisible();
  await press(t("wallet.shortage.invite"));
  await expect(page.getByText(t("referralScreen.heroTitle"))).toBeVisible();
  // The shortage dialog must not stay open above the invitation screen.
  await expect(page.getByRole("dialog")).toHaveCount(0);
});
