/*
 * Tests the section where users look for preachers, once for joining a broadcast and once for the
 * city in the profile. In both, another person's channel is created through the API first, so that
 * there is something to find. The first test changes the broadcast on the server while the hub is
 * open, and checks that the page catches up. The second follows a setting from the profile to its
 * editor and back.
 */
import type { RunningServer } from "../../server/index";
import { visit } from "../../server/testing/visitor";
import { expect, type Person, t, test } from "../fixtures";

const hub = "portal.sadhuSangaHub";
/**
 * The function runs in the browser, where the test's variables don't exist, so the route is passed
 * as an argument.
 */
const isOn = (person: Person, route: string) =>
  person.page.waitForFunction((name) => globalThis.selvara.current() === name, route);

const about = { title: "Вечера на крыше", description: "Каждый день в семь #крыша", isPublic: true };

/**
 * Returns the owner's API access along with the channel's path, so that a test can go on to add
 * broadcasts to it.
 */
async function openChannel(server: RunningServer, preacher: Person) {
  const desk = visit(server, server.core.sessions.open(preacher.user.ID, "desk").accessToken);
  return { desk, path: `/channels/${(await desk.post("/channels", about)).body.ID}` };
}

test("a user who finds and follows a preacher joins the broadcast with one tap", async ({
  person,
  server,
}) => {
  const { desk, path } = await openChannel(server, await person({ karmicName: "Борис" }));
  // This policy is the reason why Anna's first tap is refused and the second, after following,
  // succeeds.
  const live = { title: "Глава 2", description: "", broadcastLanguage: "ru", accessPolicy: "followers" };
  // An hour ahead, so the broadcast is announced but not running, and its button must still be
  // disabled.
  const scheduledAt = new Date(Date.now() + 3_600_000).toISOString();
  const { id } = (await desk.post(`${path}/live`, { ...live, scheduledAt })).body;

  const anna = await person({ karmicName: "Анна" });
  const { page } = anna;
  await anna.open("SadhuSangaHub");
  const watch = page.getByRole("button", { name: `${t(`${hub}.live.watch`)}, ${about.title}` });
  await expect(watch).toBeDisabled();
  await desk.post(`${path}/live/${id}/start`, {});
  await page.evaluate(() => document.dispatchEvent(new Event("visibilitychange"))); // simulates returning to the app
  // Playwright waits until a button is enabled before it clicks, so this also waits for the hub to
  // learn that the broadcast has started.
  await watch.click();
  await expect(page.getByText(t(`${hub}.live.subscriptionRequiredText`))).toBeVisible();
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();

  const search = page.getByPlaceholder(t(`${hub}.searchPlaceholder`));
  await search.fill("на крыше");
  await expect(page.getByText(t(`${hub}.preachers.found`, { count: 1 }))).toBeVisible();
  await page.getByRole("switch", { name: new RegExp(about.title) }).click();
  await expect(page.getByText(t(`${hub}.channelCard.followers`, { count: 1 }))).toBeVisible();
  // The search is cleared to bring back the full hub before the second attempt.
  await search.fill("");
  await watch.click();
  await isOn(anna, "RoomChat");
  await expect(page.getByText(`${about.title} · Live`).first()).toBeVisible();
});

test("a city chosen for notifications shows in the profile, and going back leaves the section", async ({
  person,
  server,
}) => {
  // Puts a preacher in Vrindavan, the city that Anna selects later.
  await openChannel(server, await person({ karmicName: "Борис", city: "Vrindavan" }));
  const anna = await person({ karmicName: "Анна", city: "Kazan" });
  const { page } = anna;
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  await anna.open("SadhuSangaHub");
  await page.getByRole("tab", { name: t("portal.sadhuSangaLayout.tabs.profile") }).click();
  // The button's name includes the current city, so finding it also proves that the profile shows
  // Kazan at first.
  await button(`${t("portal.sadhuSangaProfile.cards.myCity")} Казань`).click();
  await button(t("portal.sadhuSangaSmartPush.audienceFilters.city")).click();
  await page.getByPlaceholder(t("portal.sadhuSangaSmartPush.facetPicker.search")).fill("вринд");
  await page.getByRole("radio", { name: /Вриндаван/ }).click();
  await button(t("portal.sadhuSangaSmartPush.cta.save")).click();
  await button(t("common.ok")).click();
  await page.goBack();
  await expect(button(`${t("portal.sadhuSangaProfile.cards.myCity")} Вриндаван`)).toBeVisible();
  // The profile was reached by a tab inside the section, so one step back must lead to the portal
  // and not to the tab that was open before.
  await page.goBack();
  await isOn(anna, "Portal");
});
