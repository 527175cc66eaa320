/*
 * Plays real films in the browser and judges them by the state of the video element, not only by
 * the buttons around it. The first test takes an episode from search to offline playback, the
 * second feeds the TV player different kinds of addresses, and the third comments on a circle from
 * the full-screen player. The helpers read position and pause state inside the page, and playback
 * counts as proven only when the position moves.
 */
import type { Locator, Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: typeof name === "string" }).filter({ visible: true });

/** Playback position in seconds. */
const position = (film: Locator) => film.evaluate((video: HTMLVideoElement) => video.currentTime);
const isPaused = (film: Locator) => film.evaluate((video: HTMLVideoElement) => video.paused);
/**
 * A locator is looked up anew at each use, so it can be created before a player is open and stays
 * usable when the video element is replaced.
 */
const shownFilm = (page: Page) => page.locator("video").filter({ visible: true });

/**
 * A film that isn't paused may still be stuck loading, so the position has to advance: starting
 * from 3.0 s, it must get past 3.2 s.
 */
async function expectToPlay(film: Locator) {
  const before = await position(film);
  await expect.poll(() => position(film)).toBeGreaterThan(before + 0.2);
}

test("an episode can be found, watched, paused, sped up, saved and watched offline", async ({ person }) => {
  const { page, open } = await person();
  const film = shownFilm(page);
  await open("SeriesScreen");
  // Capitals find the title written in small letters, and the other series drops out of the list.
  await page.getByPlaceholder(t("multimedia.series.search")).fill("РЕКИ");
  await expect(button(page, /Кухня без спешки/)).toHaveCount(0);
  await button(page, /Год у реки/).click();
  await button(page, t("multimedia.series.season", { number: 2 })).click();
  await button(page, /^1 Сад/).click();
  await expect(page.getByText("Год у реки - Сад")).toBeVisible();
  await expectToPlay(film);

  // The controls hide until the video is touched.
  await expect(button(page, t("multimedia.player.pause"))).toBeHidden();
  // Touching the video brings the controls back, without which there is no pause button to press.
  await button(page, t("multimedia.video.controls")).click();
  await button(page, t("multimedia.player.pause")).click();
  expect(await isPaused(film)).toBe(true);
  await button(page, t("multimedia.video.play")).click();
  // The name is a pattern because the button may say more than the label. One press goes to a rate
  // of 1.25.
  await button(page, new RegExp(t("multimedia.player.speed"))).click();
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.playbackRate)).toBe(1.25);
  // After a failure, playback continues at the same position.
  await film.evaluate((video: HTMLVideoElement) => {
    video.currentTime = 6;
  });
  // Playback has to be running beyond 6 s before it is broken, so that there is a position to
  // return to.
  await expect.poll(() => position(film)).toBeGreaterThan(6);
  await film.evaluate((video: HTMLVideoElement) => {
    // An address without a film makes the video element fail, which brings up the retry button.
    video.src = "/nowhere.mp4";
  });
  await button(page, t("common.retry")).click();
  // A reloaded film is at 0 for a moment, so the first check waits for it to move. A film that
  // started over would pass at just above 0.5 s and then fail the check for 6 s.
  await expect.poll(() => position(film)).toBeGreaterThan(0.5);
  expect(await position(film)).toBeGreaterThanOrEqual(6);
  // At its end it can be replayed.
  await film.evaluate((video: HTMLVideoElement) => {
    // Jumping to 0.2 s before the end lets the film finish by itself. A position below 5 s
    // afterwards shows that it began again.
    video.currentTime = video.duration - 0.2;
  });
  await button(page, t("multimedia.video.play")).click();
  await expect.poll(() => isPaused(film)).toBe(false);
  expect(await position(film)).toBeLessThan(5);

  await button(page, t("multimedia.offline.short")).click();
  await expect(page.getByText(t("multimedia.offline.videoSaved"))).toBeVisible();
  await button(page, t("common.ok")).click();
  await open("OfflineMedia");
  // The connection is cut before the episode is opened, so the film has to come from what was
  // saved.
  await page.context().setOffline(true);
  await button(page, /Год у реки - Сад/).click();
  await expectToPlay(film);
});

