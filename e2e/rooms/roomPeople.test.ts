/*
 * Takes several users through a room's membership in the browser: joining by a copied link, being
 * invited by a friend, becoming admin and being removed. Rooms and friendships are set up directly
 * in the server's core, so the pages perform just the steps under test, and results are read from
 * the pages or back from the core. The link tests share one helper that hands over the inviter's
 * link by way of the clipboard. Ending a session or moving the clock has to come before the visit
 * that is meant to notice it.
 */
import type { Page } from "@playwright/test";
import { field, fillAccountForm, fillRoleProfile, press } from "../accountForm";
import { untilQuiet } from "../answers";
import { expect, type Person, t, test } from "../fixtures";

const alert = (page: Page) => page.getByRole("alertdialog");
const closeAlert = (page: Page) =>
  alert(page)
    .getByRole("button", { name: t("common.ok") })
    .click();
/**
 * Asks the app for its current screen instead of looking for text. The optional chaining lets the
 * wait go on while a page is still loading and has no such global yet.
 */
const isIn = (page: Page, screen: string) =>
  page.waitForFunction((name) => globalThis.selvara?.current() === name, screen);

async function copyLink({ page, open }: Person, roomId: number): Promise<string> {
  await open("RoomChat", { roomId, showSupportPrompt: false });
  await press(page, t("chat.inviteFriends"));
  await press(page, t("chat.rooms.members.copyLink"));
  // The alert has to be awaited before the clipboard is read, because copying is asynchronous and
  // an earlier read could return what was there before.
  await expect(alert(page)).toContainText(t("chat.rooms.members.linkCopied"));
  return page.evaluate(() => navigator.clipboard.readText());
}

test("an invitation link leads a new user to the room after signing up", async ({
  person,
  visitor,
  server,
}) => {
  const vera = await person();
  const room = server.core.rooms.create({ name: "Утренняя Гита", owner: vera.user.ID });
  const link = await copyLink(vera, room.ID);

  const page = await visitor();
  await page.goto(link);
  await page.getByRole("link", { name: t("auth.loginScreen.createAccountCta") }).click();
  await fillAccountForm(page, "olga@selvara.test", "selvara");
  await press(page, t("registration.next"));
  await fillRoleProfile(page, "Ольга");

  await isIn(page, "RoomChat");
  await press(page, t("chat.roomsSupportLater"));
  await expect(page.getByPlaceholder(t("chat.placeholder"))).toBeVisible();
  await page
    .getByRole("button", { name: t("common.back") })
    .filter({ visible: true })
    .click();
  await isIn(page, "RoomsHome");
  await untilQuiet(page);
  await page.reload(); // the invitation is used up
  await isIn(page, "RoomsHome");
  await untilQuiet(page);
  // The check before could pass while a late redirect to the room was still pending, so the screen
  // is checked again after untilQuiet.
  await isIn(page, "RoomsHome");
});

test("an invited friend sees the room, and can be granted and denied the right to speak", async ({
  person,
  server,
}) => {
  const { db, rooms } = server.core;
  const vera = await person({ karmicName: "Вера" });
  const anna = await person({ karmicName: "Анна", email: "belova@selvara.test" });
  // A friendship takes two rows, one for each direction. The numbered parameters are used twice,
  // so two arguments fill all four places.
  db.run("INSERT INTO friendships (user, friend) VALUES (?1, ?2), (?2, ?1)", vera.user.ID, anna.user.ID);
  const room = rooms.create({ name: "Кухня", owner: vera.user.ID });
  const openMembers = async ({ page, open }: Person) => {
    await open("RoomChat", { roomId: room.ID, showSupportPrompt: false });
    await press(page, t("chat.inviteFriends"));
  };
  const button = (page: Page, name: string) => page.getByRole("button", { name });

  await openMembers(vera);
  await field(vera.page, t("common.search")).fill("BELOVA");
  await press(vera.page, `${t("chat.invite")}: Анна`);
  await closeAlert(vera.page);
  await anna.open("RoomsHome");
  await expect(anna.page.getByText("Кухня")).toBeVisible();

  await press(vera.page, `${t("chat.rooms.members.makeAdmin")}: Анна`);
  await closeAlert(vera.page);
  await expect(vera.page.getByText("Анна 👑")).toBeVisible();
  await openMembers(anna);
  // Anna is an admin by now, yet her button for Vera stays disabled, because Vera owns the room.
  await expect(button(anna.page, `${t("chat.rooms.members.member")}: Вера`)).toBeDisabled();

  await press(vera.page, `${t("common.remove")}: Анна`);
  await closeAlert(vera.page);
  await expect(button(vera.page, `${t("chat.invite")}: Анна`)).toBeVisible();
  // Anna opened this list while she was still an admin, so the button remains on her page after
  // the removal. Pressing it has to end in a refusal instead of a copied link.
  await press(anna.page, t("chat.rooms.members.copyLink"));
  await expect(alert(anna.page)).toContainText("только");
  await closeAlert(anna.page);
  // The room's content that she has cached isn't shown any more.
  await anna.open("RoomsHome");
  await anna.open("RoomChat", { roomId: room.ID, showSupportPrompt: false });
  await expect(anna.page.getByText("Эта комната открыта только").filter({ visible: true })).toBeVisible();
});

