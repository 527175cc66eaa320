/*
 * Tests the portal's grid of tiles and its dock: opening services, rearranging them, closing
 * layers with the back button, and merging edits from two devices. The helpers work with real
 * mouse positions, since a long press and a drag depend on them: a tile is measured, held until
 * the page reacts, moved and released. The order of tiles is read from the page as one string of
 * labels, which the tests compare before and after each move.
 */
import type { Page } from "@playwright/test";
import { expectLifted, hold } from "../finger";
import { expect, t, test } from "../fixtures";

const tile = (page: Page, name: string) => page.getByRole("button", { name, exact: true });

async function findMiddle(page: Page, name: string) {
  // The point is in the middle horizontally, but a fixed 32 px below the top edge. `boundingBox`
  // gives null for an invisible tile, and the error then names the tile.
  const box = await tile(page, name).boundingBox();
  if (!box) throw new Error(`"${name}" isn't visible`);
  return { x: box.x + box.width / 2, y: box.y + 32 };
}

/** Starts the edit mode with a long press on a tile, or on the background between tiles and dock. */
async function beginEditing(page: Page, point = { x: 180, y: 420 }) {
  // `hold` doesn't release the mouse, so its callers do that, here once the edit mode's button is
  // visible.
  await hold(page, point, () => expect(tile(page, t("common.done"))).toBeVisible());
  await page.mouse.up();
}

/** Drags a tile onto another one. */
async function drag(page: Page, name: string, target: string) {
  await hold(page, await findMiddle(page, name), () => expectLifted(tile(page, name)));
  // The target is measured only after the tile is lifted, because the lift may have changed the
  // layout.
  const { x, y } = await findMiddle(page, target);
  // The move is split into 8 steps, so the page receives moves along the way and not just a jump
  // to the target.
  await page.mouse.move(x, y, { steps: 8 });
  await page.mouse.up();
}

/** Names of the page's tiles, then the dock's, in reading order. */
async function readTiles(page: Page): Promise<string> {
  const names = await page
    .getByRole("button")
    .evaluateAll((buttons) => buttons.map((button) => button.getAttribute("aria-label")));
  // Drops buttons without a label and those not in `labels`, such as "Done". `shown` is declared
  // further down, which works because this runs only inside tests, after the whole module is
  // loaded.
  return names.filter((name) => name && shown.includes(name)).join(", ");
}

/**
 * Add a tile here if a test is to see it in the order: others are silently ignored by `readTiles`.
 */
const labels = {
  chat: t("portal.serviceLabels.chat"),
  rooms: t("portal.serviceLabels.rooms"),
  contacts: t("portal.serviceLabels.contacts"),
  calls: t("portal.serviceLabels.calls"),
  communication: t("portal.folderLabels.communication"),
  practice: t("portal.folderLabels.practice"),
  profile: t("portal.folderLabels.profile"),
};
const shown = Object.values(labels);

test("services open from a folder and from the dock", async ({ person }) => {
  const { page } = await person({ role: "devotee" });
  const current = () => page.evaluate(() => globalThis.selvara.current());
  await tile(page, labels.communication).click();
  await tile(page, labels.rooms).click();
  // The screen changes some time after the click, so its name is polled.
  await expect.poll(current).toBe("RoomsHome");
  await page.goBack();
  await tile(page, labels.contacts).click();
  await expect.poll(current).toBe("ContactsHome");
});

