/*
 * Tests the client's side of booking a service, mainly what happens to the money when something
 * goes wrong on the way. Most tests let chooseHour lead to the last step, then change something
 * behind the open page: another client takes the time, the price rises, the service is paused, or
 * the answer is lost. After that they confirm, and compare what the page says with the wallet and
 * the database on the server. A booked price is frozen at first, so a balance has a free part and
 * a frozen one.
 */
import type { Page } from "@playwright/test";
import { declineSecond, loseAnswer } from "../answers";
import { chooseDay } from "../bookingDay";
import { expect, named, type Person, t, test } from "../fixtures";

// The tests book services that they don't create themselves, so they depend on the data of this
// scene.
test.use({ scene: "community" });

const press = (page: Page, name: string) => page.getByRole("button", { name: named(name) }).click();

/** Goes from the catalogue to the last step before payment, with the time selected. */
async function chooseHour({ open, page }: Person, service: string, time: string) {
  await open("ServicesHome");
  await page.getByPlaceholder(t("portal.servicesHome.searchPlaceholder")).fill(service);
  // Waits until the search has left a single service; before that, the click below could match
  // several.
  await expect(page.getByText(service).filter({ visible: true })).toHaveCount(1);
  await page.getByRole("button", { name: service }).click();
  await press(page, t("portal.serviceDetail.book"));

  // The helper returns the day as text, which the summary must then repeat.
  const date = await chooseDay(page, new Date(Date.now() + 4 * 24 * 3_600_000));
  await page.getByRole("radio", { name: time, exact: true }).click();
  await expect(page.getByText(t("portal.serviceBooking.review.title"))).toBeVisible();
  await expect(page.getByText(date)).toBeVisible();
}

const confirm = ({ page }: Person) => press(page, t("portal.serviceBooking.cta.confirmPay"));

test("of two clients who choose the same time, one gets it; the other isn't charged and books the next, at the price shown", async ({
  person,
  server,
}) => {
  const [anna, boris] = [await person({ balance: 200 }), await person({ balance: 200 })];
  // Both clients reach the last step before either pays, so the second one's page still offers a
  // time that is about to be taken.
  for (const one of [anna, boris]) await chooseHour(one, "Questions on the Bhagavad-gita", "18:00");
  const balanceOf = ({ user }: Person) => server.core.wallet.balance(user.ID);

  await confirm(anna);
  await expect(
    anna.page.getByRole("dialog", { name: t("portal.serviceBooking.alerts.bookedTitle") }),
  ).toContainText("60 QMX");
  await confirm(boris);
  await expect(boris.page.getByText("Это время уже занято")).toBeVisible();
  // The refused client has nothing frozen. Anna's price of 60 is only set aside: 200 becomes 140
  // free and 60 frozen.
  expect(balanceOf(boris)).toMatchObject({ balance: 200, frozenBalance: 0 });
  expect(balanceOf(anna)).toMatchObject({ balance: 140, frozenBalance: 60 });

  await press(boris.page, t("common.ok"));
  // Closing the message isn't enough: the page must also have learned that this time is gone.
  await expect(boris.page.getByRole("radio", { name: "18:00", exact: true })).toBeDisabled();
  await boris.page.getByRole("radio", { name: "19:00", exact: true }).click();
  // The price changes after Boris's page has shown the old one, so his next confirmation is for an
  // amount that is no longer right.
  server.core.db.run("UPDATE tariffs SET price = 90");
  await confirm(boris);
  await expect(boris.page.getByText(t("wallet.payment.newPrice", { price: "90 QMX" }))).toBeVisible();
  await press(boris.page, t("common.cancel"));
  // Declining the new price costs nothing, but the page now shows it in all three places.
  await expect(boris.page.getByText("90 ₵", { exact: true })).toHaveCount(3);
  expect(balanceOf(boris)).toMatchObject({ balance: 200, frozenBalance: 0 });
  // This time the page shows 90 before he confirms, so it is charged without another question: 200
  // - 90 = 110.
  await confirm(boris);
  await expect(boris.page.getByText(t("portal.serviceBooking.alerts.bookedTitle"))).toBeVisible();
  expect(balanceOf(boris)).toMatchObject({ balance: 110, frozenBalance: 90 });
});

test("a service that is paused during the booking no longer offers the payment", async ({
  person,
  server,
}) => {
  const anna = await person({ balance: 200 });
  await chooseHour(anna, "Questions on the Bhagavad-gita", "18:00");
  // Changed directly in the database, so that the open page finds out only when it tries to pay.
  server.core.db.run("UPDATE services SET status = 'paused'");
  await confirm(anna);
  await expect(anna.page.getByText("Этой услуги больше нет")).toBeVisible();
  await press(anna.page, t("common.ok"));
  await expect(
    anna.page.getByRole("button", { name: t("portal.serviceBooking.cta.confirmPay") }),
  ).toHaveCount(0);
});

