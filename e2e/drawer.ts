/*
 * Opens the chat history by sending made-up touch events to the page, and returns its dialog
 * without waiting for it to appear.
 */
import type { Page } from "@playwright/test";
import { t } from "./fixtures";

/** Swipes in from the right edge of the screen. */
export async function openDrawer(page: Page) {
  await page.evaluate(() => {
    const move = (type: string, clientX: number) => {
      const touch = new Touch({ identifier: 1, target: document.body, clientX, clientY: 300 });
      // `touches` holds the fingers still on the screen, so it is empty once the finger is lifted.
      const touches = type === "touchend" ? [] : [touch];
      document.body.dispatchEvent(new TouchEvent(type, { touches, changedTouches: [touch], bubbles: true }));
    };
    // Starts 5 pixels from the edge and ends at 200, a swipe of 195 to the left.
    move("touchstart", innerWidth - 5);
    move("touchend", innerWidth - 200);
  });
  return page.getByRole("dialog", { name: t("chat.history") });
}
