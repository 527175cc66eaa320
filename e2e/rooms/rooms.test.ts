/*
 * Covers the list of rooms: creating one with a photo, finding and joining it as a listener,
 * changing its picture and being turned away from one that has closed. The pages do what a user
 * would do, and the server's core is asked afterwards what was really stored. The upload is
 * replaced by a failure in one test, and a room is closed behind the page's back in another.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "../fixtures";

const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name }).filter({ visible: true });
/**
 * Takes the last visible match in document order, because a dialog and the screen beneath it can
 * offer buttons of the same name.
 */
const press = (page: Page, name: string | RegExp) => button(page, name).last().click();
const showTab = (page: Page, tab: "chat.myRoomsTab" | "chat.openRoomsTab") =>
  page.getByRole("tab", { name: t(tab), exact: true }).click();

async function pickPhoto(page: Page) {
  // The wait for the file chooser has to begin before the press that opens it, or the event could
  // be missed.
  const chooser = page.waitForEvent("filechooser");
  await press(page, t("chat.upload"));
  await (await chooser).setFiles("assets/logo_tilak.png");
}

test("a room with a photo is created, and found by a listener", async ({ person, server }) => {
  const [vera, ilya] = [await person(), await person()];
  await vera.open("RoomsHome");
  await press(vera.page, t("chat.rooms.create"));
  await pickPhoto(vera.page);
  await press(vera.page, t("chat.create"));
  await expect(vera.page.getByText(t("chat.roomNameRequired"))).toBeVisible();
  await press(vera.page, t("common.ok"));
  const name = vera.page.getByPlaceholder(t("chat.roomName"));
  // After the message about the missing name is closed, the field is ready for typing.
  await expect(name).toBeFocused();
  await name.fill("Утренний чай");
  // The unfinished form survives looking at the rooms.
  await press(vera.page, t("common.cancel"));
  await press(vera.page, t("chat.rooms.create"));
  await press(vera.page, t("chat.create"));
  await expect(button(vera.page, /Утренний чай/)).toBeVisible();
  const [room] = server.core.rooms.list("true");
  // Nothing but name and photo was entered, so these are the form's defaults: public, with a book
  // and without a start time.
  expect(room).toMatchObject({ name: "Утренний чай", isPublic: true, bookCode: "bg", startTime: null });
  // The photo was picked before the failed attempt and the cancelling, and has survived both.
  expect(room?.imageUrl).toContain("/uploads/");

  await ilya.open("RoomsHome");
  await expect(ilya.page.getByText(t("chat.rooms.createFirst"))).toBeVisible();
  await showTab(ilya.page, "chat.openRoomsTab");
  await press(ilya.page, /Утренний чай/);
  await ilya.page.getByRole("switch").click();
  await press(ilya.page, t("chat.joinRoom"));
  await expect(ilya.page.getByText(t("chat.listenerMode"), { exact: true })).toBeVisible();
  // Listening is a way of joining and not a role of its own: the server stores an ordinary member.
  expect(server.core.rooms.roleOf(room?.ID ?? 0, ilya.user.ID)).toBe("member");
});

test("a failed picture upload still creates a single room, and the owner can add another picture", async ({
  person,
  server,
}) => {
  const { page, open } = await person();
  // Answers the upload in the browser, so the picture doesn't reach the server, while the request
  // that creates the room does.
  await page.route("**/rooms/*/image", (route) => route.fulfill({ status: 413, json: { error: "Велико" } }));
  await open("RoomsHome");
  await press(page, t("chat.rooms.create"));
  await pickPhoto(page);
  await page.getByPlaceholder(t("chat.roomName")).fill("Чтение");
  await press(page, t("chat.create"));
  await expect(page.getByText("Велико")).toBeVisible();
  await press(page, t("common.ok"));
  await expect(page.getByPlaceholder(t("chat.roomName"))).toBeHidden();
  // Comparing with a list of one also checks the length, so a second room from a repeated attempt
  // would fail here.
  expect(server.core.rooms.list("true")).toMatchObject([{ name: "Чтение", imageUrl: "" }]);

  // Held for 700 ms, the press counts as a long one and offers the room's actions, where a short
  // one would open the room.
  await button(page, /Чтение/).click({ delay: 700 });
  await press(page, t("chat.editImage"));
  await press(page, t("chat.presets.lotus"));
  await press(page, t("common.save"));
  await expect(page.getByText(t("chat.imageUpdated"))).toBeVisible();
  await press(page, t("common.ok"));
  // The s flag lets the dot match line breaks, which may stand between the picture and the name.
  await expect(button(page, /🌺.*Чтение/s)).toBeVisible();
});

test("a user who isn't admitted stays on the list, which drops the closed room", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person(), await person()];
  const { ID } = server.core.rooms.create({ name: "Кухня", owner: vera.user.ID, isPublic: true });
  const { page, open } = ilya;
  await open("RoomsHome");
  await showTab(page, "chat.openRoomsTab");
  await expect(button(page, /Кухня/)).toBeVisible();
  // The list on the page has been loaded already and still shows the room as open.
  server.core.rooms.update(ID, { isPublic: false });
  await press(page, /Кухня/);
  await press(page, t("chat.joinRoom"));
  // Accepts any message with three letters in a row, in whatever alphabet, so an empty alert fails
  // but the wording is free.
  await expect(page.getByRole("alertdialog")).toContainText(/\p{L}{3}/u);
  await press(page, t("common.ok"));
  await expect(page.getByRole("dialog")).toHaveCount(0);
  await expect(button(page, /Кухня/)).toHaveCount(0);
  await expect(page.getByRole("tab", { name: t("chat.openRoomsTab") })).toBeVisible();
});