test("TV plays in the app or on the page of its hosting service, and reports a channel that is off the air", async ({
  person,
  server,
}) => {
  const { page, open } = await person();
  const all = server.core.db.all<{ id: number }>("SELECT id FROM media WHERE kind = 'broadcast' ORDER BY id");
  // The addresses follow the order of the ids: the first broadcast is on the air, the second is
  // skipped, and the third is off.
  const [onAir, , offAir] = all.map(({ id }) => `/api/multimedia/tv/${id}/live.m3u8`);
  // Apart from the address, the channel is the same every time and claims to be live. Differences
  // in the outcome therefore come from the address alone.
  const watch = (streamUrl = "") =>
    open("TVPlayer", {
      channel: {
        ID: 1,
        name: "Огни на реке",
        description: "",
        logoUrl: "",
        streamUrl,
        streamType: "",
        isLive: true,
        status: "online",
      },
    });
  await watch(onAir);
  await expectToPlay(shownFilm(page));

  await watch("https://www.youtube.com/watch?v=dawn-temple");
  // The service's page is embedded in a frame titled with the channel's name, so the video has to
  // be looked up inside that frame.
  await expectToPlay(page.getByTitle("Огни на реке").contentFrame().locator("video"));

  await watch(offAir);
  await expect(page.getByRole("alert")).toContainText(t("multimedia.tv.noPlayback"));
  // This address leads to a channel page and not to a film, so there is nothing to embed.
  await watch("https://www.youtube.com/@channel");
  await expect(page.getByText(t("multimedia.video.invalidLink"))).toBeVisible();

  // Leaving the screen stops the download.
  await page.route("**/endless.mp4", () => {});
  // The route above never answers, which keeps the request open until the page itself cancels it.
  // The cancellation is then reported as a failed request.
  const isLoading = page.waitForRequest("**/endless.mp4");
  await open("VideoPlayer", { video: { title: "Сад", url: "/uploads/endless.mp4" } });
  await isLoading;
  const ends = page.waitForEvent("requestfailed", (request) => request.url().includes("endless"));
  await page.goBack();
  await ends;
});

test("a video circle plays in full screen, and a comment is created once", async ({
  person,
  server,
  control,
}) => {
  const { page, open } = await person();
  // Picks a circle without comments, so that the count of 0 handed to the player agrees with the
  // database.
  const uncommented = `SELECT id, author AS authorId FROM video_circles
    WHERE id NOT IN (SELECT circle FROM circle_comments)`;
  const circle = server.core.db.get<{ id: number; authorId: number }>(uncommented) ?? { id: 0 };
  await open("VideoPlayer", {
    video: { title: "", url: "/uploads/media-garden.mp4" },
    source: "video_circles",
    circle: { ...circle, city: "Kazan", matha: "", category: "nature", commentCount: 0 },
  });
  const film = shownFilm(page);
  await expectToPlay(film);
  await page.getByTestId("video-player-circles-tap-layer").click({ position: { x: 100, y: 200 } });
  expect(await isPaused(film)).toBe(true);

  const comment = page.getByTestId("video-player-circles-comment-btn");
  // Unlike a lost answer, a 403 is a definite no: the count stays at 0, the text is kept, and
  // sending again needs no confirmation.
  await control("fault", { path: "/api/messages", kind: "refuse", status: 403 });
  await comment.click();
  await page.getByPlaceholder(t("chat.placeholder")).fill("Какой сад!");
  await button(page, t("videoCircles.send")).click();
  await button(page, t("common.ok")).click();
  await expect(comment).toHaveText("0");
  // Two quick clicks must give one comment. The field closes once it is sent.
  await button(page, t("videoCircles.send")).dblclick();
  await expect(comment).toHaveText("1");
  await expect(page.getByPlaceholder(t("chat.placeholder"))).toBeHidden();
});
