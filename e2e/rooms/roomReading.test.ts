/*
 * Checks how members read a book together in a room and how its settings are edited. Rooms start
 * at a chosen verse in the server's core, one member acts in the browser, and the effect is looked
 * for on a page or in the stored room. Answers are held back or refused to show what the screen
 * does between an action and its result. Both helpers look at visible elements only, which matters
 * where the same text or button exists more than once in the page.
 */
import type { Page } from "@playwright/test";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });
/**
 * Without the exact option, Playwright would accept any button whose name merely contains the
 * text, in upper or lower case.
 */
const button = (page: Page, name: string) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });

test("turning a verse shows immediately, and for the other member on opening the room", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person(), await person()];
  const { rooms } = server.core;
  const { ID } = rooms.create({
    name: "Гита",
    owner: vera.user.ID,
    members: [ilya.user.ID],
    bookCode: "bg",
    currentChapter: 1,
    currentVerse: 46,
  });
  const route = { roomId: ID, showSupportPrompt: false };
  await ilya.open("RoomChat", route);
  // The end anchor matters for short numbers: without it, the pattern for BG 2.1 used below would
  // also accept BG 2.10.
  await expect(shown(ilya.page, /BG 1\.46$/)).toBeVisible();
  // The room's answer is held until it is released below, so verses 1.47 and 2.1 both have to
  // appear without waiting for it.
  const first = await holdAnswer(ilya.page, `**/api/rooms/${ID}`);
  const next = button(ilya.page, t("reader.nextVerse"));
  await next.first().click();
  await expect(shown(ilya.page, /BG 1\.47$/)).toBeVisible();
  // The card doesn't cover the field when the keyboard takes up half of the screen.
  const size = ilya.page.viewportSize();
  await ilya.page.setViewportSize({ width: 360, height: 300 });
  // The click is itself the check, because Playwright refuses to click a field that another
  // element covers.
  await ilya.page.getByPlaceholder(t("chat.placeholder")).click();
  if (size) await ilya.page.setViewportSize(size);
  // At the end of a chapter, only the button below the text leads to the next.
  await expect(next.first()).toBeDisabled();
  await next.last().click();
  await expect(shown(ilya.page, /BG 2\.1$/)).toBeVisible();
  await expect(shown(ilya.page, /Арджун/)).toBeVisible();
  // The answer arrives after the reader has already moved on to 2.1. It must not lead back to an
  // earlier verse, and the server has to end up at 2.1 as well.
  await first.release();
  await expect.poll(() => rooms.get(ID)).toMatchObject({ currentChapter: 2, currentVerse: 1 });
  const lastRead = ilya.page.evaluate(
    (key) => Object.entries(localStorage).find(([name]) => name.endsWith(key))?.[1],
    `last_read_bg_${ilya.user.ID}`,
  );
  // Where the room has verse 1, the browser's entry holds 0, while the chapter is 2 in both. A
  // missing entry becomes an empty string, which JSON.parse rejects, so the test fails then too.
  expect(JSON.parse((await lastRead) ?? "")).toEqual({ chapter: 2, verse: 0 });

  await vera.open("RoomChat", route);
  await expect(shown(vera.page, /BG 2\.1$/)).toBeVisible();
  // The collapsed state is kept in every room.
  await button(vera.page, t("reader.title")).click();
  await expect(shown(vera.page, t("chat.noHistory"))).toBeVisible();
  await vera.page.reload();
  // After a reload the app needs a moment to start. Any current screen will do here, since the
  // room is opened explicitly next.
  await vera.page.waitForFunction(() => globalThis.selvara?.current());
  await vera.open("RoomChat", route);
  await expect(shown(vera.page, t("chat.noHistory"))).toBeVisible();
});