test("an invitation survives an expired session, and an outdated one is reported", async ({
  person,
  server,
  control,
}) => {
  const vera = await person();
  const ilya = await person({ email: "ilya@selvara.test", password: "selvara" });
  const room = server.core.rooms.create({ name: "Кухня", owner: vera.user.ID });
  const link = await copyLink(vera, room.ID);
  const { page } = ilya;
  // Leaves the app before the session is ended, so that it isn't running in this tab at that
  // moment and meets the ended session when the link is opened.
  await page.goto("about:blank");
  await control("session", { userId: ilya.user.ID, end: "session" });
  // Tells the user to sign in again, unless the app has noticed the expired session before.
  await page.addLocatorHandler(alert(page), () => alert(page).getByRole("button").click());
  await page.goto(link);
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill("ilya@selvara.test");
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("selvara");
  await press(page, t("auth.loginScreen.loginButton"));
  await isIn(page, "RoomChat");
  // Playwright runs such a handler during later actions and waiting assertions as well. Left in
  // place, it would dismiss the alert about the outdated invitation before its text could be
  // checked.
  await page.removeLocatorHandler(alert(page));

  // Moves the clock by 31 days, which is 2,678,400,000 milliseconds. The link is the one that has
  // just worked, so elapsed time alone makes it outdated.
  await control("clock", { advance: 31 * 24 * 3_600_000 });
  await page.goto(link);
  await expect(alert(page)).toContainText("приглашение");
  await isIn(page, "RoomsHome");
});

test("an earlier invitation asks before joining the room, but one continues after a sign-in in another tab", async ({
  person,
  visitor,
  server,
}) => {
  const vera = await person();
  const ilya = await person({ email: "ilya@selvara.test", password: "selvara" });
  const { rooms } = server.core;
  const room = rooms.create({ name: "Кухня", owner: vera.user.ID });
  const link = await copyLink(vera, room.ID);
  const comeByLink = async () => {
    const page = await visitor();
    await page.goto(link);
    // Waiting for the sign-in form makes sure that the app has started with the link before the
    // caller closes the tab.
    await expect(page.getByPlaceholder(t("auth.emailPlaceholder"))).toBeVisible();
    return page;
  };

  const guest = await comeByLink();
  // A new tab of the same context shares cookies and local storage with the closed one, but not
  // its session storage. It stands for a user who returns later without the link.
  const page = await guest.context().newPage();
  await guest.close();
  await page.goto(server.url);
  await page.getByPlaceholder(t("auth.emailPlaceholder")).fill("ilya@selvara.test");
  await page.getByPlaceholder(t("auth.passwordPlaceholder")).fill("selvara");
  await press(page, t("auth.loginScreen.loginButton"));
  await expect(page.getByText(t("chat.rooms.invite.earlierQuestion"))).toBeVisible();
  await press(page, t("common.cancel"));
  // The single member is the owner, so cancelling has added nobody.
  expect(rooms.membersOf(room.ID)).toHaveLength(1);
  expect(rooms.roleOf(room.ID, ilya.user.ID)).toBeUndefined();

  const other = await comeByLink();
  // The wait begins before the press, because a tab that opens at once would otherwise be missed.
  const opened = other.context().waitForEvent("page");
  await press(other, t("auth.loginScreen.social.telegram"));
  const elsewhere = await opened;
  const account = elsewhere.getByRole("link", { name: "Thomas Reed" });
  await account.waitFor(); // the first tab redirects it there
  // The first tab can be closed only now, since it had to send the new one to the sign-in page.
  // From here the new tab must reach the room alone.
  await other.close();
  await account.click();
  await isIn(elsewhere, "RoomChat");
  // The owner and the account that has just signed in make two. This time no question had to be
  // answered.
  expect(rooms.membersOf(room.ID)).toHaveLength(2);
});
