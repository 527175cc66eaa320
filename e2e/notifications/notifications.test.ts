/*
 * Checks how notifications arrive, open and disappear, mostly between two people with a browser
 * each. Some are caused in the other person's browser, others by calling the server directly with
 * that person's token or through its push service. Several tests first wait until the server knows
 * a push token or has noticed that somebody left, because what happens to a message depends on
 * that state.
 */
import { visit } from "../../server/testing/visitor";
import { expect, t, test } from "../fixtures";

/**
 * The button and the dialog it opens carry the same name, so one object finds both through their
 * roles.
 */
const bell = { name: t("notifications.title") };

test("a friend request shows at the bell and opens with a tap", async ({ person }) => {
  // The notification is matched by its Russian wording, so the recipient's language has to be
  // Russian.
  const vera = await person({ language: "ru" });
  const ilya = await person({ karmicName: "Илья" });
  await expect(vera.page.getByRole("button", bell)).toBeVisible();
  await ilya.open("ContactProfile", { userId: vera.user.ID });
  await ilya.page.getByRole("button", { name: t("contacts.addFriend") }).click();
  await expect(vera.page.getByLabel(t("notifications.unread", { count: 1 }))).toBeVisible();
  await vera.page.getByRole("button", bell).click();
  await vera.page.getByRole("button", { name: /^Новый запрос в друзья.*Илья хочет добавить/ }).click();
  await expect(vera.page.getByRole("dialog", bell)).toHaveCount(0);
  await vera.page.waitForFunction(() => globalThis.selvara.current() === "FriendRequests");
});

test("a request shows immediately, and disappears once it is answered in another tab", async ({ person }) => {
  const [vera, ilya] = [await person({ language: "ru" }), await person({ karmicName: "Илья" })];
  // The number of open requests is part of the button's name, so the pattern matches only while a
  // 1 is shown.
  const waiting = vera.page.getByRole("button", {
    name: new RegExp(`^${t("contacts.requestsInFriends")}.*1`),
  });
  const unread = vera.page.getByLabel(t("notifications.unread", { count: 1 }));
  // A page in the same context shares the sign-in, so both tabs belong to Vera.
  const tab = await vera.page.context().newPage();
  await tab.goto("/");
  await vera.open("ContactsHome");
  await ilya.open("ContactProfile", { userId: vera.user.ID });
  await ilya.page.getByRole("button", { name: t("contacts.addFriend") }).click();
  await expect(waiting).toBeVisible();

  await tab.getByRole("button", bell).click();
  await tab.getByRole("button", { name: /Илья хочет добавить/ }).click();
  await tab.getByRole("button", { name: `${t("friendRequests.accept")}: Илья` }).click();
  // The first page is neither reloaded nor touched, so it must hear of the answer given in the
  // other tab.
  await expect(waiting).toHaveCount(0);
  await vera.page.goBack();
  // The bell is awaited first. Otherwise the missing count could simply mean that the screen isn't
  // drawn yet.
  await expect(vera.page.getByRole("button", bell)).toBeVisible();
  await expect(unread).toHaveCount(0);
});

test("the bell drops withdrawn requests and notifications of deleted accounts", async ({
  person,
  server,
}) => {
  const [vera, ilya] = [await person(), await person({ karmicName: "Илья" })];
  // Opens a further session for Ilya, through which the test writes, withdraws and finally deletes
  // the account without using his page.
  const { accessToken } = server.core.sessions.open(ilya.user.ID, "phone");
  const phone = visit(server, accessToken);
  const write = (content: string) =>
    phone.post("/messages", { recipientId: vera.user.ID, type: "text", content });
  const { page } = vera;
  // The list stays open while messages come and go, so it has to update in place.
  await page.getByRole("button", bell).click();
  const notice = page.getByRole("dialog", bell).getByRole("button", { name: /Илья/ });
  const { ID } = (await write("Это не тебе")).body;
  await expect(notice).toContainText("Это не тебе");
  await phone.call("DELETE", `/messages/${ID}`);
  await expect(notice).toHaveCount(0);
  await write("Прощай");
  await expect(notice).toContainText("Прощай");
  await phone.call("DELETE", "/account");
  // After the deletion the list is loaded afresh, which shows that the notification is gone on the
  // server and not just on the page.
  await page.reload();
  await page.getByRole("button", bell).click();
  await expect(page.getByText(t("notifications.empty.title"))).toBeVisible();
});