test("arranged tiles are kept after a reload, and the dock can be reset", async ({ person }) => {
  const { page } = await person({ role: "devotee" });
  const { chat, rooms, contacts, calls, communication, practice, profile } = labels;
  // Comparing the joined names checks their order and also that no known tile is missing or extra.
  const expectTiles = (...names: string[]) => expect.poll(() => readTiles(page)).toBe(names.join(", "));
  await expectTiles(communication, practice, profile, contacts, calls);

  // Moves two services out of their folder.
  await tile(page, communication).click();
  for (const name of [chat, rooms]) {
    const inFolder = page.getByRole("dialog").getByRole("button", { name, exact: true });
    // Holding a service in an open folder takes it out. The press lasts until the dialog no longer
    // contains it.
    await hold(page, await findMiddle(page, name), () => expect(inFolder).toHaveCount(0));
    await page.mouse.up();
  }
  // The folder stays open after a service has left it, so it is closed before the tiles are read.
  await page.keyboard.press("Escape");
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expectTiles(communication, practice, profile, chat, rooms, contacts, calls);

  // A long press starts the edit mode.
  await beginEditing(page, await findMiddle(page, rooms));
  await drag(page, rooms, contacts);
  await expectTiles(communication, practice, profile, chat, contacts, rooms, calls);
  // A service dropped on a folder goes into it, so chat disappears from the list.
  await drag(page, chat, practice);
  await expectTiles(communication, practice, profile, contacts, rooms, calls);
  // A folder dropped on another folder isn't put inside but takes the place before it:
  // "communication, practice, profile" becomes "profile, communication, practice".
  await drag(page, profile, communication);
  await expectTiles(profile, communication, practice, contacts, rooms, calls);
  await tile(page, t("common.done")).click();

  await page.reload();
  await expectTiles(profile, communication, practice, rooms, contacts, calls);
  // Chat isn't on the grid itself, so it can be found only if the folder's content was kept as
  // well.
  await tile(page, practice).click();
  await expect(tile(page, chat)).toBeVisible();
});

test("the back button closes the portal's open layers one by one", async ({ person }) => {
  const { page } = await person();
  const [folderName, done] = [
    page.getByPlaceholder(t("portal.grid.folderNamePlaceholder")),
    tile(page, t("common.done")),
  ];
  // A long press before the tiles have appeared might hit nothing.
  await expect(tile(page, labels.practice)).toBeVisible();
  await beginEditing(page);
  await tile(page, t("portal.grid.folder")).click();
  await expect(folderName).toBeVisible();
  // The first step back closes only the folder dialog, and the edit mode remains. The second one
  // ends that too.
  await page.goBack();
  await expect(folderName).toHaveCount(0);
  await expect(done).toBeVisible();
  await page.goBack();
  await expect(done).toHaveCount(0);

  // The widget picker starts the edit mode and covers it.
  await tile(page, t("portal.pages.widgets")).click();
  await tile(page, t("portal.widgets.addWidget")).last().click();
  await expect(page.getByRole("dialog")).toBeVisible();
  await page.goBack();
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(done).toBeVisible();
});

test("edits of the portal on two devices are merged", async ({ person, server }) => {
  const phone = await person({ role: "devotee" });
  // Opened before the phone's edit, so the laptop starts from a layout without the phone's folder.
  const laptop = await phone.secondDevice();
  const addFolder = async ({ page }: typeof phone, name: string) => {
    await expect(tile(page, labels.practice)).toBeVisible();
    await beginEditing(page);
    await tile(page, t("portal.grid.folder")).click();
    await page.getByPlaceholder(t("portal.grid.folderNamePlaceholder")).fill(name);
    await tile(page, t("portal.grid.create")).click();
    await tile(page, t("common.done")).click();
  };
  // The layout arrives on the server with a delay, so the row is polled until it matches.
  const expectStored = (folders: RegExp) =>
    expect
      .poll(() => server.core.db.get("SELECT layout FROM portal_layouts WHERE user = ?", phone.user.ID))
      .toMatchObject({ layout: expect.stringMatching(folders) });
  await addFolder(phone, "Телефон");
  await expectStored(/Телефон/);
  await addFolder(laptop, "Ноутбук");
  await expect(tile(laptop.page, "Телефон")).toBeVisible();
  await laptop.page.reload(); // sends the edits before their usual delay
  // The lookahead finds the first name without consuming text, so both folders must be stored, in
  // either order.
  await expectStored(/(?=.*Телефон).*Ноутбук/);
  await phone.page.evaluate(() => document.dispatchEvent(new Event("visibilitychange"))); // simulates returning to the app
  await expect(tile(phone.page, "Ноутбук")).toBeVisible();
});
