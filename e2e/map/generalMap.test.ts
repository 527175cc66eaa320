/*
 * Drives the map screen in a real browser and checks what tapping, dragging and filtering do to
 * it. Each test creates its people first, because their coordinates decide what the map shows, and
 * then opens the screen. The map is drawn inside a frame, so taps go through the two helpers
 * below, while panels and buttons are looked up on the page itself.
 */
import type { Locator, Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

const middle = { x: 180, y: 320 };
/**
 * The locator is resolved again at each use, so it still works after the frame reloads.
 */
const findMap = (page: Page): Locator => page.getByTitle(t("map.title")).contentFrame().locator("#map");
/**
 * Positions count from the top left corner of the map element. The forced click skips the checks
 * that wait for an element to be stable and uncovered.
 */
const tap = (page: Page, position = middle) => findMap(page).click({ position, force: true });

test("a city on the map leads to a user who lives there, and to directions", async ({ person }) => {
  const { page, open } = await person({ latitude: 55.7, longitude: 37.5 });
  await open("MapGeoapify");
  const nearby = page.getByRole("button", { name: new RegExp(`^${t("map.near_objects")}`) });
  await findMap(page).locator(".cluster-marker", { hasText: "Москва" }).click({ force: true });
  // The pattern wants a count that doesn't start with zero: "(12)" passes, "(0)" doesn't.
  await expect(nearby).toHaveAccessibleName(/\([1-9]\d*\)/);
  // Drags the panel up by 265 pixels. The move is split into 8 steps so that the page sees a
  // gradual drag.
  await page.mouse.move(100, 605);
  await page.mouse.down();
  await page.mouse.move(100, 340, { steps: 8 });
  await page.mouse.up();
  await expect(nearby).toHaveAttribute("aria-expanded", "true");
  // Going back folds the panel and stays on the map.
  await page.goBack();
  await expect(nearby).toHaveAttribute("aria-expanded", "false");
  await nearby.click();
  await page.getByRole("button", { name: /^Враджа Лата Москва, Россия 9,3 км/ }).click();
  await page.getByRole("button", { name: t("map.route"), exact: true }).click();
  await expect(nearby).toHaveAttribute("aria-expanded", "false");

  await page.getByPlaceholder(t("map.search_placeholder")).fill("Вринд");
  await page.getByRole("button", { name: "Вриндаван, Индия" }).click();
  await expect(findMap(page).getByText("Вриндаван, Индия")).toBeVisible();
  await page.getByRole("button", { name: t("common.details") }).click();
  await page.waitForFunction(() => selvara.current() === "ContactProfile");
});

test("the map opens at the place from a message and hides filtered categories", async ({ person }) => {
  const { page, open } = await person();
  const { user } = await person({ karmicName: "Olga", latitude: 10, longitude: 20 });
  await open("MapGeoapify", { focusMarker: { id: user.ID, type: "user", latitude: 10, longitude: 20 } });
  await expect(page.getByText("Olga").first()).toBeVisible();
  // A tap beside the marker closes its card, and the next tap in the middle opens it again.
  await tap(page, { x: 40, y: 200 });
  const route = page.getByRole("button", { name: t("map.route"), exact: true });
  await expect(route).toBeHidden();
  await tap(page);
  await route.click();
  // This user has no location.
  await page.getByRole("button", { name: t("common.ok"), exact: true }).click();
  await page.getByRole("checkbox", { name: t("map.people") }).click();
  await expect(page.getByRole("button", { name: `${t("map.near_objects")} (0)` })).toBeVisible();
});

test("users at the same location can be told apart", async ({ person }) => {
  const { page, open } = await person();
  const place = { latitude: 10, longitude: 20 };
  for (const karmicName of ["Olga", "Pavel", "Rita"]) await person({ karmicName, ...place });
  await open("MapGeoapify", { focusMarker: place });
  await expect(page.getByRole("button", { name: `${t("map.near_objects")} (3)` })).toBeVisible();
  await tap(page);
  // Lands 18 pixels right of the shared point, at x = 198, where one of the three must be
  // selectable alone.
  await tap(page, { x: middle.x + 18, y: middle.y });
  await expect(page.getByRole("button", { name: t("common.details") })).toBeVisible();
});
