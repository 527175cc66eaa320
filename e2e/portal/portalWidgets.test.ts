/*
 * Adds three widgets to the portal's widget page through the picker, rearranges them by a finger's
 * drag and removes them again. Two clocks and the feed are added; the large clock is then dragged
 * behind the feed, and its place is compared on the screen before the drag, after it and after a
 * reload. The steps build on each other: the removal at the end counts down from the three widgets
 * added at the start.
 */
import { expectLifted, hold } from "../finger";
import { expect, t, test } from "../fixtures";

test("widgets can be added, moved and removed, and are kept after a reload", async ({ person }) => {
  const { page } = await person();
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const sheet = page.getByRole("dialog", { name: t("portal.widgets.addWidget") });
  const [clock, feed] = [
    page.getByLabel(/^\d\d:\d\d, /),
    page.getByRole("button", { name: new RegExp(`^${t("portal.widgets.feed.title")}`), includeHidden: true }),
  ];
  await button(t("portal.pages.widgets")).click();
  await button(t("portal.widgets.addWidget")).click();

  // There are no posts yet.
  await expect(sheet.getByText(t("portal.widgets.feed.empty"))).toBeVisible();
  await expect(sheet.getByText(t("portal.widgets.circles.empty"))).toBeVisible();
  // A click turns an "add" button into an "added" one, which the exact name no longer matches. So
  // the first match is the next widget in the second round.
  for (const _ of ["large clock", "small clock"])
    await sheet
      .getByRole("button", { name: t("portal.widgets.add"), exact: true })
      .first()
      .click();
  await expect(sheet.getByRole("button", { name: t("portal.widgets.added") })).toHaveCount(2);
  await sheet
    .getByRole("button", { name: t("portal.widgets.add"), exact: true })
    .last()
    .click();
  await sheet.getByRole("button", { name: t("common.close") }).click();

  // Drags the large clock behind the feed.
  const drag = async () => {
    const [from, to] = [await clock.boundingBox(), await feed.boundingBox()];
    if (!from || !to) throw new Error("The widgets aren't visible");
    await hold(page, { x: from.x + 60, y: from.y + 40 }, () => expectLifted(clock));
    await page.mouse.move(to.x + 60, to.y + 90, { steps: 8 });
    await page.mouse.up();
  };
  const isBehind = async () => {
    const [place, other] = [await clock.boundingBox(), await feed.boundingBox()];
    // Compares places in reading order: a lower row is behind, and within a row the one further
    // right. With the feed at x 0, y 200, a clock at x 180, y 200 is behind it.
    return !!place && !!other && (place.y > other.y || (place.y === other.y && place.x > other.x));
  };
  expect(await isBehind()).toBe(false);
  await drag();
  await expect.poll(isBehind).toBe(true);

  await page.reload();
  await button(t("portal.pages.widgets")).click();
  await expect.poll(isBehind).toBe(true);

  // A long press allows removing widgets. After the last one, the picker opens.
  const remove = page.getByRole("button", { name: new RegExp(`^${t("common.remove")}: `) });
  await clock.hover();
  await page.mouse.down();
  await expect(remove.filter({ visible: true })).toHaveCount(3);
  await page.mouse.up();
  for (const left of [2, 1, 0]) {
    // While a widget is left, the picker must stay closed.
    await expect(sheet).toHaveCount(0);
    await remove.first().press("Enter"); // the button keeps moving
    await expect(remove).toHaveCount(left);
  }
  await expect(sheet).toBeVisible();
});
