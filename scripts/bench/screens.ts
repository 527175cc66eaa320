/*
 * Measures the screens one after another in a single page, then derives the limit from their own
 * median, so that the result depends little on the speed of the computer. Screens over the limit
 * get a second chance before they are reported.
 */
import type { Browser } from "playwright-core";
import { findParameters, giveVeraFullAccess } from "../../e2e/parameters";
import { listRoutes, openScreen } from "../../e2e/screens";
import { signedInAs } from "../../e2e/signedIn";
import { startServer } from "../../server/index";
import { middle, openPage } from "./phone";

/** Opens every screen and reports those that take more than twice the median time. */
export async function openScreens(browser: Browser, webRoot: string): Promise<string[]> {
  const server = await startServer({ webRoot, testControls: true });
  giveVeraFullAccess(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const page = await openPage(browser, server.url, signedInAs(server, "vera"));
  const times = new Map<string, number>();
  for (const name of listRoutes()) {
    const time = await openScreen(page, name, parameters[name]);
    const isOpen = await page.evaluate((name) => selvara.current() === name, name); // some screens redirect signed-in users
    if (isOpen) times.set(name, time);
  }
  // Fixed before the second measurements, so that they can't shift the limit.
  const typical = middle([...times.values()]);
  for (const [name, time] of times) {
    // With a median of 300 ms, a screen that took 650 is opened again; if it then takes 500, it
    // drops out of the report below. Setting an existing key keeps its place in the map, so the
    // loop doesn't visit it twice.
    if (time < 2 * typical) times.delete(name);
    // Other load on the computer may have distorted the result.
    else times.set(name, Math.min(time, await openScreen(page, name, parameters[name])));
  }
  await page.context().close();
  await server.close();

  const slow = [...times].filter(([, time]) => time > 2 * typical).sort(([, one], [, other]) => other - one);
  const named = slow.map(([name, time]) => `${name} ${(time / typical).toFixed(1)}`);
  return [`slow to open               ${named.join(", ") || "none"} (times the median)`];
}
