/*
 * Tests trips from planning to review, and reading them while offline. The first test goes through
 * the screens with an organizer and a pilgrim, whose actions reach each other by notifications,
 * and moves the server's clock to bring about fees and the trip's end. The second prepares its
 * trip directly with Yatras and then looks at the participant's screens. Both compare what the
 * page shows with the server's state, so the order of steps matters throughout.
 */
import type { Page } from "@playwright/test";
import { Yatras } from "../../server/travel/yatras";
import { declineSecond, leaveForm, loseAnswer, untilQuiet } from "../answers";
import { expect, t, test } from "../fixtures";
import { countMoney } from "../money";
import { followNotice } from "../notices";

const day = 24 * 3_600_000;
/**
 * Gives a date such as 2030-01-05, counted in UTC. It uses the test's own clock, which
 * control("clock") isn't asked to change here.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10);
const button = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true });
test("two users plan a trip, are charged once over a poor connection, chat, and review it", async ({
  person,
  server,
  control,
}) => {
  // The balance covers one daily fee of 25 and not a second: 40 - 25 = 15, and 15 is less than 25.
  // Both the charge and the later pause depend on this.
  const organizer = await person({ karmicName: "Михаил", language: "ru", balance: 40 });
  const pilgrim = await person({ karmicName: "Вера", language: "ru" });
  // Read from the server's wallet at each call, so it can't be misled by an amount that the page
  // still shows.
  const balance = () => server.core.wallet.balance(organizer.user.ID).balance;
  const lead = organizer.page;
  const join = pilgrim.page;

  await organizer.open("TravelHome");
  await expect(lead.getByText(t("travel.home.noTrips"))).toBeVisible();
  await button(lead, t("travel.home.createTrip")).last().click();
  await lead.getByLabel(t("travel.form.title")).fill("К озеру");
  await button(lead, t("travel.form.create")).click();
  await button(lead, t("common.ok")).click();
  // After the alert, the focus must be on the first field that still has to be filled in, here the
  // start date.
  await expect(lead.getByLabel(t("travel.form.start"))).toBeFocused();
  await lead.getByLabel(t("travel.form.start")).fill(inDays(1));
  await lead.getByLabel(t("travel.form.end")).fill(inDays(2));
  await lead.getByLabel(t("travel.form.descriptionPlaceholder")).fill("Два тихих дня");
  await lead.getByLabel(t("travel.form.pointName")).fill("Валдай");
  // Text around a number is refused with a message rather than cut down to 15.
  await lead.getByLabel(t("travel.form.maxParticipants")).fill("до 15");
  await button(lead, t("travel.form.create")).click();
  await expect(lead.getByText(t("common.wholeNumber"))).toBeVisible();
  await button(lead, t("common.ok")).click();
  // Devanagari digits are turned into "15" in the field itself, so the user sees what will be
  // sent.
  await lead.getByLabel(t("travel.form.maxParticipants")).fill("१५"); // from a Hindi keyboard
  await expect(lead.getByLabel(t("travel.form.maxParticipants"))).toHaveValue("15");
  // The trip is created but its response is lost, and the form is sent once more. The count of
  // yatras near the end shows that this made no second trip.
  await loseAnswer(lead, "**/api/yatra");
  await button(lead, t("travel.form.create")).click();
  await button(lead, t("common.ok")).click();
  await button(lead, t("travel.form.create")).click();
  await declineSecond(lead);
  await leaveForm(lead);
  // The lost response would have carried the new ID, so it is read from the database.
  const made = server.core.db.get<{ id: number }>("SELECT id FROM yatras");
  await organizer.open("YatraPublish", { yatraId: made?.id ?? 0 });

  await expect(lead.getByText(t("travel.publish.dailyRate", { fee: 25 }))).toBeVisible();
  // Publishing costs money, so the button stays disabled until the switch has been turned on.
  await expect(button(lead, t("travel.publish.submit"))).toBeDisabled();
  await lead.getByRole("switch").click();
  await loseAnswer(lead, "**/publish");
  await button(lead, t("travel.publish.submit")).click();
  await button(lead, t("common.ok")).click();
  // The first request was carried out although its response was lost, so the page must come to
  // show the trip as published instead of offering to pay again.
  await expect(lead.getByText(t("travel.publish.alreadyPublished"))).toBeVisible();
  await button(lead, t("common.back")).click();
  await button(lead, /К озеру/)
    .first()
    .click();
  await expect(lead.getByText(t("travel.trip.billing.active"))).toBeVisible();
  // 40 - 25 = 15: the fee was taken once. A second charge would not even be covered.
  expect(balance()).toBe(15);
  await button(lead, t("common.edit")).click();
  await lead.getByLabel(t("travel.form.cost")).fill("300 ₽");
  await button(lead, t("travel.form.save")).click();
  await button(lead, t("common.ok")).click();
  await expect(lead.getByText("300 ₽")).toBeVisible();
  await lead.goBack();
  // Waits for the screen change to finish, so that the notification below is followed from another
  // screen than the trip's.
  await lead.waitForFunction(() => selvara.current() === "TravelHome");

  await pilgrim.open("TravelHome");
  // A part of the title in lower case has to be enough for the search.
  await join.getByPlaceholder(t("travel.home.searchTrips")).fill("озеру");
  await join.keyboard.press("Enter");
  await button(join, /К озеру/).click();
  // A double click must lead to one request to join, with one confirmation.
  await button(join, t("travel.trip.join")).dblclick();
  await expect(join.getByText(t("travel.trip.willReview"))).toBeVisible();
  await button(join, t("common.ok")).click();

  // A notification leads each of them to the trip after the other's action.
  const title = { name: "К озеру" };
  await followNotice(lead, title);
  await expect(lead.getByText(t("travel.trip.joinMessage"))).toBeVisible();
  // The name identifies the request to approve. The pilgrim's notification follows from this, so
  // it can't be awaited earlier.
  await button(lead, t("travel.trip.manage.approve", { name: "Вера" })).click();
  await button(lead, t("common.ok")).click();
  await followNotice(join, title);
  await expect(join.getByText(t("travel.trip.youParticipate"))).toBeVisible();
  // A regular expression lets the button's name hold more than the label; a plain string would
  // have to match exactly.
  await button(join, new RegExp(t("travel.trip.groupChat"))).click();
  await join.getByPlaceholder(t("chat.placeholder")).fill("Беру чай!");
  await join.keyboard.press("Enter");
  // The organizer's page still shows the trip, and the message must reach the chat opened from
  // there.
  await button(lead, t("travel.trip.manage.openChat")).click();
  await expect(lead.getByText("Беру чай!")).toBeVisible();

  // The next day's fee exceeds the balance.
  await control("clock", { advance: day });
  await followNotice(lead, title);
  await expect(lead.getByText(t("travel.trip.billing.paused_insufficient"))).toBeVisible();
  await expect(button(lead, t("travel.trip.manage.openChat"))).toBeDisabled();
  await expect(lead.getByText(t("wallet.shortage.ask"))).toBeVisible();
  // The fee of 25 isn't taken in part: the 15 stay as they were while the trip is paused.
  expect(balance()).toBe(15);

  // Together with the day before, the clock is now four days ahead. The trip ended after two, so
  // it counts as completed and can be reviewed.
  await control("clock", { advance: 3 * day });
  await pilgrim.open("TravelHome");
  await button(join, `К озеру ${t("travel.publish.statuses.completed")}`).click();
  await button(join, t("travel.reviews.write")).click();
  // Publishing without a text must give a message first and leave the form open.
  await button(join, t("travel.reviews.publish")).click();
  await button(join, t("common.ok")).click();
  await join.getByPlaceholder(t("travel.reviews.experiencePlaceholder")).fill("Тишина и чай");
  await button(join, t("travel.reviews.publish")).click();
  await button(join, t("common.ok")).click();
  await expect(join.getByText("Тишина и чай")).toBeVisible();
  expect(server.core.db.get("SELECT count(*) AS count FROM yatras")).toEqual({ count: 1 });
  // The sum must agree with the 15 left to the organizer, after one fee and no further charges.
  expect(countMoney(server.core)).toBe(15);

  // A trip that only exists in the device's copy can't be joined.
  const { id: yatraId } = server.core.db.get<{ id: number }>("SELECT id FROM yatras") ?? { id: 0 };
  // The row is removed behind the app's back, so the pilgrim's device still knows a trip that the
  // server no longer has.
  server.core.db.run("DELETE FROM yatras");
  await pilgrim.open("TravelHome");
  await pilgrim.open("YatraDetail", { yatraId });
  await expect(join.getByText(t("travel.trip.notFound"))).toBeVisible();
});

