/*
 * Checks how a book's position and a room's position affect each other. One reader saves the book,
 * opens it offline and picks a verse; then she shares a room with a second reader, who loses the
 * connection for a while. The room's verse is read from the server as well as from both pages, and
 * at the end each opens the book at their own last verse.
 */
import type { Page } from "@playwright/test";
import { expect, type Person, t, test } from "../fixtures";

const button = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();
const verse = (page: Page, number: string) => button(page, `${t("reader.text")} ${number}`);

async function openGita({ open, page }: Person) {
  await open("LibraryHome");
  await page.getByText("Бхагавад-гита").click();
}

test("a saved book opens offline, a room continues at its verse, and the book continues at the room's", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const { rooms } = server.core;
  const { ID: roomId } = rooms.create({
    name: "Гита по утрам",
    owner: vera.user.ID,
    members: [ilya.user.ID],
    bookCode: "bg",
    currentChapter: 2,
    currentVerse: 1,
  });
  const { page } = vera;
  await vera.open("LibraryHome");
  await button(page, `${t("library.download")}: Бхагавад-гита`).click();
  await button(page, t("library.download")).click();
  await expect(button(page, `${t("library.saved")}: Бхагавад-гита`)).toBeVisible();

  await page.context().setOffline(true);
  await openGita(vera);
  await button(page, `${t("reader.chapter")} 2`).click();
  await verse(page, "6").click();
  // The pressed state marks the verse at which the reader is.
  await expect(verse(page, "6")).toHaveAttribute("aria-pressed", "true");
  await page.context().setOffline(false);

  // She shares her position with the room, and he turns the page.
  await vera.open("RoomChat", { roomId, showSupportPrompt: false });
  // The verse 6 picked in her book hasn't moved the room, which is still at its own verse 1.
  await expect(shown(page, /BG 2\.1$/)).toBeVisible();
  for (const number of [2, 3, 4, 5, 6]) {
    await button(page, t("reader.nextVerse")).first().click();
    await expect(shown(page, `BG 2.${number}`)).toBeVisible();
  }
  // The page may be ahead of the server. He enters once the server has verse 6 too, since that is
  // where he must begin.
  await expect.poll(() => rooms.get(roomId).currentVerse).toBe(6);
  await ilya.open("RoomChat", { roomId, showSupportPrompt: false });
  await expect(shown(ilya.page, /BG 2\.6$/)).toBeVisible();
  await button(ilya.page, t("reader.nextVerse")).first().click();
  await expect(shown(page, /BG 2\.7$/)).toBeVisible();

  // She reads on while he is offline. His next press continues from her position.
  await ilya.page.context().setOffline(true);
  // Requests for the room are cut off as well, so he can't learn of her verses before the route is
  // removed.
  await ilya.page.route("**/api/rooms/*", (route) => route.abort());
  for (const number of [8, 9]) {
    await button(page, t("reader.nextVerse")).first().click();
    await expect.poll(() => rooms.get(roomId).currentVerse).toBe(number);
  }
  await ilya.page.unroute("**/api/rooms/*");
  await ilya.page.context().setOffline(false);
  await expect(shown(ilya.page, /BG 2\.9$/)).toBeVisible();
  await button(ilya.page, t("reader.nextVerse")).first().click();
  // He left off at 7 and she went on to 9. His press leads to 10, where counting from his old
  // position would give 8.
  await expect.poll(() => rooms.get(roomId).currentVerse).toBe(10);

  await openGita(ilya);
  await expect(button(ilya.page, `${t("reader.chapter")} 2`)).toHaveAttribute("aria-pressed", "true");
  await expect(verse(ilya.page, "10")).toHaveAttribute("aria-pressed", "true");
  await openGita(vera);
  // The room is at 10 by his press, but her book keeps 9, the last verse she turned to herself.
  await expect(verse(page, "9")).toHaveAttribute("aria-pressed", "true");
});
