/*
 * Tests that a video call between two people doesn't depend on an unbroken connection to the
 * server. The caller's live connection is cut during the call, and both pictures must keep moving.
 * After the reconnection, hanging up on one side must end the call on the other.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";

/** The other person's pictures move on: not the mirrored ones of oneself. */
async function expectToSee(page: Page) {
  const video = page.locator("video:not([style*=scaleX])");
  const readTime = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  // A frozen picture stays visible, so the test compares playing times: the later one must be
  // greater.
  const before = await readTime();
  await expect(async () => expect(await readTime()).toBeGreaterThan(before)).toPass();
}

test("a call outlasts a break of the line to the server, and its end still arrives", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person(), await person()];
  await vera.open("CallScreen", { targetId: ilya.user.ID });
  await ilya.page.getByRole("button", { name: t("calls.actions.accept") }).click();
  await expectToSee(vera.page);

  server.core.live.disconnect(vera.user.ID);
  await expectToSee(vera.page);
  await expectToSee(ilya.page);
  // Hanging up waits until the server has the caller back, so this test covers the end of a call
  // after the reconnection, not during the break.
  await expect(() => expect(server.core.live.isHere(vera.user.ID)).toBe(true)).toPass();
  await ilya.page.getByRole("button", { name: t("calls.actions.hangUp") }).click();
  for (const { page } of [vera, ilya]) await expect(page.locator("video")).toHaveCount(0);
});
