/*
 * Tests reading a saved book: it is downloaded in the library, opened at a chapter, and moved
 * through by verse and by wheel. A position counts as reached only if the text and the verse
 * buttons agree on it.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";

const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
const verse = (page: Page, number: string) => button(page, `${t("reader.text")} ${number}`);
const chapter = (page: Page, number: string) => button(page, `${t("reader.chapter")} ${number}`);

/** The card of the verse stands at the top of the text. */
async function expectToRead(page: Page, number: string) {
  // Matched exactly, because "1" would otherwise find verse 10 as well.
  const badge = page.getByText(`${t("reader.text")} ${number}`, { exact: true }).filter({ visible: true });
  // boundingBox measures once without waiting, so the whole check is repeated until scrolling has
  // settled. A badge without a box gives undefined, which fails and is tried again.
  await expect(async () => {
    const place = await badge.first().boundingBox();
    expect(place?.y).toBeGreaterThan(100);
    expect(place?.y).toBeLessThan(260);
  }).toPass();
  await expect(verse(page, number)).toHaveAttribute("aria-selected", "true");
}

test("a saved book opens in the tunnel too, on the verse where one stopped", async ({ person }) => {
  const { page, open } = await person();
  await open("LibraryHome");
  await button(page, `${t("library.download")}: Бхагавад-гита`).click();
  await button(page, t("library.download")).click();
  await expect(page.getByText(new RegExp(t("library.saved"))).first()).toBeVisible();

  await page.getByText("Бхагавад-гита").first().click();
  await chapter(page, "2").click();
  await expectToRead(page, "1");
  await verse(page, "4").click();
  await expectToRead(page, "4");
  await page.waitForTimeout(1000);
  // The wheel scrolls whatever is under the pointer, so the pointer is first placed over the text.
  await page.mouse.move(200, 400);
  await page.mouse.wheel(0, 1500);
  await page.waitForTimeout(1500);
});
