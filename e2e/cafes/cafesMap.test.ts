/*
 * Drives the cafe map in a real browser. The map lives in a frame that is found by its title, so
 * both tests step into that frame for the map itself and return to the page for the buttons around
 * it.
 */
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

test("the map opens at the nearest cafe, however far away, and shows the user's own location", async ({
  person,
}) => {
  for (const [home, nearest] of [
    [{ latitude: 55.75, longitude: 37.62 }, "Туласи"],
    [{ latitude: 60, longitude: 100 }, "Новосибирск"],
  ] as const) {
    const { page, open } = await person(home);
    await open("CafesMap");
    const map = page.getByTitle(t("map.title")).contentFrame();
    await expect(map.getByTitle(nearest)).toBeInViewport();
    await expect(map.locator("canvas")).toHaveCount(1);
  }
});

test("a city on the map leads to its cafes, and a cafe to its menu", async ({ person, server }) => {
  const { page, open } = await person();
  await open("CafesMap");
  const map = page.getByTitle(t("map.title")).contentFrame();
  await expect(map.locator(".badge").first()).toBeVisible();
  // With force, Playwright clicks without first checking that the element stands still and isn't
  // covered.
  await map.locator(".badge").first().click({ force: true });
  await map.locator(".cafe").first().click({ force: true });
  await expect(page.getByRole("button", { name: t("map.navigate") })).toBeVisible();
  // The first badge and cafe may be any, so a pattern of all stored names, such as (A|B), finds
  // the button.
  const names = server.core.db
    .all<{ name: string }>("SELECT record ->> 'name' AS name FROM cafes")
    .map(({ name }) => name);
  await page.getByRole("button", { name: new RegExp(`(${names.join("|")})`) }).click();
  await page.waitForFunction(() => selvara.current() === "CafeDetail");
});
