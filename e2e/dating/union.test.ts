/*
 * Follows one user from a card to a saved compatibility result and on to favourites, then tries
 * the search filters in the populated community. Most actions end in an announcement that has to
 * be confirmed before the next button can be used, which `expectAnnouncement` does. The first test
 * builds on its own earlier steps: what is liked and saved at the start is reopened and removed at
 * the end.
 */
import type { Page } from "@playwright/test";
import { publishInUnion } from "../../server/testing/publishInUnion";
import { expect, named, t, test } from "../fixtures";

const button = (page: Page, name: string) => page.getByRole("button", { name: named(name) });

/** Checks a dialog's message and closes it. */
async function expectAnnouncement(page: Page, message: string) {
  const alert = page.getByRole("alertdialog");
  await expect(alert).toContainText(message);
  await button(page, t("common.ok")).click();
  // Two actions in a row can announce the same words. Waiting until this dialog is gone keeps the
  // next check from being met by the old one.
  await expect(alert).toHaveCount(0);
}

test("a user likes a card, reads the compatibility, invites the other user and saves the result", async ({
  person,
  server,
}) => {
  const anna = await person({ karmicName: "Анна", yogaStyle: "Bhakti" });
  const about = { karmicName: "Борис Лесной", yogaStyle: "Bhakti", dob: "1990-02-03", bio: "Сажаю деревья" };
  const boris = await person({ ...about, datingEnabled: true, intentions: "family" });
  // Done before Anna opens DatingHome, so that the card can be in her first results.
  publishInUnion(server, boris.user.ID);

  const { page } = anna;
  await anna.open("DatingHome");
  await expect(page.getByText("Сажаю деревья")).toBeVisible();
  await button(page, t("dating.addToFavorites")).click();
  await expectAnnouncement(page, t("dating.addedToFavorites"));
  await expect(button(page, t("dating.removeFromFavorites"))).toBeVisible();

  await button(page, t("dating.nextPhoto")).click();
  // Going back before the new screen has opened would leave DatingHome instead, so the route is
  // awaited first.
  await page.waitForFunction(() => selvara.current() === "MediaLibrary");
  await page.goBack();

  await button(page, t("dating.astroAnalysis")).click();
  await expect(page.getByText("У вас похожая практика")).toBeVisible();
  // Boris is a favourite already. Saving now adds the analysis to him, and its text is expected
  // again when he is opened from the list of favourites.
  await button(page, t("dating.save")).click();
  await expectAnnouncement(page, t("dating.addedToFavorites"));
  await button(page, t("dating.inviteToMeet")).click();
  await button(page, t("dating.meetingOptions.event")).click();
  await expectAnnouncement(page, t("dating.meetingInviteSent"));
  await button(page, t("dating.connect")).click();
  await expectAnnouncement(page, t("dating.connectSuccess"));

  await boris.open("Chat", { userId: anna.user.ID });
  await expect(boris.page.getByText(t("dating.meetingInviteMessages.event")).first()).toBeVisible();

  await button(page, t("dating.favorites")).click();
  await button(page, "Борис Лесной").click();
  await expect(page.getByRole("dialog")).toContainText("У вас похожая практика");
  // Here going back closes the dialog and stays on the list. The second time, below, it leaves the
  // list for the card.
  await page.goBack();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await button(page, `${t("dating.removeFromFavorites")}: Борис Лесной`).click();
  await expect(page.getByText(t("dating.noFavorites"))).toBeVisible();
  await page.goBack();
  // Removing him from the list must also turn the button on his card back.
  await expect(button(page, t("dating.addToFavorites"))).toBeVisible();
});

test.describe("in the demo community", () => {
  test.use({ scene: "community" });

  test("the user's own yoga style is a filter from the second search on, and can be reset", async ({
    person,
  }) => {
    const { page, open } = await person({ yogaStyle: "Kriya" });
    await open("DatingHome");
    const card = (name: string) => page.getByText(name, { exact: true });
    // The first search isn't narrowed by the user's own style. Changing the mode starts a second
    // one, and from then on the style appears as a filter, stored as "Kriya" and shown as "Крия".
    await expect(card("Анна Белова")).toBeVisible();
    await page.getByRole("radio", { name: t("dating.modes.business") }).click();
    await expect(page.getByText(`${t("dating.yogaStyle")}: Крия`)).toBeVisible();
    await button(page, t("dating.reset")).click();
    await expect(card("Илья Ветров")).toBeVisible();

    await button(page, t("dating.filter")).click();
    await page.getByRole("textbox", { name: t("dating.industry") }).fill("хозяйство");
    await button(page, t("dating.apply")).click();
    await expect(card("Мукунда Дас")).toBeVisible();
    // Checked after the expected card is there, so an empty list that is still loading can't pass
    // for a filtered one.
    await expect(card("Илья Ветров")).toHaveCount(0);
  });
});
