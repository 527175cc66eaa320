import type { Page } from "@playwright/test";
import { expect } from "./fixtures";

/** The other person's pictures move on: not the mirrored ones of oneself. */
export async function expectToSee(page: Page) {
  const video = page.locator("video:not([style*=scaleX])");
  const readTime = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  const before = await readTime();
  await expect(async () => expect(await readTime()).toBeGreaterThan(before)).toPass();
}