test("reading on quickly skips no verse, and messages behind the open book are announced", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person(), await person({ karmicName: "Илья" })];
  const members = [ilya.user.ID];
  const book = { bookCode: "bg", currentChapter: 12, currentVerse: 16 };
  const { ID } = server.core.rooms.create({ name: "Гита", owner: vera.user.ID, members, ...book });
  const { page } = vera;
  // On a tall screen the next button stays in place, however long the verses are.
  await page.setViewportSize({ width: 360, height: 800 });
  for (const { open } of [vera, ilya]) await open("RoomChat", { roomId: ID, showSupportPrompt: false });
  await expect(shown(page, /BG 12\.16$/)).toBeVisible();
  // The position is measured once and then clicked by coordinates. A click through the locator
  // would follow a button that moves and so hide the very shift this test is meant to find.
  // Without a box the click would land at 20, 20 and no verse would turn.
  const next = await button(page, t("reader.nextVerse")).last().boundingBox();
  for (const verse of [17, 18, 19]) {
    await page.mouse.click((next?.x ?? 0) + 20, (next?.y ?? 0) + 20);
    await expect(shown(page, `BG 12.${verse}`)).toBeVisible();
  }

  await ilya.page.getByPlaceholder(t("chat.placeholder")).fill("Какой прекрасный стих");
  await ilya.page.keyboard.press("Enter");
  // Pressing the announcement reveals the message, and the next press on the title opens the book
  // again.
  await button(page, t("chat.newMessages")).click();
  await expect(shown(page, "Какой прекрасный стих")).toBeVisible();
  await button(page, t("reader.title")).click();
  await expect(button(page, t("reader.title"))).toHaveAttribute("aria-expanded", "true");
  // A message that has been seen must not be announced again when the book covers it.
  await expect(button(page, t("chat.newMessages"))).toHaveCount(0);
});

test("only the owner can edit a room, and only after it has loaded", async ({ person, server, control }) => {
  const [vera, ilya] = [await person(), await person()];
  const { rooms } = server.core;
  // A book that isn't in the library.
  const { ID } = rooms.create({
    name: "Чтение",
    description: "С чаем",
    owner: vera.user.ID,
    members: [ilya.user.ID],
    bookCode: "cc",
  });
  const before = rooms.get(ID);
  const route = { roomId: ID, roomName: "Чтение", showSupportPrompt: false };
  const save = (page: Page) => button(page, t("common.save"));

  await ilya.open("RoomChat", route);
  await button(ilya.page, t("reader.settings")).click();
  await ilya.page.getByLabel(t("chat.roomName")).fill("Моя комната");
  await save(ilya.page).click();
  // The form opens for an ordinary member too, so the refusal comes only on saving, and the room
  // has to stay as it was.
  await expect(shown(ilya.page, "В этой комнате у вас нет такого права")).toBeVisible();
  expect(rooms.get(ID)).toEqual(before);

  await vera.open("RoomChat", route);
  await expect(button(vera.page, t("reader.settings"))).toBeVisible();
  // Set after the room has opened, so that the refusal meets the request made on opening the
  // settings.
  await control("fault", { path: `/api/rooms/${ID}`, kind: "refuse", status: 400 });
  await button(vera.page, t("common.settings")).click();
  // The screen below shows the failure too.
  const retry = button(vera.page, t("common.retry")).last();
  await expect(retry).toBeVisible();
  await expect(save(vera.page)).toBeDisabled();
  // The font size can be changed although the room couldn't be loaded, unlike saving, which is
  // disabled.
  await button(vera.page, `${t("reader.fontSize")} A+`).click();
  await retry.click();

  const chooser = vera.page.waitForEvent("filechooser");
  await button(vera.page, t("chat.uploadImage")).click();
  await (await chooser).setFiles("assets/logo_tilak.png");
  await button(vera.page, t("common.ok")).click();
  // The uploaded picture is stored at once, without pressing save.
  expect(rooms.get(ID).imageUrl).toMatch(/^\/uploads\//);

  await vera.page.getByLabel(t("chat.roomName")).fill(" Гита по утрам ");
  await vera.page.getByRole("radio", { name: t("reader.books.bg") }).click();
  await button(vera.page, `${t("reader.verse")} +`).click();
  // The time is entered in the browser's zone, three hours ahead of UTC here, so 07:00 is expected
  // below as 04:00Z.
  await vera.page.getByLabel(t("chat.readingSchedule")).fill("2030-05-09T07:00");
  await button(vera.page, t("chat.presets.lotus")).click();
  await vera.page.getByRole("switch", { name: t("chat.publicRoom") }).click();
  // The preset picture and the switch reach the server at once as well, whereas the typed name
  // still waits for save and the old one is stored.
  await expect.poll(() => rooms.get(ID)).toMatchObject({ name: "Чтение", imageUrl: "lotus", isPublic: true });
  await save(vera.page).click();
  await expect(shown(vera.page, /BG 1\.2$/)).toBeVisible();
  await expect(shown(vera.page, "Гита по утрам")).toBeVisible();
  expect(rooms.get(ID)).toMatchObject({
    name: "Гита по утрам",
    description: "С чаем",
    bookCode: "bg",
    currentVerse: 2,
    startTime: "2030-05-09T04:00:00.000Z",
    imageUrl: "lotus",
  });
});
