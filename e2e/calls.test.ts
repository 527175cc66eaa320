/*
 * Lets two browsers call each other and checks pictures, sound and history. Players are caught by
 * replacing the Audio class, so listen has to run before the first call, and meet then looks
 * through the players it kept. Four calls follow, ended by hanging up, declining, going back and
 * reloading.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";

/** Keeps the page's audio players, which stand nowhere in the page. */
async function listen(page: Page) {
  // The replacement lasts until the page is loaded anew.
  await page.evaluate(() => {
    const players: HTMLAudioElement[] = [];
    window.Audio = class extends window.Audio {
      constructor(sound?: string) {
        super(sound);
        players.push(this);
      }
    };
    // Put on the window, because the function in meet runs separately and can't see this one's
    // variables.
    Object.assign(window, { players });
  });
}

/** The other person's pictures and voice run. */
async function meet(page: Page) {
  await expect(page.getByText(/^Соединено/)).toBeVisible();
  await page.waitForFunction(() => {
    const runs = ({ srcObject, paused, currentTime }: HTMLMediaElement) =>
      srcObject !== null && !paused && currentTime > 0;
    const { players } = window as unknown as { players: HTMLAudioElement[] };
    const videos = [...document.querySelectorAll("video")];
    // Asks for exactly two running videos and at least one playing sound. The width stays 0 until
    // a video's size is known, so a stream without a picture doesn't count.
    return videos.filter((video) => runs(video) && video.videoWidth > 0).length === 2 && players.some(runs);
  });
}

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).first().click();

test("two people call each other, see and hear each other, and find the calls in their history", async ({
  person,
}) => {
  const ilya = await person({ karmicName: "Илья" });
  const vera = await person({ karmicName: "Вера" });
  await Promise.all([listen(vera.page), listen(ilya.page)]);

  await vera.open("Chat", { userId: ilya.user.ID });
  await press(vera.page, t("calls.call"));
  await press(ilya.page, t("calls.actions.accept"));
  await Promise.all([meet(vera.page), meet(ilya.page)]);
  await press(ilya.page, t("calls.actions.hangUp"));
  await expect(vera.page.getByText(t("calls.status.ended"))).toBeVisible();

  await press(ilya.page, t("portal.serviceLabels.calls"));
  await press(ilya.page, `${t("calls.callback")}: Вера`);
  await expect(vera.page.getByText(t("calls.status.incoming"))).toBeVisible();
  await press(vera.page, t("calls.actions.decline"));
  await expect(ilya.page.getByText(t("calls.status.ended"))).toBeVisible();

  // Going back ends the call on both sides.
  await press(ilya.page, `${t("calls.callback")}: Вера`);
  await press(vera.page, t("calls.actions.accept"));
  await meet(ilya.page);
  await ilya.page.goBack();
  await expect(vera.page.getByText(t("calls.status.ended"))).toBeVisible();

  // The ended call disappears by itself, and the history is opened only after that.
  await expect(vera.page.getByText(t("calls.status.ended"))).toBeHidden();
  await vera.open("CallsHome");
  const calls = vera.page.getByRole("button", { name: /^Илья, / });
  // A list of texts demands as many buttons in the same order. The newest comes first: Ilya's
  // accepted call, the one Vera declined, and her own.
  await expect(calls).toContainText([t("calls.incoming"), t("calls.missed"), t("calls.outgoing")]);

  // So does closing the page, or loading it anew.
  await press(vera.page, `${t("calls.callback")}: Илья`);
  await press(ilya.page, t("calls.actions.accept"));
  await meet(ilya.page);
  await vera.page.reload();
  await expect(ilya.page.getByText(t("calls.status.ended"))).toBeVisible();
});
