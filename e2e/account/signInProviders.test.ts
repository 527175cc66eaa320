/*
 * Signs in with VK and Telegram, whose pages open in a second tab while the first one waits for
 * the result. `goTo` opens that tab, `letIn` accepts the sign-in there, and `isInside` waits for
 * the portal in whichever tab should continue. The last test takes the same path to link providers
 * to a user who is already signed in.
 */
import type { Page } from "@playwright/test";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

const vk = t("auth.loginScreen.social.vk");
const telegram = t("auth.loginScreen.social.telegram");

/** Opens the provider's sign-in page, which redirects to a new page of the app. */
async function goTo(provider: string, page: Page): Promise<Page> {
  // Listens before the click, as the tab could otherwise open unnoticed.
  const opened = page.context().waitForEvent("page");
  // Only the start of the name has to match, which finds the button on the log-in screen as well
  // as in the linked accounts.
  await page.getByRole("button", { name: new RegExp(`^${provider}`) }).click();
  return opened;
}

const letIn = (elsewhere: Page) => elsewhere.getByRole("link", { name: "Thomas Reed" }).click();
/**
 * The global may not exist yet while a page loads. The comparison is then false and the wait goes
 * on.
 */
const isInside = (page: Page) => page.waitForFunction(() => globalThis.selvara?.current() === "Portal");

test("signing in through VK or Telegram returns to the original tab, also with a slow answer", async ({
  visitor,
}) => {
  for (const provider of [vk, telegram]) {
    const page = await visitor();
    const address = await holdAnswer(page, "**/api/auth/telegram/mobile/start");
    const elsewhere = await goTo(provider, page);
    // The new tab has opened by now although the answer is still held, so the app can't have
    // waited for it.
    if (provider === telegram) await address.release();
    const closed = elsewhere.waitForEvent("close");
    await letIn(elsewhere);
    await closed;
    await isInside(page);
  }
});

test("a declined Telegram sign-in is reported, and the next one succeeds although the original tab is closed", async ({
  visitor,
}) => {
  const page = await visitor();
  await (await goTo(telegram, page)).getByRole("link", { name: "Не входить" }).click();
  await page.getByRole("alertdialog").getByRole("button").click();
  const elsewhere = await goTo(telegram, page);
  await expect(elsewhere.getByRole("link", { name: "Thomas Reed" })).toBeVisible(); // the original tab redirects it there
  // With the original tab gone, the sign-in can only be completed in the provider's tab.
  await page.close();
  await letIn(elsewhere);
  await isInside(elsewhere);
});

test("sign-in providers can be linked and unlinked, except for the last one", async ({ visitor }) => {
  const page = await visitor();
  await letIn(await goTo(telegram, page));
  await isInside(page);
  await page.evaluate(() => globalThis.selvara.open("LinkedAccounts"));

  const expectNews = async (news: string) => {
    await expect(page.getByRole("alertdialog")).toContainText(news);
    await page.getByRole("alertdialog").getByRole("button").click();
  };
  // Doesn't check the result, as the server's reply depends on whether another provider is left.
  const unlink = async (provider: string) => {
    await page.getByRole("button", { name: new RegExp(`^${provider}`) }).click();
    const yes = t("settings.linkedAccounts.actions.unlink");
    await page.getByRole("dialog").getByRole("button", { name: yes }).click();
  };
  await letIn(await goTo(vk, page));
  await page.bringToFront(); // browsers render background tabs only once a second
  await expectNews(t("settings.linkedAccounts.alerts.vkLinked"));
  await expect(page.getByText("thomas@vk.example")).toBeVisible();
  await unlink(telegram);
  await expectNews(t("settings.linkedAccounts.alerts.unlinked"));
  await letIn(await goTo(telegram, page));
  await page.bringToFront();
  await expectNews(t("settings.linkedAccounts.alerts.telegramLinked"));
  await unlink(vk);
  await expectNews(t("settings.linkedAccounts.alerts.unlinked"));
  // VK was unlinked just before, so Telegram is the only way in and the request is refused.
  await unlink(telegram);
  await expectNews("Это ваш единственный способ входа");
});
