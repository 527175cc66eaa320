/*
 * Drives the app's settings in a browser: choosing backgrounds, removing slides and deleting the
 * account. The tests act through people from the person fixture, whose open() switches screens,
 * and find controls by their translated texts. A press() asks for something and inDialog() then
 * confirms it. Results are checked away from the place of the action: after a reload, on another
 * screen, or in the localStorage of a second device.
 */
import type { Page } from "@playwright/test";
import { press } from "../accountForm";
import { expect, t, test } from "../fixtures";

const openBackgrounds = (page: Page) => press(page, t("settings.appScreen.portalBackground.title"));
/**
 * The search stays inside the dialog because the control that opened it can bear the same name, as
 * with settings.deleteAccountAction below.
 */
const inDialog = (page: Page, name: string) => page.getByRole("dialog").getByRole("button", { name }).click();

test("the user's own photo stays the chat background, whatever the portal's background", async ({
  person,
}) => {
  const [anna, boris] = [await person(), await person({ karmicName: "Борис" })];
  const { page, open } = anna;
  // The same label occurs in two groups, so first() stands for the portal's choice and last() for
  // the chats'.
  const gradient = page.getByRole("radio", { name: `${t("settings.appScreen.background.gradients")}, 2` });
  const ownPhoto = page.locator('img[src^="data:image/jpeg"]');
  await open("AppSettings");
  await openBackgrounds(page);
  await press(page, t("settings.appScreen.portalBackground.switchToClassic"));
  await gradient.first().click();
  // The wait starts before the press that opens the chooser; started afterwards, it could miss the
  // event.
  const chooser = page.waitForEvent("filechooser");
  await press(page, t("settings.appScreen.chatBackground.selectForChat"));
  await (await chooser).setFiles("assets/logo_tilak.png");
  await expect(ownPhoto).toBeVisible();

  await page.reload();
  await page.waitForFunction(() => globalThis.selvara?.current());
  await open("Portal");
  await expect(ownPhoto).toHaveCount(0); // the settings also show the photo and must be closed
  await open("Chat", { userId: boris.user.ID });
  await expect(ownPhoto).toBeVisible();
  await open("AppSettings");
  await expect(gradient.first()).toBeChecked();
  await expect(gradient.last()).not.toBeChecked();
});

test("the last slide can't be removed", async ({ person }) => {
  const { page, open } = await person();
  await open("AppSettings");
  await openBackgrounds(page);
  // The portal's slides come first, then those of the chats.
  const bins = page
    .getByRole("radiogroup", { name: /\(\d\)$/ })
    .first()
    .getByRole("button", { name: /\d$/ });
  // Four slides at the start: the counts after the three removals are 3, 2 and 1. Waiting for each
  // count keeps the next click from hitting a list that is about to change.
  for (const left of [3, 2, 1]) {
    await bins.last().click();
    await inDialog(page, t("common.delete"));
    await expect(bins).toHaveCount(left);
  }
  // Without last(), this click also requires that exactly one button is left.
  await bins.click();
  await expect(page.getByText(t("settings.appScreen.alerts.cannotDeleteWallpaperMessage"))).toBeVisible();
});

test("deleting the account signs the user out with a message; a failure changes nothing", async ({
  person,
  control,
}) => {
  const phone = await person({ balance: 120 });
  const { page, open, user } = phone;
  const laptop = await phone.secondDevice();
  await laptop.open("Chat", { userId: (await person()).user.ID });
  await laptop.page.getByPlaceholder(t("chat.placeholder")).fill("Только для неё");
  // Finds stored names that contain the user's ID as a whole part. For ID 7, "a:7" and "a_7:b"
  // match, but "a:70" doesn't. The ID is passed as an argument because the function runs in the
  // page and can't see the test's variables.
  const readOwnNames = () =>
    laptop.page.evaluate(
      (id) => Object.keys(localStorage).filter((name) => new RegExp(`[@:_]${id}(:|$)`).test(name)),
      user.ID,
    );
  // The draft must have been stored before the deletion, or the empty list at the end would prove
  // nothing.
  await expect.poll(readOwnNames).toContainEqual(expect.stringContaining("chat_draft"));

  const remove = async () => {
    await press(page, t("settings.deleteAccountAction"));
    await expect(page.getByText(t("settings.deleteAccountBalance", { amount: "120 QMX" }))).toBeVisible();
    await inDialog(page, t("settings.deleteAccountAction"));
  };
  await open("AppSettings");
  await control("fault", { path: "/api/account", kind: "refuse", status: 503 });
  await remove();
  await page.getByRole("alertdialog").getByRole("button").click();
  // Going through the same steps again also shows that the refused attempt left the account and
  // its 120 QMX in place.
  await remove();
  await expect(page.getByText(t("settings.deleteAccountDoneMsg"))).toBeVisible();
  await page.getByRole("alertdialog").getByRole("button").click();
  await expect(page.getByPlaceholder(t("auth.emailPlaceholder"))).toBeVisible();
  await expect(laptop.page.getByPlaceholder(t("auth.emailPlaceholder"))).toBeVisible();
  await expect.poll(readOwnNames).toEqual([]);
});