test("participants can read a trip while offline, and see that it was cancelled", async ({
  person,
  server,
}) => {
  const lead = await person({ balance: 100 });
  const { user, page, open } = await person({ language: "ru" });
  // Works on the running server's own core, so what is done here takes effect for the open pages
  // without going through the forms.
  const yatras = new Yatras(server.core);
  const plan = { startDate: inDays(1), endDate: inDays(4), description: "Тишина", requirements: "" };
  const words = { title: "К озеру", costEstimate: "", maxParticipants: 1, startCity: "", endCity: "" };
  const { id: yatraId } = yatras.add(lead.user, { ...plan, ...words, routePoints: "[]" });
  // Reads the trip again for each step, because publishing, joining and deciding build on the
  // state left by the step before.
  const find = () => yatras.get(yatraId, lead.user);
  yatras.publish(find());
  yatras.join(find(), user, "");
  // Approval needs the ID of the participation, which exists after join(). The fallback of 0
  // satisfies the type and stands for no participation.
  yatras.decide(find(), yatras.participationOf(yatraId, user.ID)?.id ?? 0, "approved");

  await open("TravelHome");
  await button(page, `К озеру ${t("travel.trip.youParticipate")}`).click();
  await expect(page.getByText(t("travel.trip.youParticipate")).last()).toBeVisible();
  // Loading must have finished before the connection goes, or the copy on the device could be
  // incomplete.
  await untilQuiet(page);

  // The app restarts while offline.
  await page.route("**/api/**", (route) => route.abort());
  // The routes stop the API calls alone, so the app itself can still load. What it shows of the
  // trip has to come from the device.
  await page.reload();
  await page.waitForFunction(() => selvara.current());
  await open("TravelHome");
  await button(page, `К озеру ${t("travel.trip.youParticipate")}`).click();
  await expect(page.getByText("Тишина")).toBeVisible();
  await expect(page.getByText(t("travel.trip.youParticipate")).last()).toBeVisible();
  // Someone who already takes part must not be offered to join again, even when the server can't
  // be asked.
  await expect(button(page, t("travel.trip.join"))).toHaveCount(0);

  await page.unroute("**/api/**");
  await page.reload();
  await open("YatraDetail", { yatraId });
  await expect(page.getByText(t("travel.trip.youParticipate"))).toBeVisible();
  await untilQuiet(page);
  // While the trip is open.
  yatras.stop(find());
  // There is no reload between stop() and this check, so the news has to reach the screen that is
  // already open.
  await expect(page.getByText(t("travel.trip.cancelled"))).toBeVisible();
  await open("TravelHome");
  await button(page, `К озеру ${t("travel.publish.statuses.cancelled")}`).click();
  await expect(page.getByText(t("travel.trip.cancelled"))).toBeVisible();
  // A cancelled trip never takes place, so nothing may promise reviews after it.
  await expect(page.getByText(t("travel.reviews.reviewsAfterTrip"))).toHaveCount(0);
});
