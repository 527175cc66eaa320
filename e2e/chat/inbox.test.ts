/*
 * Checks the list of conversations: its order, unread counts, filters, swipe actions and requests.
 * Messages come from other people's pages or through the HTTP API while the list is open or about
 * to be opened, and the rows are then read by their position on the screen. The helpers find rows
 * by the time they show, so a row's text, badges and place can be checked without knowing its
 * markup.
 */
import type { Locator, Page } from "@playwright/test";
import { signIn } from "../../server/testing/visitor";
import { holdAnswer } from "../answers";
import { expect, type Person, t, test } from "../fixtures";
import { signedIn } from "../signedIn";

/**
 * A conversation is recognised by a time such as 09:41 in its button's name, which sets it apart
 * from filters and actions.
 */
const rows = (page: Page) => page.getByRole("button", { name: /\d\d:\d\d/ }).filter({ visible: true });

/** Checks the order on the screen, which differs from the order in the DOM. */
async function expectFromTop(page: Page, ...texts: RegExp[]) {
  // Polls because rows can still be moving after a message. The lists must also have the same
  // length, so an unexpected row fails the check.
  const read = () =>
    rows(page).evaluateAll((all) => {
      // Rows with their tops at 140 and 60 are returned as 60, 140, whatever their order in the
      // DOM.
      const topOf = (row: Element) => row.getBoundingClientRect().top;
      return all.sort((one, other) => topOf(one) - topOf(other)).map((row) => row.textContent);
    });
  await expect.poll(read).toEqual(texts.map((text) => expect.stringMatching(text)));
}

/**
 * The pattern is tied to the start of the name only, so a count after the label doesn't matter.
 */
const filter = (page: Page, name: "all" | "unread" | "pinned" | "requests" | "archived") =>
  page.getByRole("button", { name: new RegExp(`^${t(`chat.inbox.${name}`)}`) }).click();

/** Drags a row with the mouse until the actions behind it are visible. */
async function swipe(page: Page, row: Locator) {
  const box = await row.boundingBox();
  if (!box) throw new Error("The row isn't visible");
  await page.mouse.move(box.x + 250, box.y + 30);
  await page.mouse.down();
  // Drags 190 pixels to the left, from 250 to 60. The five steps produce moves in between, as a
  // finger would.
  await page.mouse.move(box.x + 60, box.y + 30, { steps: 5 });
  await page.mouse.up();
}

async function write({ page, open }: Person, to: Person, text: string) {
  await open("Chat", { userId: to.user.ID });
  const composer = page.getByPlaceholder(t("chat.placeholder"));
  await composer.fill(text);
  await page.getByRole("button", { name: t("contacts.sendMessage") }).click();
  // Waits for the composer to empty, so that messages from successive calls arrive in the order in
  // which the test wrote them.
  await expect(composer).toHaveValue("");
}

test("a new message moves its conversation to the top, and opening it marks it as read everywhere", async ({
  person,
}) => {
  const [vera, anna, ilya] = [
    await person({ karmicName: "Вера" }),
    await person({ karmicName: "Анна" }),
    await person({ karmicName: "Илья" }),
  ];
  await vera.open("ChatInbox");
  await write(anna, vera, "Доброе утро");
  await write(ilya, vera, "Можно вопрос?");
  await expectFromTop(vera.page, /Илья.*Можно вопрос/, /Анна.*Доброе утро/);
  await write(anna, vera, "Ты где?");
  await expectFromTop(vera.page, /Анна.*Ты где.*2/, /Илья/);
  // Two messages from Anna and one from Ilya make 3. Opening Anna's row reads her two, which
  // leaves the 1 expected below.
  await expect(vera.page.getByLabel(t("chat.inbox.unreadMessages", { count: 3 }))).toBeVisible();

  await rows(vera.page).first().click();
  await expect(vera.page.getByText("Доброе утро")).toBeVisible();
  await vera.page.goBack();
  // In the header of the list and in the row of the other conversation.
  await expect(vera.page.getByLabel(t("chat.inbox.unreadMessages", { count: 1 }))).toHaveCount(2);
  await filter(vera.page, "unread");
  await expectFromTop(vera.page, /Илья/);

  await anna.open("ChatInbox");
  // From Anna's side her last message must be shown as read, because Vera has opened the chat.
  await expectFromTop(anna.page, /Вера.*✓✓.*Ты где/);
});

