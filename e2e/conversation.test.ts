/*
 * Runs conversations between people over good, slow, cut and absent connections, and compares what
 * their pages show with the rows in the server's database. Faults are set through `control` before
 * the text they are meant for is written. `write` doesn't wait for delivery, so each test decides
 * for itself what to wait for.
 */
import type { Page } from "@playwright/test";
import { expect, t, test } from "./fixtures";
import { signedIn } from "./signedIn";

const composer = (page: Page) => page.getByPlaceholder(t("chat.placeholder"));
const press = (page: Page) => page.getByRole("button", { name: t("contacts.sendMessage") }).click();

/**
 * Returns as soon as the button is clicked, which lets a second text be written while the first is
 * still on its way.
 */
async function write(page: Page, text: string) {
  await composer(page).fill(text);
  await press(page);
}

test("people write to each other, and a broken line loses nothing", async ({ person, server }) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const { db, live } = server.core;
  // Counts over the whole table, which works because these two are the only ones writing here. The
  // result is a row such as { count: 1 }, not a number.
  const countUnread = () => db.get("SELECT count(*) AS count FROM messages WHERE readAt IS NULL");
  await vera.open("Chat", { userId: ilya.user.ID });
  await composer(vera.page).fill("Привет!");
  // A hurried double press must still send one message. The count on the other person's page below
  // proves it.
  await vera.page.getByRole("button", { name: t("contacts.sendMessage") }).dblclick();
  // One tick right after the time means sent but not read. The pattern can't match "✓✓", because a
  // digit and a space must stand directly before the last tick.
  await expect(vera.page.getByText(/\d ✓$/)).toBeVisible();
  await ilya.open("Chat", { userId: vera.user.ID });
  await expect(ilya.page.getByText("Привет!")).toHaveCount(1);
  await expect(vera.page.getByText(/\d ✓✓$/)).toBeVisible();
  // Filled in but not sent: typing alone has to show on the other page.
  await composer(ilya.page).fill("И тебе ");
  await expect(vera.page.getByText(`Илья ${t("chat.isTyping")}`)).toBeVisible();
  await composer(ilya.page).fill("И тебе привет");
  await composer(ilya.page).press("Enter");
  await expect(vera.page.getByText("И тебе привет")).toBeVisible();
  // Both are looking, so everything is read.
  await expect(() => expect(countUnread()).toEqual({ count: 0 })).toPass();

  // He leaves the conversation and loses his line; what she writes now comes by no frame.
  await ilya.open("Portal");
  // The browser is taken offline before the server drops the connection, so the page can't simply
  // connect again before the next text is written.
  await ilya.page.context().setOffline(true);
  live.disconnect(ilya.user.ID);
  await write(vera.page, "Ты пропал");
  await expect(composer(vera.page)).toHaveValue("");
  expect(countUnread()).toEqual({ count: 1 });
  await ilya.page.context().setOffline(false);
  await ilya.open("Chat", { userId: vera.user.ID });
  await expect(ilya.page.getByText("Ты пропал")).toBeVisible();
  await expect(() => expect(countUnread()).toEqual({ count: 0 })).toPass();
});

