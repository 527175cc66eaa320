/*
 * Walks through the media screens in a browser: one long path over playlists, audio and favorites,
 * one race between two radio answers, and the donation at the hub. Each test signs in its own
 * person and reaches screens through that person's `open`. Later steps build on earlier ones, as
 * the playlist and the liked song are created before the screens that list them are checked.
 */
import type { Page } from "@playwright/test";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

/**
 * The callback runs inside the page, so the wanted screen is passed as an argument, because
 * variables of the test can't be reached from there.
 */
const isAt = (page: Page, screen: string) =>
  page.waitForFunction((name) => selvara.current() === name, screen);
/**
 * For a string the whole name must match. Playwright ignores `exact` for a regular expression, so
 * patterns bring their own `^`.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
const song = "Киртан у реки";

test("a song can be found, liked, added to a playlist and played from there", async ({ person }) => {
  const { page, open } = await person();
  await open("MultimediaHub");
  await button(page, t("multimedia.hub.sections.playlists")).click();
  await isAt(page, "PlaylistsScreen");
  await button(page, t("multimedia.playlists.new")).first().click();
  const sheet = page.getByRole("dialog", { name: t("multimedia.playlists.new") });
  const create = sheet.getByRole("button", { name: t("multimedia.playlists.create") });
  // Three spaces are not an empty string, yet they must count as a missing name.
  await sheet.getByPlaceholder(t("multimedia.playlists.name")).fill("   ");
  await create.click();
  await expect(page.getByText(t("multimedia.playlists.nameMissing"))).toBeVisible();
  await button(page, t("common.ok")).click();
  await sheet.getByPlaceholder(t("multimedia.playlists.name")).fill(" Для дороги ");
  // The second click of the double click must not create a second playlist. A duplicate would also
  // break the click on this name further down, since Playwright refuses an ambiguous locator.
  await create.dblclick();
  await expect(sheet).toBeHidden();
  await expect(button(page, /^Для дороги/)).toHaveCount(1);

  await open("AudioScreen");
  // Waiting for the unfiltered list first gives the next check its meaning: the track then
  // vanishes through the search, not because nothing has loaded yet.
  await expect(button(page, /^Поющие чаши/)).toBeVisible();
  await page.getByPlaceholder(t("multimedia.tracks.searchAudio")).fill("киртан");
  await expect(button(page, /^Поющие чаши/)).toHaveCount(0);
  // The tradition is chosen while the search text is still in place. One tradition leaves nothing
  // to show, and the other brings the song back.
  await button(page, t("multimedia.traditions.zovad")).click();
  await expect(page.getByText(t("multimedia.tracks.noAudio"))).toBeVisible();
  await button(page, t("multimedia.traditions.iskcon")).click();
  await expect(button(page, new RegExp(`^${song}`))).toBeVisible();

  await button(page, `${t("multimedia.tracks.addToPlaylist")}: ${song}`).click();
  await expect(page.getByText(t("multimedia.tracks.added", { name: "Для дороги" }))).toBeVisible();
  await button(page, t("common.ok")).click();
  await button(page, `${t("multimedia.favorites.add")}: ${song}`).click();
  await expect(button(page, `${t("multimedia.favorites.remove")}: ${song}`)).toBeVisible();

  await open("FavoritesScreen");
  await expect(page.getByText(t("multimedia.favorites.count", { count: 1 }))).toBeVisible();
  await button(page, `${t("multimedia.favorites.remove")}: ${song}`).click();
  await button(page, t("common.delete")).click();
  await expect(page.getByText(t("multimedia.favorites.empty"))).toBeVisible();
  await button(page, t("multimedia.favorites.toAudio")).click();
  await isAt(page, "AudioScreen");
  await expect(button(page, `${t("multimedia.favorites.remove")}: ${song}`)).toHaveCount(0);

  await open("PlaylistsScreen");
  await button(page, /^Для дороги/).click();
  await button(page, new RegExp(`^${song}`)).click();
  await isAt(page, "AudioPlayer");
  // Going back from the player returns to the opened playlist, where the button for removing the
  // song is.
  await page.goBack();
  await button(page, t("multimedia.playlists.remove", { title: song })).click();
  await button(page, t("common.delete")).click();
  await expect(page.getByText(t("multimedia.playlists.empty"))).toBeVisible();
});

test("a late answer for the previous tradition isn't shown under the selected one", async ({ person }) => {
  const { page, open } = await person();
  // The hold has to be in place before the tradition is tapped, or the answer could slip through.
  const late = await holdAnswer(page, /multimedia\/radio\?.*madh=iskcon/);
  await open("RadioScreen");
  await expect(button(page, /^Киртан FM/)).toBeVisible();
  await button(page, t("multimedia.traditions.iskcon")).click();
  // Changing the selection only once the first answer is held fixes the order: iskcon is asked
  // first and answered last.
  await late.isHeld;
  await button(page, t("multimedia.traditions.zovad")).click();
  await expect(button(page, /^Киртан FM/)).toHaveCount(0);
  await late.release();
  // The station of the selected tradition is awaited before the absence of the other one is
  // checked.
  await expect(button(page, /^Тихая волна/)).toBeVisible();
  await expect(button(page, /^Киртан FM/)).toHaveCount(0);
});

test("the hub asks for a donation, charges it once and doesn't ask again", async ({ person, server }) => {
  const { page, open, user } = await person({ balance: 100 });
  await open("MultimediaHub");
  await button(page, t("multimedia.support.give")).dblclick();
  await expect(page.getByText(t("multimedia.support.hubThanks"))).toBeVisible();
  await button(page, t("common.ok")).click();
  await expect(button(page, t("multimedia.support.give"))).toHaveCount(0);
  // One donation of 20 leaves 80 of the 100. If both clicks were charged, 60 would remain.
  expect(server.core.wallet.balance(user.ID).balance).toBe(80);

  await page.goBack();
  await isAt(page, "Portal");
  // Listening starts before the screen opens, so a quick answer isn't missed. Only after this
  // answer can the missing button mean that the hub decided not to ask.
  const asked = page.waitForResponse(/support\/config/);
  await open("MultimediaHub");
  await asked;
  await expect(button(page, t("multimedia.hub.sections.radio"))).toBeVisible();
  await expect(button(page, t("multimedia.support.give"))).toHaveCount(0);

  // Returning from a section doesn't count as a new visit.
  const questions: string[] = [];
  // Attached after the second visit has had its answer, so the list holds only requests made from
  // here on.
  page.on("request", (request) => {
    if (request.url().includes("support/config")) questions.push(request.url());
  });
  await open("RadioScreen");
  await expect(button(page, /^Киртан FM/)).toBeVisible();
  await page.goBack();
  await isAt(page, "MultimediaHub");
  await button(page, t("multimedia.hub.sections.tv")).click();
  await isAt(page, "TVScreen");
  expect(questions).toEqual([]);
});
