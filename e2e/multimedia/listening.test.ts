/*
 * Plays a lecture, a download and a radio station, and checks that sound and progress outlive the
 * screen they were started on. The tests move between the full player and the small bar that stays
 * visible elsewhere, comparing playing positions or watching network requests. Connection changes
 * and delayed answers are introduced on purpose, so their order relative to the clicks matters.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

const lecture = /^Поющие чаши/;

const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
const position = (page: Page) => page.getByRole("slider", { name: t("multimedia.player.position") });

/** In seconds, as displayed. */
async function readPosition(page: Page): Promise<number> {
  // Splits the displayed text at colons and spaces and takes the first two numbers: "2:05" gives 2
  // × 60 + 5 = 125. Without the attribute the result is 0.
  const [minutes = 0, seconds = 0] =
    (await position(page).getAttribute("aria-valuetext"))?.split(/[: ]/).map(Number) ?? [];
  return minutes * 60 + seconds;
}

test("a lecture keeps playing during a chat and can be resumed, saved and continued while offline", async ({
  person,
}) => {
  const [vera, ilya] = [await person(), await person()];
  const { page, open } = vera;
  const bar = page.getByRole("region", { name: t("multimedia.player.nowPlaying") });
  await open("AudioScreen");
  await button(page, lecture).click();
  await expect(button(page, t("multimedia.player.pause"))).toBeVisible();
  await expect(bar).toBeHidden();
  // Turns the screen to landscape for a moment: the pause button must fit completely even at a
  // height of 360.
  await page.setViewportSize({ width: 640, height: 360 });
  await expect(button(page, t("multimedia.player.pause"))).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 360, height: 640 });
  // Jumps ahead by clicking on the slider. Being past the first minute makes a restart from zero
  // easy to notice later.
  await position(page).click({ position: { x: 150, y: 10 } });
  await expect.poll(() => readPosition(page)).toBeGreaterThan(60);
  const before = await readPosition(page);

  await open("Chat", { userId: ilya.user.ID });
  await expect(bar).toBeInViewport({ ratio: 1 });
  const field = page.getByRole("textbox").filter({ visible: true });
  await field.fill("Слушаю и готовлю");
  // The lower edge of the text field may touch the bar but not go under it. A field at 500 with a
  // height of 48 needs a bar that starts at 548 or lower.
  const [composer, shown] = [await field.boundingBox(), await bar.boundingBox()];
  expect((composer?.y ?? 0) + (composer?.height ?? 0)).toBeLessThanOrEqual(shown?.y ?? 0);
  await page.keyboard.press("Enter");

  await bar.getByRole("button", { name: lecture }).click();
  await expect(button(page, t("multimedia.player.pause"))).toBeVisible();
  // Playback must have gone on without restarting or skipping. With 70 before the chat, 75 is
  // fine, while 0 or 100 fails.
  const joined = await readPosition(page);
  expect(joined).toBeGreaterThanOrEqual(before);
  expect(joined).toBeLessThan(before + 30);

  await button(page, t("multimedia.offline.short")).click();
  await expect(page.getByText(t("multimedia.offline.trackSaved"))).toBeVisible();
  await button(page, t("common.ok")).click();
  await expect(button(page, t("multimedia.offline.short"))).toHaveAttribute("aria-pressed", "true");

  // The next day continues at the same position, online or offline.
  await button(page, t("multimedia.player.pause")).click();
  // Paused first, so the position stands still and can be compared exactly after the reload.
  await expect(button(page, t("multimedia.player.play"))).toBeVisible();
  const left = await readPosition(page);
  await page.reload();
  await expect(button(page, t("multimedia.player.play"))).toBeVisible();
  expect(await readPosition(page)).toBe(left);
  // From here on the sound has to come from the saved copy, and it must continue near the old
  // position.
  await page.context().setOffline(true);
  await button(page, t("multimedia.player.play")).click();
  await expect.poll(() => readPosition(page)).toBeGreaterThan(left);
  expect(await readPosition(page)).toBeLessThan(left + 30);

  await page.context().setOffline(false);
  await page.goBack();
  // Closing the bar ends the current playback, so what is heard next was started from the offline
  // list.
  await bar.getByRole("button", { name: t("common.close") }).click();
  await open("OfflineMedia");
  await page.context().setOffline(true);
  await button(page, lecture).click();
  await expect.poll(() => readPosition(page)).toBeGreaterThan(0);
});

test("a download continues after leaving the player, and is still shown there", async ({ person }) => {
  const { page, open } = await person();
  await open("AudioScreen");
  await button(page, lecture).click();
  let release = () => {};
  // The promise runs its function immediately, so release already has its real value when the
  // route is set up.
  const isReleased = new Promise<void>((resolve) => {
    release = resolve;
  });
  // Holds back requests made with fetch, which the download uses. The audio element's own requests
  // have another type and pass, so playing isn't blocked.
  await page.route("**/uploads/*", async (route) => {
    if (route.request().resourceType() === "fetch") await isReleased;
    await route.fallback();
  });
  await button(page, t("multimedia.offline.short")).click();
  await expect(button(page, "0%")).toBeVisible();
  await page.goBack();
  await page
    .getByRole("region", { name: t("multimedia.player.nowPlaying") })
    .getByRole("button", { name: lecture })
    .click();
  // The reopened player must show the unfinished download and not offer to start it again.
  await expect(button(page, "0%")).toBeVisible();
  release();
  await expect(page.getByText(t("multimedia.offline.trackSaved"))).toBeVisible();
});

test("a radio station keeps playing on other screens, and reconnects after a pause", async ({ person }) => {
  const { page, open } = await person();
  const bar = page.getByRole("region", { name: t("multimedia.player.nowPlaying") });
  // Returns a wait that has to begin before the click, which is why it is paired with each click
  // in Promise.all.
  const tunesIn = () => page.waitForRequest(/radio\/\d+\/stream/);
  await open("RadioScreen");
  await Promise.all([
    tunesIn(),
    button(page, new RegExp(t("multimedia.broadcasts.online")))
      .first()
      .click(),
  ]);
  await button(page, t("multimedia.player.pause")).click();
  // A live station can't go on from where it was paused, so playing again must request the stream
  // anew.
  await Promise.all([tunesIn(), button(page, t("multimedia.player.play")).click()]);
  await expect(button(page, t("multimedia.player.pause"))).toBeEnabled();

  await page.goBack();
  await expect(bar).toBeInViewport({ ratio: 1 });
  // A video stops other audio.
  await expect(bar.getByRole("button", { name: t("multimedia.player.pause") })).toBeVisible();
  await open("VideoPlayer", { video: { title: "Сад", url: "/uploads/media-garden.mp4" } });
  const film = page.locator("video");
  // A position above zero shows that the film is really running and not merely open.
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0);
  await page.goBack();
  // The bar offers to play again because the video paused the radio, and pressing it must
  // reconnect.
  await Promise.all([tunesIn(), bar.getByRole("button", { name: t("multimedia.player.play") }).click()]);
  // Closing the player stops the download.
  const ends = page.waitForEvent("requestfailed", (request) => request.url().includes("/stream"));
  await bar.getByRole("button", { name: t("common.close") }).click();
  // The browser reports a stream that is cut off midway as a failed request, so this failure is
  // the expected result.
  await ends;
  await expect(bar).toHaveCount(0);
});