test("at the top of a long list, new messages appear and several rows can be swiped in turn", async ({
  visitor,
  server,
  control,
}) => {
  // The reset has to come first, since the two sign-ins use accounts from this scene.
  await control("reset", { scene: "community" });
  const [vera, grace] = [signIn(server, "vera"), signIn(server, "grace")];
  const page = await visitor(signedIn(server.url, { user: vera.user, ...vera.tokens }));
  await page.waitForFunction(() => globalThis.selvara?.current());
  await page.evaluate(() => selvara.open("ChatInbox"));
  await expect(rows(page).first()).toBeVisible();
  await grace.post("/messages", { recipientId: vera.user.ID, type: "text", content: "Guess what!" });
  await expect(page.getByText("Guess what!")).toBeInViewport();

  // The first name comes again at the end, to check that a row closed by the next swipe can be
  // opened once more.
  for (const name of ["Мария Орлова", "Мукунда Дас", "Мария Орлова"]) {
    await swipe(page, rows(page).filter({ hasText: name }));
    await page.waitForTimeout(600); // the previous row closes
    const archive = page.getByRole("button", { name: `${t("chat.inbox.archive")}: ${name}` });
    // With a timeout of 1 ms there is practically no retrying, so the action must already be
    // visible after the pause. Its label contains the name, which proves that it belongs to the
    // swiped row.
    await expect(archive).toBeInViewport({ timeout: 1 });
  }
});

test("swiping pins, mutes and archives, and a message request can be answered in its row", async ({
  person,
}) => {
  const [vera, anna] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Анна" })];
  await write(anna, vera, "Мы знакомы?");
  const { page, open } = vera;
  await open("ChatInbox");
  const row = rows(page).first();
  await swipe(page, row);
  await expect(page.getByRole("button", { name: t("chat.inbox.pin") })).toBeInViewport();
  const muting = await holdAnswer(page, "**/api/messages/preferences/*");
  await page.getByRole("button", { name: t("chat.inbox.mute") }).click();
  // Muting is now under way, so the row is swiped and pinned before its answer arrives.
  await muting.isHeld;
  await swipe(page, row);
  await page.getByRole("button", { name: t("chat.inbox.pin") }).click();
  await expect(row).toContainText(t("chat.inbox.pinnedBadge"));
  await muting.release();
  // The badge is checked again because the late answer could carry the state from before the
  // pinning.
  await expect(row).toContainText(t("chat.inbox.pinnedBadge"));
  await swipe(page, row);
  await page.getByRole("button", { name: t("chat.inbox.archive") }).click();
  await expect(rows(page)).toHaveCount(0);
  await filter(page, "archived");
  await expect(row).toContainText(t("chat.inbox.archivedBadge"));

  await write(anna, vera, "Это снова я"); // returns it from the archive
  await filter(page, "requests");
  await page.getByRole("button", { name: t("chat.inbox.sendRequest") }).click();
  await expect(row).toContainText(t("chat.inbox.outgoingRequestBadge"));
  await anna.open("ChatInbox");
  await filter(anna.page, "requests");
  await anna.page.getByRole("button", { name: t("chat.inbox.acceptRequest") }).click();
  await expect(rows(anna.page)).toHaveCount(0);
  // Accepting on Anna's page must also empty the requests on Vera's, which is still open.
  await expect(rows(page)).toHaveCount(0);
});

test("a sent friend request is listed among the requests and can be withdrawn", async ({ person }) => {
  const [vera, anna] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Анна" })];
  const { page, open } = vera;
  await open("ContactProfile", { userId: anna.user.ID });
  await page.getByRole("button", { name: t("contacts.addFriend") }).click();
  await open("ChatInbox");
  // Without a message, the request doesn't count as a conversation in the default list and appears
  // under its own filter.
  await expect(rows(page)).toHaveCount(0);
  await filter(page, "requests");
  await expectFromTop(page, /Анна/);
  await page.getByRole("button", { name: t("chat.inbox.cancelRequest") }).click();
  await expect(rows(page)).toHaveCount(0);
  await anna.open("FriendRequests");
  await expect(anna.page.getByText(t("friendRequests.empty"))).toBeVisible();
});

test("the inbox shows cached conversations while the server can't be reached", async ({
  person,
  control,
}) => {
  const [vera, anna] = [await person({ karmicName: "Вера" }), await person({ karmicName: "Анна" })];
  await write(anna, vera, "Привет из Казани");
  await vera.open("ChatInbox");
  await expectFromTop(vera.page, /Анна/);
  // Set after the list has loaded once, so there is something cached to show when the reload is
  // refused.
  await control("fault", { path: "/api/messages/conversations", kind: "refuse", status: 503 });
  await vera.page.reload();
  await expectFromTop(vera.page, /Анна.*Привет из Казани/);
});
