/*
 * Walks through the holy places of the community scene: from a collection to its list, its map, a
 * place and a recording, and then through search, filters and a failing request. Screens are told
 * apart by the route name the app reports, since similar texts occur on several of them.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name });
const see = (page: Page, text: string) => expect(page.getByText(text, { exact: true }).last()).toBeVisible();
/**
 * The function runs in the browser and can't see variables of the test, so the route is handed
 * over as an argument.
 */
const arrive = (page: Page, route: string) =>
  page.waitForFunction((name) => selvara.current() === name, route);

test("a collection leads to its places, to the map and to a recording of the place", async ({ person }) => {
  const { page, open } = await person();
  await open("DhamaHome");
  await button(page, "По следам Кришны").click();
  await arrive(page, "DhamaCollectionDetail");
  await button(page, t("dhama.showCollectionPlaces")).click();
  await arrive(page, "DhamaHome");
  await see(page, t("dhama.collectionLabel"));
  // A place outside the collection must be missing, or the label alone would pass without any
  // filtering.
  await expect(button(page, /^Бадринатх/)).toHaveCount(0);

  // Again, after the filter was removed.
  await button(page, t("dhama.clearCollectionFilter")).click();
  await expect(page.getByText(t("dhama.collectionLabel"))).toHaveCount(0);
  await button(page, "По следам Кришны").click();
  await arrive(page, "DhamaCollectionDetail");
  await button(page, t("dhama.openCollectionMap")).click();
  await arrive(page, "DhamaMap");
  // The map is a document of its own inside a frame, so its markers can't be found from the page
  // directly.
  const map = page.getByTitle(t("map.title")).contentFrame();
  await expect(map.getByAltText("Говардхан")).toBeVisible();
  await expect(map.locator(".leaflet-marker-icon")).toHaveCount(3); // a region has no marker
  // `force` skips Playwright's check that nothing covers the marker.
  await map.getByAltText("Говардхан").click({ force: true });
  await arrive(page, "HolyPlaceDetail");
  await button(page, /^Дождь над рощей/).click();
  await arrive(page, "AudioPlayer");
});

test("search and filters are combined, and a failing section doesn't affect the others", async ({
  person,
  control,
}) => {
  const { page, open } = await person();
  await open("DhamaHome");
  await page.getByPlaceholder(t("dhama.searchPlaceholder")).fill("храм");
  await page.getByRole("button", { name: "Тамилнад", exact: true }).click();
  await expect(button(page, /^Шрирангам/)).toHaveCount(1);
  await expect(button(page, /^Шрирангам/)).toBeInViewport();
  await expect(button(page, /^Бадринатх/)).toHaveCount(0);
  // The search text stays in place. No place in this region matches it, so the message for an
  // empty result is due.
  await page.getByRole("button", { name: "Гуджарат", exact: true }).click();
  await see(page, t("dhama.emptyFilteredTitle"));
  await button(page, t("dhama.clearAllFilters")).last().click();
  await expect(button(page, /^Вриндаван/).first()).toBeVisible();

  // Just the request for places is refused. The collections must still be there below the error.
  await control("fault", { path: "/api/dhama/places", kind: "refuse", times: 3 });
  await page.getByPlaceholder(t("dhama.searchPlaceholder")).fill("пури");
  await see(page, t("dhama.homeErrorTitle"));
  await expect(button(page, "По следам Кришны")).toBeVisible();
});
