/*
 * Shows QR codes to the app through Chromium's fake camera and checks where scanning leads. hold()
 * writes the film that the browser is told to play, so it must run before the scanner starts or is
 * restarted. One test goes from a foreign code, through a table's code whose answer is late, to
 * the menu.
 */
import { mkdir, writeFile } from "node:fs/promises";
import path from "node:path";
import sharp from "sharp";
import { renderSVG } from "uqr";
import { browserOptions } from "../scripts/chromium";
import { expect, t, test } from "./fixtures";

const film = path.resolve("test-results/films/table.mjpeg");

// The path is fixed when the browser is launched, so changing the code means rewriting the same
// file.
test.use({
  scene: "community",
  launchOptions: {
    executablePath: process.env.CHROMIUM,
    args: [...browserOptions, `--use-file-for-fake-video-capture=${film}`],
  },
});

/** What the camera sees from its next start on. */
async function hold(text: string) {
  // The square of 480 pixels gets 80 more on either side, which makes a frame of 640 by 480.
  const code = await sharp(Buffer.from(renderSVG(text, { border: 4 })))
    .resize(480)
    .extend({ left: 80, right: 80, background: "#806040" })
    .jpeg()
    .toBuffer();
  await mkdir(path.dirname(film), { recursive: true });
  // Complete JPEG images placed one after another form an MJPEG film, here ten equal frames.
  await writeFile(film, Buffer.concat(Array(10).fill(code)));
}

test("the code on a table leads to the menu of its cafe, and another code to another try", async ({
  person,
  server,
  control,
}) => {
  // A reserved table is chosen because the notice about the reservation is expected before the
  // menu.
  const sql = "SELECT number, code FROM cafe_tables WHERE reservedAt IS NOT NULL";
  const table = server.core.db.get<{ number: string; code: string }>(sql);
  const { page, open } = await person();

  await hold("https://elsewhere.test/menu?id=5");
  await open("CafeHome");
  await page.getByRole("button", { name: t("cafe.qr.title") }).click();
  await expect(page.getByText(t("cafe.qr.scanError"))).toBeVisible();
  await hold(`https://selvara.test/cafe/table/${table?.code}?from=table`);
  await control("fault", { path: `/api/cafes/scan/${table?.code}`, kind: "delay", delay: 3000 });
  await page.getByRole("button", { name: t("cafe.qr.repeat") }).click();

  // An answer that comes too late takes nobody away from where they are.
  await expect(page.getByText(t("cafe.qr.processing"))).toBeVisible();
  await open("Portal");
  // Waits longer than the delay of 3000 ms, so that the late answer has had its chance to change
  // the screen.
  await page.waitForTimeout(3500);
  expect(await page.evaluate(() => selvara.current())).toBe("Portal");

  // The film still holds the table's code, so opening the scanner again reads it without another
  // hold().
  await open("QRScanner", { opensMenu: true });
  await expect(page.getByRole("heading", { name: t("cafe.qr.tableReservedTitle") })).toBeVisible();
  await page.getByRole("button", { name: t("common.ok") }).click();
  const place = t("cafe.detail.tableInfo", { tableNumber: table?.number ?? "" });
  await expect(page.getByText(place, { exact: true })).toBeVisible();
});
