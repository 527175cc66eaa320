/*
 * Runs the app in a browser with a default font size of 32px and walks through several screens,
 * asking each page for words that are drawn on more than one line. Afterwards it checks on the
 * last of these screens that the larger size took effect, and that the player's pause button still
 * fits into the viewport. findBrokenWords is executed inside the page, so it can use nothing from
 * the scope of this module.
 */
import { browserOptions } from "../../scripts/chromium";
import { expect, t, test } from "../fixtures";
import { findParameters, giveVeraFullAccess } from "../parameters";
import { openScreen } from "../screens";
import { signedInAs } from "../signedIn";

test.use({
  scene: "community",
  launchOptions: {
    executablePath: process.env.CHROMIUM,
    args: [...browserOptions, "--blink-settings=defaultFontSize=32"], // like the browser's own setting
  },
});

test("with a doubled font size, no word breaks in the middle", async ({ server, visitor }) => {
  giveVeraFullAccess(server);
  const parameters: Partial<Record<string, object>> = await findParameters(server);
  const page = await visitor(signedInAs(server, "vera"));
  const names = [
    "ContactsHome",
    "RoomsHome",
    "MarketHome",
    "EditCafe",
    "SadhuSangaHub",
    "Wallet",
    "AppSettings",
  ];
  for (const name of names) {
    await openScreen(page, name, parameters[name], 150);
    expect(await page.evaluate(() => selvara.current())).toBe(name);
    await expect.poll(() => page.evaluate(findBrokenWords), name).toEqual([]);
  }
  // Without this check the loop above could pass at the normal size if the launch option had no
  // effect.
  const title = page.getByText(t("profile.editProfile")).filter({ visible: true });
  await expect(title).toHaveCSS("font-size", "32px"); // 16px by default

  await openScreen(page, "AudioPlayer", parameters.AudioPlayer, 150);
  const pause = page.getByRole("button", { name: t("multimedia.player.pause"), exact: true });
  await expect(pause.last()).toBeInViewport({ ratio: 1 });
});

function findBrokenWords(): string[] {
  const broken: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  const range = document.createRange();
  while (texts.nextNode()) {
    const node = texts.currentNode;
    if (!node.parentElement?.checkVisibility({ visibilityProperty: true })) continue;
    // A hyphen, digit or space ends a word, so "well-known" is checked as "well" and "known", and
    // a wrap after the hyphen is fine.
    for (const { 0: word, index } of (node.textContent ?? "").matchAll(/\p{L}[\p{L}\p{M}]+/gu)) {
      range.setStart(node, index);
      range.setEnd(node, index + word.length);
      // A word split over two lines yields rectangles with different tops, say 100 and 140, so the
      // set holds two values.
      if (new Set([...range.getClientRects()].map(({ top }) => top)).size > 1) broken.push(word);
    }
  }
  return broken;
}
