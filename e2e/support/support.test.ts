/*
 * Follows support requests from the form to the answer, once for a signed-in user and once for a
 * guest. The user's path includes a lost response, a notification that opens the conversation, and
 * a reply that must show up in the inbox. The guest has no inbox, so the ticket number in the
 * confirmation is what they get.
 */
import { declineSecond, leaveForm } from "../answers";
import { expect, t, test } from "../fixtures";
import { followNotice } from "../notices";

test("a support request is answered, and its notification leads to the answer from another screen", async ({
  person,
  control,
}) => {
  const anna = await person();
  const { page } = anna;
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  await anna.open("SupportHome", { entryPoint: "settings" });
  await button(t("support.ticket.title")).click();
  // Submitting the empty form first shows that a message is required and that the form stays
  // usable after the alert.
  await button(t("support.ticket.submit")).click();
  await expect(page.getByText(t("support.ticket.emptyMessage"))).toBeVisible();
  await button(t("common.ok")).click();
  await page.getByLabel(t("support.ticket.message"), { exact: true }).fill("Где сменить город?");

  // The ticket is created, but the answer is lost.
  await page.route("**/api/support/tickets", async (route) => {
    // fetch() lets the request reach the server, and abort() then withholds the response from the
    // page. Aborting alone would leave no ticket behind, and the second submission would be an
    // ordinary first one.
    await route.fetch();
    await route.abort();
  });
  await button(t("support.ticket.submit")).click();
  await expect(page.getByText(t("app.again.unanswered"))).toBeVisible();
  await button(t("common.ok")).click();
  await page.unroute("**/api/support/tickets");
  // The unchanged form is sent again although its ticket exists. The count of 1 further down shows
  // that no second ticket came of it.
  await button(t("support.ticket.submit")).click();
  await declineSecond(page);
  await leaveForm(page);
  await anna.open("SupportInbox");
  await button(/^S-\d+/).click();
  await expect(page.getByText("Где сменить город?").last()).toBeVisible();

  // The notification has to arrive while another screen is open, so the inbox is left before the
  // clock is moved on by five seconds.
  await anna.open("Portal");
  await control("clock", { advance: 5_000 });
  await followNotice(page, { name: "Поддержка Selvara" });
  await expect(page.getByText(/Спасибо, что написали/)).toBeVisible();
  const composer = page.getByLabel(t("chat.placeholder"));
  await composer.fill("Нашла, спасибо!");
  await button(t("support.conversation.send")).click();
  await expect(composer).toHaveValue("");
  await expect(page.getByText("Нашла, спасибо!")).toBeVisible();

  await anna.open("SupportInbox");
  const ticket = button(/^S-\d+/);
  // The locator is evaluated anew at each use, so this waits until the entry shows the latest
  // message.
  await expect(ticket.getByText("Нашла, спасибо!")).toBeVisible();
  await expect(ticket).toHaveCount(1);
  // The conversation has been opened by now, so its entry must not show a bare "1" any more. The
  // exact match keeps digits within other texts out of it.
  await expect(ticket.getByText("1", { exact: true })).toBeHidden();

  // An ID without a conversation must lead to a message instead of an empty screen.
  await anna.open("SupportConversation", { conversationId: 99_999 });
  await expect(page.getByText(t("support.conversation.notFound"))).toBeVisible();
});

test("a guest who can't sign in gets a ticket number", async ({ visitor }) => {
  const page = await visitor();
  const button = (name: string) => page.getByRole("button", { name });
  // The page's selvara object appears during the start; the optional chaining lets the wait go on
  // until then.
  await page.waitForFunction(() => globalThis.selvara?.current() === "Login");
  await page.evaluate(() => globalThis.selvara.open("SupportHome", { entryPoint: "login" }));
  await button(t("support.ticket.title")).click();
  await page.getByLabel(t("support.ticket.message"), { exact: true }).fill("Не приходит код");
  const contact = page.getByLabel(t("support.ticket.contact"));
  await contact.fill("@ann");
  await button(t("support.ticket.submit")).click();
  await expect(page.getByText(t("support.ticket.invalidContact"))).toBeVisible();
  await button(t("common.ok")).click();
  await contact.fill(" @anna ");
  await button(t("support.ticket.submit")).click();
  await expect(page.getByText(/№S-\d+/)).toBeVisible();
  await button(t("common.ok")).click();
  await page.waitForFunction(() => globalThis.selvara.current() === "SupportHome");
  await expect(button(t("support.home.myTickets"))).toBeHidden();
  // Going back from support must end at the log-in, as the guest still has no session.
  await button(t("common.back")).click();
  await page.waitForFunction(() => globalThis.selvara.current() === "Login");
});
