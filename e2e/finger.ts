import type { Page } from "@playwright/test";

interface Point {
  x: number;
  y: number;
}

/** Drags as a finger does; Playwright's own mouse has none. */
export async function drag(page: Page, from: Point, to: Point) {
  const line = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", ...touchPoints: Point[]) =>
    line.send("Input.dispatchTouchEvent", { type, touchPoints });
  await touch("touchStart", from);
  for (let step = 1; step <= 8; step++) {
    const part = step / 8;
    await touch("touchMove", { x: from.x + (to.x - from.x) * part, y: from.y + (to.y - from.y) * part });
  }
  await touch("touchEnd");
  await line.detach();
}
