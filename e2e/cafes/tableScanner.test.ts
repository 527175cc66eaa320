/*
 * Scans table codes through a camera that plays a film. The test first shows it a foreign link and
 * then the code of a reserved table, changing the film before the camera starts again. In between
 * it leaves the scanner while an answer is still on its way.
 */
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";
import { codeCamera } from "./codeCamera";

const { launchOptions, hold } = codeCamera("scanner");
test.use({ scene: "community", launchOptions });

test("a table's code opens its cafe's menu, and an invalid one offers to scan again", async ({
  person,
  server,
}) => {
  const sql = "SELECT number, code FROM cafe_tables WHERE reservedAt IS NOT NULL";
  const table = server.core.db.get<{ number: string; code: string }>(sql);
  const { page, open } = await person();

  await hold("https://elsewhere.test/menu?id=5");
  await open("CafeHome");
  await page.getByRole("button", { name: t("cafe.qr.title") }).click();
  await expect(page.getByText(t("cafe.qr.scanError"))).toBeVisible();
  await hold(`https://selvara.test/cafe/table/${table?.code}?from=table`);
  // Set up before the repeat button starts the scan, or the answer could slip through.
  const late = await holdAnswer(page, `**/api/cafes/scan/${table?.code}`);
  await page.getByRole("button", { name: t("cafe.qr.repeat") }).click();

  // A late answer doesn't navigate away from the current screen.
  await expect(page.getByText(t("cafe.qr.processing"))).toBeVisible();
  await late.isHeld;
  await open("Portal");
  await late.release();
  expect(await page.evaluate(() => selvara.current())).toBe("Portal");

  // The film still shows the table's code, so opening the scanner is enough to scan it again.
  await open("QRScanner", { opensMenu: true });
  await expect(page.getByRole("heading", { name: t("cafe.qr.tableReservedTitle") })).toBeVisible();
  await page.getByRole("button", { name: t("common.ok") }).click();
  const place = t("cafe.detail.tableInfo", { tableNumber: table?.number ?? "" });
  await expect(page.getByText(place, { exact: true })).toBeVisible();
});
