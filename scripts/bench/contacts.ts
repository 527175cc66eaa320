/*
 * Steers a page that the caller has opened to the contacts screen, and waits for a person's name
 * there before it scrolls.
 */
import type { Page } from "playwright-core";
import { scrollList } from "./scrollList";

/** Whether a directory of 5,000 people follows the finger. Takes a page of the scene "crowd". */
export async function scrollContacts(page: Page): Promise<string[]> {
  // The global may not exist yet while the app loads, hence the optional chaining; the next call
  // relies on it.
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.evaluate(() => selvara.open("ContactsHome"));
  await page.getByText("Arjuna Das").waitFor();
  const frames: number[] = [];
  for (let round = 0; round < 5; round++) frames.push(...(await page.evaluate(scrollList, 60)));
  const dropped = frames.filter((time) => time > 25).length;
  const slow = frames.filter((time) => time > 100).length;
  const share = ((100 * dropped) / frames.length).toFixed(1);
  return [`5,000 contacts drop         ${share} % of their frames, ${slow} take over 100 ms`];
}