test("leaving during the payment is prevented, and the confirmation is shown", async ({ person }) => {
  const anna = await person({ balance: 200 });
  const { page } = anna;
  await chooseHour(anna, "Questions on the Bhagavad-gita", "18:00");
  // A promise runs its function at once, so goOn already holds the real resolve when it is called.
  // The empty function is only there to give the variable a value from the start.
  let goOn = () => {};
  const pause = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // Holds the booking request until goOn is called, so that the step back surely happens during
  // the payment.
  await page.route("**/book", async (route) => {
    await pause;
    await route.continue();
  });
  await confirm(anna);
  await page.goBack();
  await expect(page.getByText(t("app.sending.title"))).toBeVisible();
  goOn();
  await expect(page.getByText(t("portal.serviceBooking.alerts.bookedTitle"))).toBeVisible();
  await press(page, t("common.ok"));
  // The step back wasn't lost entirely to the payment: closing the confirmation leads out of the
  // booking, to the service.
  await page.waitForFunction(() => selvara.current() === "ServiceDetail");
});

test.describe("in another timezone", () => {
  test.use({ timezoneId: "Asia/Kolkata" });

  test("a lost answer doesn't charge twice, and the time is converted correctly", async ({
    person,
    server,
  }) => {
    const vera = await person({ balance: 100, bonusBalance: 100 });
    await chooseHour(vera, "Личная консультация", "18:00");
    // 18:00 at GMT+3 is 15:00 in UTC, and India is five and a half hours ahead of that, so the
    // client's own time is 20:30.
    await expect(vera.page.getByText("18:00 (GMT+3)").first()).toBeVisible();
    await expect(vera.page.getByText("20:30")).toBeVisible();

    await loseAnswer(vera.page, "**/book");
    await confirm(vera);
    await expect(vera.page.getByText(t("app.again.unanswered"))).toBeVisible();
    await press(vera.page, t("common.ok"));
    // The first attempt was booked although its answer never came. The repeated one therefore
    // leads to the question whether a second booking is wanted, which is declined.
    await confirm(vera);
    await declineSecond(vera.page, t("portal.serviceBooking.alerts.secondTitle"));
    // The bonus pays 36 of 120, leaving 64, and the balance pays the other 84, leaving 16. A
    // double charge would show in both numbers.
    const { balance, bonusBalance } = server.core.wallet.balance(vera.user.ID);
    expect({ balance, bonusBalance }).toEqual({ balance: 16, bonusBalance: 64 }); // The price is 120, of which the bonus balance pays 30 %.
    const [bookings] = server.core.db.all(
      "SELECT count(*) AS count FROM bookings WHERE client = ?",
      vera.user.ID,
    );
    expect(bookings).toEqual({ count: 1 });
  });
});

test.describe("on a small phone", () => {
  test.use({ viewport: { width: 360, height: 640 } });

  test("selecting a day shows its times, a package is described, and a confirmed booking links to the meeting", async ({
    person,
    server,
  }) => {
    const { page, open } = await person({ balance: 60 });
    const { db } = server.core;
    // If no service is found, the number becomes 0 and the updates below change nothing, so the
    // test fails later on the missing package.
    const { id = 0 } =
      db.get<{ id: number }>("SELECT id FROM services WHERE offer ->> 'title' LIKE 'Questions on%'") ?? {};
    // The link is stored without a scheme on purpose; the last check expects the app to open it
    // with https.
    db.run(
      "UPDATE services SET offer = json_set(offer, '$.channelLink', 'meet.example/gita') WHERE id = ?",
      id,
    );
    db.run("UPDATE tariffs SET sessionsCount = 4 WHERE service = ?", id);

    await open("ServiceBooking", { serviceId: id });
    await chooseDay(page, new Date(Date.now() + 4 * 24 * 3_600_000));
    const hour = page.getByRole("radio", { name: /^\d\d:00$/ }).first();
    // Checked before the click, because Playwright scrolls an element into view by itself when
    // clicking and would hide that the times were off the screen.
    await expect(hour).toBeInViewport({ ratio: 1 });
    await hour.click();
    await expect(page.getByText(t("portal.serviceBooking.review.package", { count: 4 }))).toBeVisible();
    await press(page, t("portal.serviceBooking.cta.confirmPay"));
    // The balance of 60 is exactly the price, so it falls to 0, and this must not count as too
    // little money.
    await expect(page.getByLabel(`${t("wallet.title")}, 0 QMX`).filter({ visible: true })).toHaveCount(1);
    await expect(page.getByText(t("wallet.shortage.ask"))).toHaveCount(0);
    await press(page, t("portal.serviceBooking.alerts.myBookings"));
    const meet = page.getByRole("button", { name: t("portal.bookingCard.meet") });
    // Seeing the chat button first proves that the booking has loaded. Otherwise the missing
    // meeting link could just mean an empty list.
    await expect(page.getByRole("button", { name: t("portal.bookingCard.chat") })).toBeVisible();
    await expect(meet).toHaveCount(0);

    db.run("UPDATE bookings SET status = 'confirmed' WHERE service = ?", id);
    // The status was changed in the database, so the list is left and opened again to load it.
    await open("Wallet");
    await open("MyBookings");
    await expect(meet).toBeVisible();
    await press(page, t("portal.bookingCard.chat"));
    await page.waitForFunction(() => globalThis.selvara.current() === "RoomChat"); // the list has a button with the same name
    // The wait begins before the click, or a quick request could be missed. It covers the whole
    // context, so a link that opens in a new tab is caught too.
    const opened = page.context().waitForEvent("request", (request) => request.isNavigationRequest());
    await meet.filter({ visible: true }).click();
    expect((await opened).url()).toBe("https://meet.example/gita");
  });
});