test("texts arrive once and in their order, in chats and rooms, over a slow line that loses answers", async ({
  person,
  server,
  control,
}) => {
  const [vera, ilya] = [await person(), await person()];
  const { db, rooms } = server.core;
  const room = rooms.create({ name: "Кухня", owner: vera.user.ID, members: [ilya.user.ID] });
  // Each entry is the table to read, followed by the arguments for `open`. The same steps then run
  // for a private chat and for a room.
  const places = [
    ["messages", "Chat", { userId: ilya.user.ID }],
    ["room_messages", "RoomChat", { roomId: room.ID, showSupportPrompt: false }],
  ] as const;
  const { page } = vera;
  for (const [table, ...place] of places) {
    // Gives the texts themselves, despite its name. Comparing the whole list catches a lost text,
    // a doubled one and a wrong order at once.
    const count = () => db.all<{ content: string }>(`SELECT content FROM ${table}`).map((row) => row.content);
    const bubble = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
    await vera.open(...(place as Parameters<typeof vera.open>));
    await expect(composer(page)).toBeEditable();
    await control("fault", { path: "/api/messages", kind: "delay", delay: 3000 });
    await write(page, "Первое");
    await write(page, "Второе");
    await expect(bubble("Второе")).toBeVisible();
    // Both texts are on the page, but the second isn't stored yet: it waits while the first is
    // held up by the delay. Sending them side by side could swap them.
    expect(count()).toEqual(["Первое"]);
    await expect(() => expect(count()).toEqual(["Первое", "Второе"])).toPass();

    // It failed here, and yet it has arrived.
    await control("fault", { path: "/api/messages", kind: "cut" });
    // Waiting starts before the text is written, as the failure could otherwise pass unnoticed.
    const failure = page.waitForEvent("requestfailed");
    await write(page, "Третье");
    await failure;
    // No text may be left with "·" or "!" after its time. The cut request is made good without the
    // writer doing anything, and the checks below allow one bubble and one row for it.
    await expect(page.getByText(/\d [·!]$/)).toHaveCount(0);
    await expect(composer(page)).toHaveValue("");
    await expect(bubble("Третье")).toHaveCount(1);
    expect(count()).toEqual(["Первое", "Второе", "Третье"]);
  }
});

test("a late answer stays with its person, and a text that was begun outlasts a reload", async ({
  person,
  control,
}) => {
  const [vera, anna, ilya] = [await person(), await person(), await person()];
  const { page, open } = vera;
  await open("Chat", { userId: anna.user.ID });
  await expect(composer(page)).toBeEnabled();
  await control("fault", { path: "/api/messages", kind: "delay", delay: 2000 });
  await write(page, "Только для Анны");
  await open("Chat", { userId: ilya.user.ID });
  await composer(page).fill("Илья, я начала писать");
  // Longer than the delay of 2000 ms, so the answer for Anna arrives while Ilya's chat is open. It
  // must neither show her text here nor empty the field with his draft.
  await page.waitForTimeout(2500);
  await expect(page.getByText("Только для Анны").filter({ visible: true })).toHaveCount(0);
  await expect(composer(page)).toHaveValue("Илья, я начала писать");

  await page.reload();
  await expect(composer(page)).toHaveValue("Илья, я начала писать");
  await open("Chat", { userId: anna.user.ID });
  await expect(page.getByText("Только для Анны")).toBeVisible();
  // Drafts belong to a person: Ilya's unfinished text must not turn up in Anna's chat.
  await expect(composer(page)).toHaveValue("");
});

test("a conversation of years opens at its end and can be read back", async ({
  visitor,
  server,
  control,
}) => {
  // This scene brings its own people, so they are looked up and signed in by hand instead of being
  // made with `person`.
  await control("reset", { scene: "longChat" });
  const find = (name: string) => server.core.accounts.findByEmail(`${name}@selvara.local`)?.user;
  const [vera, leela] = [find("vera"), find("leela")];
  if (!vera || !leela) throw new Error("The scene is not set");
  const page = await visitor(
    signedIn(server.url, { user: vera, ...server.core.sessions.open(vera.ID, "test") }),
  );
  // The app sets `selvara` while it starts, so the optional chaining keeps the first polls from
  // throwing.
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.evaluate((userId) => selvara.open("Chat", { userId }), leela.ID);
  await expect(page.getByText(/^10000: /)).toBeInViewport();
  // Older pages come as they are scrolled to.
  await page.mouse.move(180, 300);
  // Every pass scrolls up by 2000 pixels and looks for just 100 ms, so that scrolling goes on. The
  // pattern accepts 9000 to 9899, at least 101 messages before the last one, 10000.
  await expect(async () => {
    await page.mouse.wheel(0, -2000);
    await expect(page.getByText(/^9[0-8]\d\d: /).first()).toBeAttached({ timeout: 100 });
  }).toPass();
});
