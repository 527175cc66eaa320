/*
 * Tests the provider's side of services: creating one, setting its weekly hours, and accepting,
 * rejecting and completing bookings. The first test goes through the whole life of a service with
 * a provider and a client, and compares both wallets after each decision. The second interrupts
 * requests, to check that a repeated save continues the earlier one and that a form without loaded
 * data can't be saved.
 */
import type { Page } from "@playwright/test";
import { loseAnswers } from "../answers";
import { chooseDay } from "../bookingDay";
import { expect, named, type Person, t, test } from "../fixtures";

/**
 * The first match is clicked, so with several bookings in a list this acts on the top one.
 */
const press = (page: Page, name: string) =>
  page
    .getByRole("button", { name: named(name) })
    .first()
    .click();

/** Checks a dialog's message and closes it. */
async function read(page: Page, message: string) {
  // The message is awaited before the button is pressed, so that the press closes this dialog and
  // not an earlier one.
  await expect(page.getByText(message)).toBeVisible();
  await press(page, t("common.ok"));
}

const hour = 3_600_000;

/** The day after tomorrow, or Monday instead of a Sunday. */
function findDay(): Date {
  const day = new Date(Date.now() + 48 * hour);
  // The test opens Saturday in the schedule but leaves Sunday closed, so a Sunday would have no
  // times. On a Friday, 48 hours lead to Sunday and 24 more to Monday.
  return day.getDay() === 0 ? new Date(day.getTime() + 24 * hour) : day;
}

async function book({ open, page }: Person, serviceId: number, time: string) {
  await open("ServiceBooking", { serviceId });
  await chooseDay(page, findDay());
  await page.getByRole("radio", { name: time, exact: true }).click();
  await press(page, t("portal.serviceBooking.cta.confirmPay"));
  await press(page, t("portal.serviceBooking.alerts.myBookings"));
  // Waits for the list of bookings, so the money is already reserved when the function returns.
  await expect(page.getByText(t("portal.myBookings.headerSubtitle"))).toBeVisible();
}

