/*
 * Drives one-to-one chats and a room through real browser pages, then compares what the pages show
 * with the rows in the server's database. Where a test needs a bad network, it holds or loses
 * answers, or aborts requests on the page, and then checks that texts arrive once and in order.
 * Most sending goes through the small helpers at the top, which return before the message has been
 * stored, so the tests wait for a visible sign or poll the database. The nested group works on the
 * longChat scene, whose two participants already have accounts, and therefore opens its pages with
 * its own function.
 */
import type { Page } from "@playwright/test";
import type { User } from "core/session/user";
import { fillConversation } from "../../server/messages/demoConversations";
import { visit } from "../../server/testing/visitor";
import { holdAnswer, loseAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";
import { signedIn } from "../signedIn";

/**
 * Playwright refuses to act on a locator that matches several elements, so composers that are in
 * the DOM but hidden are filtered out.
 */
const composer = (page: Page) => page.getByPlaceholder(t("chat.placeholder")).filter({ visible: true });
const press = (page: Page) => page.getByRole("button", { name: t("contacts.sendMessage") }).click();

/**
 * Replaces whatever the composer held and clicks once. It doesn't wait for the server, so callers
 * have to check for delivery themselves.
 */
async function write(page: Page, text: string) {
  await composer(page).fill(text);
  await press(page);
}

test("messages are delivered both ways, and none is lost with the connection", async ({ person, server }) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  const { db, live } = server.core;
  // Counts over the whole table, for both directions together, so the expected number includes
  // unread messages of either person.
  const countUnread = () => db.get("SELECT count(*) AS count FROM messages WHERE readAt IS NULL");
  await vera.open("Chat", { userId: ilya.user.ID });
  await composer(vera.page).fill("Привет!");
  // Two quick clicks must still send one message, which the count of 1 on Ilya's page confirms.
  await vera.page.getByRole("button", { name: t("contacts.sendMessage") }).dblclick();
  // The space must stand directly before the last sign, so "5 ✓" matches and "5 ✓✓" doesn't. The
  // second sign is expected once Ilya has opened the chat.
  await expect(vera.page.getByText(/\d ✓$/)).toBeVisible();
  await ilya.open("Chat", { userId: vera.user.ID });
  await expect(ilya.page.getByText("Привет!")).toHaveCount(1);
  await expect(vera.page.getByText(/\d ✓✓$/)).toBeVisible();
  await composer(ilya.page).fill("И тебе ");
  await expect(vera.page.getByText(`Илья ${t("chat.isTyping")}`)).toBeVisible();
  await composer(ilya.page).fill("И тебе привет");
  await composer(ilya.page).press("Enter");
  await expect(vera.page.getByText("И тебе привет")).toBeVisible();
  await vera.page.waitForTimeout(300); // his last key presses
  // Read once on purpose: toHaveCount(0) would keep retrying and also pass if the label lingered
  // for some seconds after the message.
  expect(await vera.page.getByText(t("chat.isTyping")).count()).toBe(0);
  // Both have the chat open, so everything is read.
  await expect(() => expect(countUnread()).toEqual({ count: 0 })).toPass();

  // He leaves the chat and goes offline, so the next messages don't arrive as WebSocket frames.
  await ilya.open("Portal");
  await ilya.page.context().setOffline(true);
  // Ends his connection from the server's side too, so the test doesn't depend on what an already
  // open socket does when the browser goes offline.
  live.disconnect(ilya.user.ID);
  await write(vera.page, "Ты пропал");
  // The next line reads the database a single time, so the row has to be stored by the time the
  // composer is empty.
  await expect(composer(vera.page)).toHaveValue("");
  expect(countUnread()).toEqual({ count: 1 });
  await ilya.page.context().setOffline(false);
  await ilya.open("Chat", { userId: vera.user.ID });
  await expect(ilya.page.getByText("Ты пропал")).toBeVisible();
  await expect(() => expect(countUnread()).toEqual({ count: 0 })).toPass();
});

