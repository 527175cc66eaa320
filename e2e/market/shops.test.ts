/*
 * Narrows the shop list by category and by text, then walks from a shop to a product and back. The
 * way back must restore the search text and its results.
 */
import { expect, t, test } from "../fixtures";

test.use({ scene: "community" });

test("a shop can be found by category and name, and leads to its products and back", async ({ person }) => {
  const { page, open } = await person();
  await open("Shops");
  const shop = (name: string) => page.getByRole("button", { name: name });
  // The screen name is passed as an argument because the function runs in the browser, where the
  // test's variables don't exist.
  const isAt = (screen: string) => page.waitForFunction((name) => selvara.current() === name, screen);
  await expect(shop("Ganga Herbs")).toBeVisible();

  const food = page.getByRole("button", { name: "Еда", exact: true });
  await food.click();
  await expect(shop("Ganga Herbs")).toHaveCount(0);
  await expect(shop("Пасека Мукунды")).toBeVisible();
  // A second tap on the category clears it.
  await food.click();
  await expect(shop("Ganga Herbs")).toBeVisible();

  // Neither the surrounding spaces nor the lower case may matter, and the word isn't part of the
  // shop's name.
  await page.getByPlaceholder(t("market.searchShops")).fill(" rishikesh ");
  await expect(shop("Пасека Мукунды")).toHaveCount(0);
  await shop("Ganga Herbs").click();
  await isAt("ShopDetails");
  await expect(page.getByText("nothing that promises to heal you")).toBeVisible();
  await page.getByRole("button", { name: /^Rose water/ }).click();
  await expect(page.getByText("Distilled in April")).toBeVisible();
  await page.goBack();
  await isAt("ShopDetails");
  await page.goBack();
  await isAt("Shops");
  await expect(page.getByPlaceholder(t("market.searchShops"))).toHaveValue(" rishikesh ");
  await expect(shop("Пасека Мукунды")).toHaveCount(0);

  await open("ShopsMap");
  // Counting starts at zero, so this is the second route button.
  const last = page.getByRole("button", { name: t("market.map.openRoute") }).nth(1);
  await last.click(); // Vera's shop has no known location
  await expect(page.getByText(t("market.map.noLocationMsg"))).toBeVisible();
});
