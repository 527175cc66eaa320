/*
 * Tests the scripture reader: saved books offline, failed loads, late fonts, quick taps and
 * bookmarks. Small locators find verses, chapters and bookmarks by their accessible names, and
 * `expectToRead` is the common check after nearly every move. Two route helpers cut and restore
 * the library's requests in one page, while the rest of the app keeps its connection.
 */
import type { Page } from "@playwright/test";
import { holdAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";

/**
 * Exact names matter here: chapter "1" must not match "15", and the plain bookmarks button, which
 * opens the list, must differ from "bookmarks: 5", which marks a verse.
 */
const button = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
const verse = (page: Page, number: string) => button(page, `${t("reader.text")} ${number}`);
const chapter = (page: Page, number: string) => button(page, `${t("reader.chapter")} ${number}`);
const mark = (page: Page, number: string) => button(page, `${t("reader.bookmarks")}: ${number}`);

/** Checks that the verse is selected and its text is right below. */
async function expectToRead(page: Page, number: string) {
  const badge = page.getByText(`${t("reader.text")} ${number}`, { exact: true }).filter({ visible: true });
  // Both places are measured again until they fit, as scrolling may still be going on. With the
  // strip at y = 100, text at 180 gives 80 and passes. A missing box counts as 0, so two missing
  // ones give 0 and fail.
  await expect(async () => {
    const [strip, text] = [await verse(page, number).boundingBox(), await badge.first().boundingBox()];
    const distance = (text?.y ?? 0) - (strip?.y ?? 0);
    expect(distance).toBeGreaterThan(44);
    expect(distance).toBeLessThan(110);
  }).toPass();
  await expect(verse(page, number)).toHaveAttribute("aria-pressed", "true");
}

const breakLine = (page: Page) => page.route("**/api/library/**", (route) => route.abort());
/**
 * The pattern must equal the one in `breakLine`, or the route stays cut.
 */
const mendLine = (page: Page) => page.unroute("**/api/library/**");

test("a saved book opens offline at the last verse", async ({ person }) => {
  const { page, open } = await person();
  await open("LibraryHome");
  await button(page, `${t("library.download")}: Бхагавад-гита`).click();
  await button(page, t("library.download")).click();
  await expect(button(page, `${t("library.saved")}: Бхагавад-гита`)).toBeVisible();
  await page.getByText("Бхагавад-гита").click();
  await chapter(page, "2").click();
  await expectToRead(page, "1");
  await verse(page, "6").click();
  await expectToRead(page, "6");
  await button(page, t("reader.settings")).click();
  await button(page, `${t("reader.font_size")} A+`).click();
  await page.keyboard.press("Escape");
  await expectToRead(page, "6");
  // Loading has to settle before the line is cut, since library requests made after that are
  // aborted.
  await untilQuiet(page);

  await breakLine(page);
  await page.reload();
  await page.waitForFunction(() => globalThis.selvara?.current());
  await open("LibraryHome");
  await expect(page.getByText(t("library.unavailable"))).toBeVisible();
  // Only the saved book may be listed offline.
  await expect(page.getByText("Шримад-Бхагаватам")).toHaveCount(0);
  await page.getByText("Бхагавад-гита").click();
  await expect(chapter(page, "2")).toHaveAttribute("aria-pressed", "true");
  await expectToRead(page, "6");
  await button(page, t("reader.next")).first().click();
  await expect(page.getByText("Спокойный ум")).toBeVisible();
  await expectToRead(page, "5");
  // This chapter has no Russian translation.
  await chapter(page, "15").click();
  await expect(page.getByText(t("reader.other_language"))).toBeVisible();
  await expectToRead(page, "1");
});

test("a chapter that fails to load keeps the current one open", async ({ person }) => {
  const { page, open } = await person();
  // The link that the assistant uses for its sources.
  await open("Reader", { bookCode: "bg", title: "Бхагавад-гита 2.6", chapter: 2, verse: "6" });
  await expectToRead(page, "6");
  // The exact match rules out the link's own title, which ends in "2.6"; the reader must show the
  // book's name.
  await expect(page.getByText("Бхагавад-гита", { exact: true })).toBeVisible();
  await untilQuiet(page);
  await breakLine(page);
  await chapter(page, "1").click();
  await expect(page.getByText(t("reader.load_error"))).toBeVisible();
  await button(page, t("common.ok")).click();
  // Chapter and verse must both stay as they were, not just the text.
  await expect(chapter(page, "2")).toHaveAttribute("aria-pressed", "true");
  await expectToRead(page, "6");
  await mendLine(page);
  await chapter(page, "1").click();
  await expectToRead(page, "1");
  await verse(page, "3").click();
  await expectToRead(page, "3");
  await untilQuiet(page);

  await breakLine(page);
  await button(page, `${t("reader.language")}: RU`).click();
  await expect(page.getByText(t("reader.load_error"))).toBeVisible();
  await button(page, t("common.ok")).click();
  // The language button must still say RU, since the other language never arrived.
  await expect(button(page, `${t("reader.language")}: RU`)).toBeVisible();
  await expect(chapter(page, "1")).toHaveAttribute("aria-pressed", "true");
  await expectToRead(page, "3");
});

test("the requested verse stays in its place when the fonts arrive late", async ({ person }) => {
  const { page, open } = await person();
  const fonts = await holdAnswer(page, /NotoSansDevanagari_400/);
  await open("Reader", { bookCode: "bg", title: "Гита", chapter: 2, verse: "6" });
  await expectToRead(page, "6");
  // The position is checked before and after the release, because a new font can change the height
  // of lines and push the verse away.
  await fonts.release();
  await expectToRead(page, "6");
});

test("a verse tapped right after its chapter has loaded stays selected", async ({ person }) => {
  const { page, open } = await person();
  await open("Reader", { bookCode: "bg", title: "Гита", chapter: 1, verse: "1" });
  await expectToRead(page, "1");
  // A handle is tied to this very node, whereas a locator would find the new chapter's verse 6 as
  // well. That makes it possible to tell when the old strip has gone.
  const old = await verse(page, "6").elementHandle();
  await chapter(page, "2").click();
  await page.evaluate(
    async ([old, name]) => {
      const find = () =>
        document.querySelector<HTMLElement>(`main:not([aria-hidden]) [aria-label="${name}"]`);
      // Looks once per frame until the old button has left the document and a new one is there,
      // then clicks in the same turn. A click sent from the test would come later and could miss
      // the moment. The loop relies on the button being replaced, not reused, when the chapter
      // changes.
      while (old?.isConnected || !find()) await new Promise(requestAnimationFrame);
      find()?.click();
    },
    [old, `${t("reader.text")} 6`] as const,
  );
  await expectToRead(page, "6");
});

test("bookmarks open the exact verse, also in books with cantos and for combined verses", async ({
  person,
}) => {
  const { page, open } = await person();
  await open("Reader", { bookCode: "bg", title: "Гита", chapter: 15, verse: "3-4" });
  await expectToRead(page, "3-4");
  await mark(page, "3-4").click();
  await open("Reader", { bookCode: "sb", title: "Бхагаватам", canto: 2, chapter: 1, verse: "5" });
  await expectToRead(page, "5");
  await mark(page, "5").click();
  await button(page, t("reader.prev")).first().click();
  await expect(page.getByText("Вопросы мудрецов")).toBeVisible();
  await verse(page, "5").click();
  // Verse 5 of the previous chapter must not take over the bookmark of 2.1, verse 5.
  await expect(mark(page, "5")).toHaveAttribute("aria-pressed", "false");
  await button(page, t("reader.bookmarks")).click();
  const place = `${t("reader.chapter")} 2.1, ${t("reader.text")} 5`;
  await page.getByText(place).click();
  await expect(page.getByText("Первый шаг к Богу")).toBeVisible();
  await expectToRead(page, "5");

  // Without a verse the reader starts at the first one, so the bookmark below has to change both
  // chapter and verse.
  await open("Reader", { bookCode: "bg", title: "Гита", chapter: 1 });
  await expectToRead(page, "1");
  await button(page, t("reader.bookmarks")).click();
  await page.getByText(`${t("reader.chapter")} 15, ${t("reader.text")} 3-4`).click();
  await expectToRead(page, "3-4");
  await button(page, t("reader.bookmarks")).click();
  await button(page, `${t("common.delete")}: ${t("reader.chapter")} 15, ${t("reader.text")} 3-4`).click();
  // The bookmark in the other book was never deleted, so the list covers the open book alone.
  await expect(page.getByText(t("reader.no_bookmarks"))).toBeVisible();
});