test("push notifications reach hidden and closed pages", async ({ person, server }) => {
  const { page, user } = await person();
  const send = (title: string, type: "wallet_bonus" | "news") =>
    server.core.pushes.send(user.ID, { notification: { title, body: "" }, data: { type } });
  const hasToken = () => server.core.db.get("SELECT 1 FROM push_tokens WHERE user = ?", user.ID);
  // The page registers its token on its own time. A push sent before that would have no device to
  // go to.
  await expect.poll(hasToken).toBeTruthy();

  // Taps the browser's own notification, as a user on another page would.
  await page.evaluate(() => {
    // An own property on the document hides the inherited one, so the page believes it is in the
    // background.
    Object.defineProperty(document, "hidden", { value: true, configurable: true });
    class TappedNotice {
      static permission = "granted";
      /**
       * Assigning a handler acts as the tap: the setter runs it 100 ms later, when the code that
       * showed the notification has finished.
       */
      set onclick(tap: () => void) {
        setTimeout(tap, 100);
      }
      close() {}
    }
    Object.assign(window, { Notification: TappedNotice });
  });
  send("Бонус", "wallet_bonus");
  await page.waitForFunction(() => globalThis.selvara.current() === "Wallet");

  // Leaving the app's page means that nothing is there to receive the second push. The count of 2
  // on return includes it along with the bonus.
  await page.goto("about:blank");
  send("Новости", "news");
  await page.goto(server.url);
  await expect(page.getByLabel(t("notifications.unread", { count: 2 }))).toBeVisible();
});

test("reading a message in its chat removes its notification", async ({ person, server }) => {
  const [vera, ilya] = [await person(), await person()];
  const { page, user } = vera;
  const unread = page.getByLabel(t("notifications.unread", { count: 1 }));
  await expect
    .poll(() => server.core.db.get("SELECT 1 FROM push_tokens WHERE user = ?", user.ID))
    .toBeTruthy();
  await page.goto("about:blank");
  // The server notices the departure with a delay. A message written earlier could be treated as
  // one to somebody still present.
  await expect.poll(() => server.core.live.isHere(user.ID)).toBe(false);
  await ilya.open("Chat", { userId: user.ID });
  await ilya.page.getByPlaceholder(t("chat.placeholder")).fill("Ты где?");
  await ilya.page.getByRole("button", { name: t("contacts.sendMessage") }).click();
  // A digit followed by a single tick at the end marks the message as sent, so Vera returns only
  // after it is on the server.
  await expect(ilya.page.getByText(/\d ✓$/)).toBeVisible();
  await page.goto(server.url);
  await expect(unread).toBeVisible();
  await vera.open("Chat", { userId: ilya.user.ID });
  await expect(page.getByText("Ты где?")).toBeVisible();
  await vera.open("Portal");
  await expect(page.getByRole("button", bell)).toBeVisible();
  await expect(unread).toHaveCount(0);
});

test("banners open a chat above the present one, and disappear in the chat they are about", async ({
  person,
  server,
}) => {
  const [vera, ilya, olga] = [await person(), await person(), await person({ karmicName: "Ольга" })];
  const { page } = vera;
  // The first chat stays beneath the second one, so there can be two such fields, and only the
  // visible one is meant.
  const field = page.getByPlaceholder(t("chat.placeholder")).filter({ visible: true });
  await vera.open("Chat", { userId: ilya.user.ID });
  // Typed but not sent: the text must stay out of Olga's chat and still be there after going back.
  await field.fill("Илья, я");
  const { post } = visit(server, server.core.sessions.open(olga.user.ID, "phone").accessToken);
  for (const content of ["Привет", "Ты дома?"])
    await post("/messages", { recipientId: vera.user.ID, type: "text", content });
  const banners = page.getByRole("button", { name: /^Ольга/ });
  // Two messages from one person give two banners, and opening the chat through one of them must
  // remove both.
  await expect(banners).toHaveCount(2);
  await banners.first().click();
  await expect(page.getByText("Ты дома?").filter({ visible: true })).toHaveCount(1);
  await expect(banners).toHaveCount(0, { timeout: 2000 }); // they close by themselves after a while
  await expect(field).toHaveValue("");
  await page.goBack();
  await expect(field).toHaveValue("Илья, я");
});