test("a deleted account's messages disappear, the other person's can still be read", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Илья" })];
  await vera.open("Chat", { userId: ilya.user.ID });
  await write(vera.page, "Привет!");
  await expect(vera.page.getByText(/\d ✓$/)).toBeVisible();
  // Ilya acts through the HTTP API with a session of his own, so Vera's page has to learn of his
  // message and of the deletion from the server.
  const { post, call } = visit(server, server.core.sessions.open(ilya.user.ID, "").accessToken);
  await post("/messages", { recipientId: vera.user.ID, type: "text", content: "Лесная, 5" });
  const shown = (text: string) => vera.page.getByText(text).filter({ visible: true });
  await expect(shown("Лесная, 5")).toHaveCount(1);
  await call("DELETE", "/account");

  // Runs three times: in the chat that was open during the deletion, after entering it again from
  // the inbox, and after a reload. The live update and the state loaded afresh must therefore
  // agree.
  const expectNobody = async () => {
    await expect(shown(t("chat.accountDeleted"))).toHaveCount(1);
    await expect(shown("Лесная, 5")).toHaveCount(0);
    await expect(shown("Привет!")).toHaveCount(1);
    await expect(composer(vera.page)).toHaveCount(0);
    await expect(vera.page.getByRole("button", { name: t("calls.call") })).toHaveCount(0);
  };
  await expectNobody();
  await vera.open("ChatInbox");
  await vera.page.getByRole("button", { name: /^Удалённый аккаунт/ }).click();
  await expectNobody();
  await vera.page.reload();
  await expectNobody();
});

test("a very long message doesn't hide the next ones", async ({ person }) => {
  const [vera, ilya] = [await person(), await person()];
  await vera.open("Chat", { userId: ilya.user.ID });
  await ilya.open("Chat", { userId: vera.user.ID });
  // Short texts alternate with very long ones, so the list has to follow to its end past bubbles
  // of 9000 and 5000 characters. Inside the loop it's enough that a text is attached; the last one
  // must be on the screen.
  for (const text of ["Привет", "Ж".repeat(9000), "Вот и всё", "Ы".repeat(5000), "Теперь точно"]) {
    await write(vera.page, text);
    for (const { page } of [vera, ilya]) await expect(page.getByText(text)).toBeAttached();
  }
  for (const { page } of [vera, ilya]) await expect(page.getByText("Теперь точно")).toBeInViewport();
});

test("messages in chats and rooms arrive once and in order, although answers are slow or lost", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person(), await person()];
  const { db, rooms } = server.core;
  const room = rooms.create({ name: "Кухня", owner: vera.user.ID, members: [ilya.user.ID] });
  // Each entry holds the table to read, followed by the arguments for opening the screen. The loop
  // splits them, so the first round has table "messages" and place ["Chat", { userId }].
  const places = [
    ["messages", "Chat", { userId: ilya.user.ID }],
    ["room_messages", "RoomChat", { roomId: room.ID, showSupportPrompt: false }],
  ] as const;
  const { page } = vera;
  for (const [table, ...place] of places) {
    // Gives the texts themselves, so one comparison reveals a lost message, a duplicate or a wrong
    // order.
    const count = () => db.all<{ content: string }>(`SELECT content FROM ${table}`).map((row) => row.content);
    const bubble = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true });
    await vera.open(...(place as Parameters<typeof vera.open>));
    await expect(composer(page)).toBeEditable();
    // While the first answer is held, the second text already has a bubble but must not be in the
    // table yet. It's stored after the release, which keeps the order. Chats and rooms post to the
    // same address, so one pattern serves both rounds.
    const first = await holdAnswer(page, "**/api/messages");
    await write(page, "Первое");
    await write(page, "Второе");
    await expect(bubble("Второе")).toBeVisible();
    await expect.poll(count).toEqual(["Первое"]);
    await first.release();
    await expect.poll(count).toEqual(["Первое", "Второе"]);

    // The request fails in the browser but has reached the server.
    await loseAnswer(page, "**/api/messages");
    // Starts listening before the message is written, because the request could otherwise fail
    // before anyone waits for the event.
    const failure = page.waitForEvent("requestfailed");
    await write(page, "Третье");
    await failure;
    // Neither sign may remain, although the browser never got the answer. Together with the single
    // bubble and the single row this shows that the message counts as sent and wasn't stored
    // twice.
    await expect(page.getByText(/\d [·!]$/)).toHaveCount(0);
    await expect(composer(page)).toHaveValue("");
    await expect(bubble("Третье")).toHaveCount(1);
    expect(count()).toEqual(["Первое", "Второе", "Третье"]);
  }
});