test("a provider saves a weekly schedule, is paid for completed bookings, and refunds a rejected one", async ({
  person,
  server,
}) => {
  const provider = await person({ karmicName: "Анна" });
  const client = await person({ karmicName: "Борис", balance: 1000 });
  const { page } = provider;
  const { db, wallet } = server.core;
  const moneyOf = ({ user }: Person) => {
    const { balance, frozenBalance } = wallet.balance(user.ID);
    return [balance, frozenBalance];
  };
  // What the provider has at the start, so that the payout can be checked as a difference.
  const earned = moneyOf(provider)[0] ?? 0;

  await provider.open("MyServices");
  await press(page, t("portal.myServices.empty.cta"));
  // Saved while still empty, to see that the missing title is reported.
  await press(page, t("common.save"));
  await read(page, t("portal.createService.alerts.enterTitle"));
  await page.getByLabel(t("portal.createService.fields.serviceTitle")).fill("Разговор за чаем");
  await page.getByLabel(t("portal.createService.fields.description")).fill("Час без спешки");
  await page.getByLabel(t("portal.createService.tariffs.priceLabel")).fill("100");
  // A duration with a decimal comma must be refused with a message, not cut to 1 or read as 15.
  await page.getByLabel(t("portal.createService.tariffs.durationLabel")).fill("1,5");
  await press(page, t("common.save"));
  await read(page, t("portal.createService.alerts.enterTariffDuration", { index: 1 }));
  await page.getByLabel(t("portal.createService.tariffs.durationLabel")).fill("60");
  await press(page, t("common.save"));
  await read(page, t("portal.createService.alerts.createdText"));

  await press(page, t("portal.myServices.schedule"));
  const saturday = t("portal.serviceSchedule.days.saturday");
  await page.getByRole("tab", { name: saturday }).click();
  await page.getByRole("switch", { name: saturday }).click();
  // The button's name contains the current closing time, so this also checks that the day starts
  // out with 18:00.
  await press(page, `${t("portal.serviceSchedule.timePicker.end")}, 18:00`);
  await page.getByRole("radio", { name: "23:30" }).click();
  await press(page, t("common.save"));
  await expect(page.getByText(t("portal.serviceSchedule.alerts.draft"))).toBeVisible();
  // Searched within the dialog, since the same label may also be found on the screen behind it.
  await page
    .getByRole("dialog")
    .getByRole("button", { name: t("portal.myServices.publish") })
    .click();
  await read(page, t("portal.myServices.alerts.published"));

  const serviceId = db.get<{ id: number }>("SELECT id FROM services")?.id ?? 0;
  await book(client, serviceId, "10:00");
  await book(client, serviceId, "12:00");
  // Two bookings of 100 each: 1000 becomes 800 free and 200 frozen.
  expect(moneyOf(client)).toEqual([800, 200]);

  // The next booking is on top.
  await provider.open("IncomingBookings");
  await press(page, t("portal.incomingBookings.reject"));
  await press(page, t("portal.incomingBookings.alerts.rejectConfirm"));
  await read(page, t("portal.incomingBookings.alerts.rejected"));
  await expect(page.getByRole("button", { name: t("portal.incomingBookings.accept") })).toHaveCount(1);
  // Rejecting gives the frozen 100 back in full, and the other booking stays reserved.
  expect(moneyOf(client)).toEqual([900, 100]);
  await press(page, t("portal.incomingBookings.accept"));
  await read(page, t("portal.incomingBookings.alerts.confirmed"));
  await expect(page.getByText(t("portal.incomingBookings.empty.pending"))).toBeVisible();

  // Some days later.
  db.run("UPDATE bookings SET startsAt = startsAt - ?1, endsAt = endsAt - ?1", 120 * hour);
  // The bookings were at most three days ahead and have been moved back by five, so both are over
  // now.
  await page.getByRole("tab", { name: t("portal.bookingCard.status.confirmed") }).click();
  await expect(page.getByRole("button", { name: t("portal.incomingBookings.reject") })).toBeVisible();
  await press(page, t("portal.incomingBookings.complete"));
  await read(page, t("portal.incomingBookings.alerts.completed"));
  // Completion takes the frozen 100 from the client. The provider gets 90 of it, as a tenth is
  // kept as the fee.
  expect(moneyOf(client)).toEqual([900, 0]);
  expect(moneyOf(provider)).toEqual([earned + 90, 0]);

  // The client's list was open during all of this.
  await expect(client.page.getByText(t("portal.bookingCard.status.completed"))).toBeVisible();
  await expect(client.page.getByText(t("portal.bookingCard.status.cancelled"))).toBeVisible();
});

test("with a poor connection, an unloaded schedule isn't overwritten and no service is created twice", async ({
  person,
  server,
}) => {
  const { page, open } = await person();
  // A table's name can't be bound as a parameter in SQL, so it is put into the text; the callers
  // pass fixed names.
  const count = (table: string) => server.core.db.all(`SELECT id FROM ${table}`).length;
  await open("CreateService");
  await page.getByLabel(t("portal.createService.fields.serviceTitle")).fill("Урок");
  await page.getByLabel(t("portal.createService.fields.description")).fill("Первый");
  // Going back with unsaved input asks first, and staying must keep what was typed, as it is saved
  // below.
  await press(page, t("common.back"));
  await press(page, t("app.unsaved.stay"));

  // The service is saved, its tariff isn't.
  await loseAnswers(page, "**/tariffs", false);
  await press(page, t("common.save"));
  await press(page, t("common.ok"));
  // The service already exists from the first attempt, so this save must only add the tariff. A
  // second service would show in the counts below.
  await press(page, t("common.save"));
  await read(page, t("portal.createService.alerts.createdText"));
  expect([count("services"), count("tariffs")]).toEqual([1, 1]);

  const serviceId = server.core.db.get<{ id: number }>("SELECT id FROM services")?.id ?? 0;
  await page.route("**/schedule/weekly", (route) => route.fulfill({ status: 400, json: { error: "Нет" } }));
  await open("ServiceSchedule", { serviceId });
  await expect(page.getByText(t("app.failed"))).toBeVisible();
  // The hours haven't loaded, so saving now would replace the stored ones with whatever the empty
  // form holds.
  await expect(page.getByRole("button", { name: t("common.save") })).toBeDisabled();
  await page.unroute("**/schedule/weekly");
  // The real answer is let through again before the retry, which must be enough to bring the form
  // back without reopening the screen.
  await press(page, t("common.retry"));
  await expect(page.getByRole("switch", { name: t("portal.serviceSchedule.days.monday") })).toBeVisible();
});
