import { expect, type Locator, type Page } from "@playwright/test";

interface Point {
  x: number;
  y: number;
}

/** Drags by touch, which Playwright's own mouse can't do. */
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

/** Presses and holds until the callback resolves. */
export async function hold(page: Page, { x, y }: Point, untilSeen: () => Promise<void>) {
  await page.mouse.move(x, y);
  await page.mouse.down();
  await untilSeen();
}

/** Checks that the element is being dragged, which makes it translucent. */
export async function expectLifted(thing: Locator) {
  const isLifted = (element: Element) => {
    let place: Element | null = element;
    while (place && getComputedStyle(place).opacity === "1") place = place.parentElement;
    return place !== null;
  };
  await expect.poll(() => thing.first().evaluate(isLifted)).toBe(true);
}