test("messages written while offline are sent separately afterwards", async ({ person, server }) => {
  const [vera, ilya] = [await person(), await person()];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  await expect(composer(page)).toBeEditable();
  const texts = ["Еду в метро", "Буду через десять минут", "Купить что-нибудь?"];
  // Aborted here, the requests never reach the server, unlike those whose answer is lost.
  await page.route("**/api/messages", (route) => route.abort());
  for (const [index, text] of texts.entries()) {
    // Moves the caret behind the text that is still there after a failed sending. Typing then adds
    // to it, whereas fill would replace it.
    await composer(page).press("End");
    await composer(page).pressSequentially(text);
    await press(page);
    // Each text gets a failed message of its own: one mark after the first round, two after the
    // second, three after the third.
    await expect(page.getByText(/\d !$/)).toHaveCount(index + 1);
  }
  await page.unroute("**/api/messages");
  // Nothing new is typed, so this one press sends what failed before. The table must then hold
  // three rows in the order of writing, not one joined text.
  await press(page);
  const read = () => server.core.db.all<{ content: string }>("SELECT content FROM messages");
  await expect.poll(() => read().map(({ content }) => content)).toEqual(texts);
  await expect(page.getByText(/\d !$/)).toHaveCount(0);
  await expect(composer(page)).toHaveValue("");
});

test("a late answer only affects its own chat, and a draft survives a reload", async ({ person }) => {
  const [vera, anna, ilya] = [await person(), await person(), await person()];
  const { page, open } = vera;
  await open("Chat", { userId: anna.user.ID });
  await expect(composer(page)).toBeEnabled();
  const late = await holdAnswer(page, "**/api/messages");
  await write(page, "Только для Анны");
  await open("Chat", { userId: ilya.user.ID });
  await composer(page).fill("Илья, я начала писать");
  // The answer for Anna's chat arrives while Ilya's is open. It must neither show her message here
  // nor clear the draft meant for him.
  await late.release();
  await expect(page.getByText("Только для Анны").filter({ visible: true })).toHaveCount(0);
  await expect(composer(page)).toHaveValue("Илья, я начала писать");

  await page.reload();
  await expect(composer(page)).toHaveValue("Илья, я начала писать");
  await open("Chat", { userId: anna.user.ID });
  await expect(page.getByText("Только для Анны")).toBeVisible();
  await expect(composer(page)).toHaveValue("");
});

test("a chat that fails to load isn't shown as empty", async ({ person, control }) => {
  const [vera, ilya] = [await person(), await person({ karmicName: "Илья" })];
  // The fault isn't lifted later, yet the retry is expected to succeed. The retry button has to
  // appear first, so a failed loading can't pass for a chat without messages.
  await control("fault", { path: "/api/messages/history", kind: "refuse", status: 503 });
  await vera.open("Chat", { userId: ilya.user.ID });
  await vera.page.getByRole("button", { name: t("common.retry") }).click();
  await expect(vera.page.getByText(t("chat.firstWords"))).toBeVisible();
});

test.describe("a conversation of several years", () => {
  test.use({ scene: "longChat" });

  /** The two participants. Each function opens the conversation in a new browser. */
  async function open({
    server,
    visitor,
  }: Pick<Parameters<Parameters<typeof test>[2]>[0], "server" | "visitor">) {
    // Both accounts come from the scene, so a missing one means that the scene isn't loaded, and
    // the error says so before any page opens.
    const [vera, leela] = ["vera", "leela"].map((name) => {
      const account = server.core.accounts.findByEmail(`${name}@selvara.local`);
      if (!account) throw new Error("The scene longChat isn't loaded");
      return account.user;
    }) as [User, User];
    const enter = async (user: User, peer: User) => {
      const session = server.core.sessions.open(user.ID, "test");
      const page = await visitor(signedIn(server.url, { user, ...session }));
      // The app's global object has to exist and have a current screen before the next line can
      // ask it to open the chat.
      await page.waitForFunction(() => globalThis.selvara?.current());
      await page.evaluate((userId) => selvara.open("Chat", { userId }), peer.ID);
      await expect(composer(page)).toBeEnabled();
      return page;
    };
    // Returns functions instead of pages, so a test decides who enters and when. Vera, for
    // example, can arrive after Leela has written.
    return { vera: () => enter(vera, leela), leela: () => enter(leela, vera) };
  }

  /** Scrolls up until an older message has loaded. */
  async function readBack(page: Page) {
    // Wheel events go to whatever is under the pointer, so it has to be over the list first.
    await page.mouse.move(180, 300);
    await expect(async () => {
      await page.mouse.wheel(0, -2000);
      // Matches the numbers 9000 to 9899, such as "9850: ". The newest message is 10000, so a
      // match lies at least 101 messages back. The short timeout makes toPass scroll again soon
      // instead of waiting for one attempt.
      await expect(page.getByText(/^9[0-8]\d\d: /).first()).toBeAttached({ timeout: 100 });
    }).toPass();
  }

  test("opens at its end and can be scrolled back", async ({ server, visitor }) => {
    const page = await (await open({ server, visitor })).vera();
    await expect(page.getByText(/^10000: /)).toBeInViewport();
    await readBack(page);
  });

  test("ends with a message longer than the screen, and keeps new ones unread while scrolled up", async ({
    server,
    visitor,
  }) => {
    const people = await open({ server, visitor });
    const leela = await people.leela();
    // 80 times 20 characters make 1600, followed by a last line of its own. Seeing that line
    // proves that the list stops at the end of the message, not at its beginning.
    await write(leela, `${"Это долгая история. ".repeat(80)}\n\nВот и всё`);
    await expect(leela.getByText("Вот и всё")).toBeInViewport();
    const vera = await people.vera();
    await expect(vera.getByText("Вот и всё")).toBeInViewport();
    await write(vera, "Какая длинная история!");
    await expect(vera.getByText("Какая длинная история!")).toBeInViewport();

    await readBack(vera);
    await write(leela, "Ты ещё здесь?");
    const sign = vera.getByRole("button", { name: t("chat.newMessages") });
    await expect(sign).toBeVisible();
    const isRead = () =>
      server.core.db.get(
        "SELECT readAt IS NOT NULL AS isRead FROM messages WHERE content = ?",
        "Ты ещё здесь?",
      );
    // The message is unread at first in any case, so reading the database at once would prove
    // little. Waiting first gives a wrong marking the time to show up.
    await untilQuiet(vera);
    expect(isRead()).toEqual({ isRead: 0 });
    // Going to the new message by its button is what marks it as read, and the button then
    // disappears.
    await sign.click();
    await expect(vera.getByText("Ты ещё здесь?")).toBeInViewport();
    await expect.poll(isRead).toEqual({ isRead: 1 });
    await expect(sign).toHaveCount(0);
  });
});

