/*
 * Checks a room's chat: delivery to all members, a refused message, catching up after a lost
 * connection, a very long history and the listener's mode. People and rooms are made directly on
 * the server, while messages are typed on the pages, except for the long history. Texts are looked
 * up among visible elements, so a screen kept hidden behind the current one doesn't count.
 */
import type { Page } from "@playwright/test";
import { RoomTalk } from "../../server/rooms/talk";
import { holdAnswer } from "../answers";
import { expect, t, test } from "../fixtures";

const composer = (page: Page) => page.getByPlaceholder(t("chat.placeholder"));
const said = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true });

async function write(page: Page, text: string) {
  await composer(page).fill(text);
  await composer(page).press("Enter");
}

test("a message in a room reaches all members once, and one that fails returns to the field", async ({
  person,
  server,
  control,
}) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const room = server.core.rooms.create({ name: "Кухня", owner: vera.user.ID, members: [ilya.user.ID] });
  // Bookings pass the room's id as a string.
  await vera.open("RoomChat", { roomId: String(room.ID), showSupportPrompt: false });
  await ilya.open("RoomChat", { roomId: room.ID, roomName: "Кухня", showSupportPrompt: false });
  await expect(said(vera.page, t("chat.noHistory"))).toBeVisible();
  await write(vera.page, "Кто принесёт рис?");
  // The exact count also holds for the sender, whose page must not show the message a second time
  // when it comes back from the server.
  for (const { page } of [vera, ilya]) await expect(said(page, "Кто принесёт рис?")).toHaveCount(1);
  await expect(said(ilya.page, "Вера")).toBeVisible();
  // Only the owner can edit the room.
  await expect(vera.page.getByRole("button", { name: t("common.settings") })).toBeVisible();
  await expect(ilya.page.getByRole("button", { name: t("common.settings") })).toHaveCount(0);

  // The server is told to refuse the next message with this text, which the page must show.
  await control("fault", { path: "/api/messages", kind: "refuse", status: 402, message: "Нужно 3 QMX" });
  await write(ilya.page, "Я");
  await expect(ilya.page.getByText("Нужно 3 QMX")).toBeVisible();
  await ilya.page.getByRole("button", { name: t("common.cancel") }).click();
  // The field gets back what was typed, including the line break from the Enter key.
  await expect(composer(ilya.page)).toHaveValue("Я\n");

  // Messages sent while he was offline are loaded when he reconnects.
  await ilya.page.context().setOffline(true);
  // His live connection is ended from the server's side too, so the message can't reach him over
  // it. He has to fetch it later.
  server.core.live.disconnect(ilya.user.ID);
  await write(vera.page, "Никто?");
  await expect(said(vera.page, "Никто?")).toBeVisible();
  await ilya.page.context().setOffline(false);
  await expect(said(ilya.page, "Никто?")).toHaveCount(1);
});

test("a room with years of messages opens at its end, can be scrolled back, and doesn't mix with others", async ({
  person,
  server,
}) => {
  const vera = await person();
  const { db, rooms } = server.core;
  const createRoom = (name: string) => rooms.create({ name, owner: vera.user.ID }).ID;
  const [old, fresh] = [createRoom("Старая"), createRoom("Новая")];
  const talk = new RoomTalk(server.core);
  // The lines are written straight to the database, in one transaction, as typing 400 messages
  // would take far too long.
  db.transact(() => {
    for (let index = 1; index <= 400; index++)
      talk.add(old, { senderId: vera.user.ID, type: "text", content: `Строка ${index}` });
  });
  const { page, open } = vera;
  await open("RoomChat", { roomId: old, showSupportPrompt: false });
  await expect(said(page, "Строка 400")).toBeInViewport();
  // Older messages are loaded on the way up, so the number of turns isn't known. It ends once the
  // first line exists, or after 200 turns. The pattern needs both ends, as "Строка 1" is also part
  // of "Строка 10" and "Строка 100".
  for (let turn = 0; turn < 200 && !(await said(page, /^Строка 1$/).count()); turn++) {
    await page.mouse.move(180, 400);
    await page.mouse.wheel(0, -1500);
    await page.waitForTimeout(80);
  }
  await expect(said(page, /^Строка 1$/)).toBeVisible();

  // With the new room's history held back, its screen is seen while still loading. Lines of the
  // old room would show up just then.
  const history = await holdAnswer(page, "**/api/messages/history*");
  await open("RoomChat", { roomId: fresh, showSupportPrompt: false });
  await history.isHeld;
  await expect(said(page, /Строка/)).toHaveCount(0);
  await history.release();
  await expect(said(page, t("chat.noHistory"))).toBeVisible();
});

test("a listener can write, but can't join the call", async ({ person, server }) => {
  const vera = await person();
  const { ID } = server.core.rooms.create({ name: "Чтение", owner: vera.user.ID, yatraId: 3 });
  const { page, open } = vera;
  await open("RoomChat", { roomId: ID, listenerMode: true, autoStartCall: true, showSupportPrompt: false });
  await expect(said(page, t("chat.listenerMode"))).toBeVisible();
  // The call is asked to start by itself, but a listener must get neither the call nor a complaint
  // that it isn't available.
  await expect(said(page, t("chat.videoUnavailable"))).toHaveCount(0);
  await write(page, "Слушаю");
  await expect(said(page, "Слушаю")).toBeVisible();
  // Members of a trip's room are managed elsewhere.
  await expect(page.getByRole("button", { name: t("common.settings") })).toBeVisible();
  await expect(page.getByRole("button", { name: t("chat.inviteFriends") })).toHaveCount(0);
});
