import type { Page } from "@playwright/test";
import { expect } from "./fixtures";

/** Checks that the other user's video is playing, not the mirrored one of the own camera. */
export async function expectToSee(page: Page) {
  const video = page.locator("video:not([style*=scaleX])");
  const readTime = () => video.evaluate((element: HTMLVideoElement) => element.currentTime);
  const before = await readTime();
  await expect(async () => expect(await readTime()).toBeGreaterThan(before)).toPass();
}