test("the scroll position is kept when older messages of the same day load", async ({ person, server }) => {
  const [vera, ilya] = [await person(), await person()];
  fillConversation(server.core, [vera.user.ID, ilya.user.ID], 80);
  // Gives all 80 messages the same moment, so they belong to one day and no further date header
  // appears when older ones load.
  server.core.db.run("UPDATE messages SET createdAt = ?", new Date().toISOString());
  const { page } = vera;
  // The pattern needs beforeId, so the request for older messages is held while one without it
  // passes. It's set before the chat opens, since scrolling to the top may already send that
  // request.
  const older = await holdAnswer(page, /history.*beforeId/);
  await vera.open("Chat", { userId: ilya.user.ID });
  await expect(page.getByText(/^80: /)).toBeInViewport();
  await page.waitForTimeout(500); // the list scrolls to its end
  await page.mouse.move(180, 300);
  const readFrom = async (distance: number) => {
    await page.mouse.wheel(0, distance);
    await page.waitForTimeout(300);
  };
  await readFrom(-9000);
  await readFrom(60); // otherwise the date header would be at the top edge
  const findTop = async () => (await page.getByText(/^52: /).boundingBox())?.y;
  const top = await findTop();
  await older.release();
  await expect(page.getByText(/^50: /)).toBeAttached();
  // Message 50 is in the DOM by now, so the older ones have been added above. Message 52 must
  // still be at exactly the same height, or the reader would see the list jump.
  expect(await findTop()).toBe(top);
});

test("a message sent in one tab keeps the longer draft in another", async ({ person }) => {
  const [vera, ilya] = [await person(), await person()];
  const { page } = vera;
  await vera.open("Chat", { userId: ilya.user.ID });
  // A page of the same browser context shares localStorage with the first one, and that is where
  // the two drafts could collide.
  const tab = await page.context().newPage();
  await tab.goto("/");
  await tab.waitForFunction(() => globalThis.selvara?.current());
  await tab.evaluate((userId) => globalThis.selvara.open("Chat", { userId }), ilya.user.ID);
  await composer(page).fill("Расскажу всё по порядку");
  // The draft has to be stored before the other tab sends. Searching the whole storage as one
  // string avoids depending on the key.
  await page.waitForFunction(() => JSON.stringify(localStorage).includes("Расскажу всё по порядку"));
  await write(tab, "Да");
  await expect(tab.getByText(/\d ✓/)).toBeVisible();
  // Reloading discards what the page had in memory, so the draft found afterwards must come from
  // storage.
  await page.reload();
  await vera.open("Chat", { userId: ilya.user.ID });
  await expect(composer(page)).toHaveValue("Расскажу всё по порядку");
});
