/*
 * Follows a seminar from its creation to the payout, with a broadcast on the way. The preacher's
 * side is set up through the API, while the follower does everything in her own page. Each step
 * relies on the one before: following, the broadcast, the booking, its acceptance and its
 * completion. The sum of all money is compared twice, once while the payment is only reserved and
 * once after the platform has taken its fee.
 */
import type { Page } from "@playwright/test";
import { visit } from "../../server/testing/visitor";
import { chooseDay } from "../bookingDay";
import { expect, named, type Person, t, test } from "../fixtures";
import { countMoney } from "../money";
import { followNotice } from "../notices";

const sadhu = "portal.channelDetailsSadhu";
const hour = 3_600_000;

/**
 * Of several visible matches the last is clicked, because a click on more than one match would
 * fail. The exact option applies only to text; Playwright ignores it for a regular expression.
 */
const press = (page: Page, name: string | RegExp) =>
  page.getByRole("button", { name, exact: true }).filter({ visible: true }).last().click();
const shown = (page: Page, text: string | RegExp) => page.getByText(text).filter({ visible: true }).first();

/** Far ahead, as usual for seminars. */
const seminarDay = new Date(Date.now() + 40 * 24 * hour);

/**
 * Starts on the channel page and ends at the list of bookings. It needs a published seminar with a
 * time at 19:00 on seminarDay.
 */
async function bookSeat({ page }: Person) {
  const seminars = t(`${sadhu}.tabs.seminars`);
  await press(page, seminars);
  await press(page, named(t(`${sadhu}.seminars.book`)));
  // The next screen has a button with the same name.
  await expect(page.getByRole("button", { name: seminars }).filter({ visible: true })).toHaveCount(0);
  await press(page, t("portal.serviceDetail.book"));
  await chooseDay(page, seminarDay);
  await page.getByRole("radio", { name: "19:00", exact: true }).click();
  await press(page, t("portal.serviceBooking.cta.confirmPay"));
  await press(page, t("portal.serviceBooking.alerts.myBookings"));
}

test("a follower joins a preacher's broadcast and seminar, and the payment arrives", async ({
  person,
  server,
}) => {
  const boris = await person({ karmicName: "Борис", language: "ru" });
  const anna = await person({ karmicName: "Анна", language: "ru", balance: 100 });
  const desk = visit(server, server.core.sessions.open(boris.user.ID, "desk").accessToken);
  const about = { title: "Вечера на крыше", description: "Каждый день в семь", isPublic: true };
  const channelId: number = (await desk.post("/channels", about)).body.ID;
  // The formats are sent as JSON text, not as an array.
  const seminar = { title: "Глава за вечер", formats: '["event","group"]', scheduleType: "fixed" };
  const serviceId: number = (await desk.post("/services", seminar)).body.id;
  const seat = { name: "Место", price: 40, durationMinutes: 60, isDefault: true };
  await desk.post(`/services/${serviceId}/tariffs`, seat);
  // The Swedish locale writes a date as year-month-day in local time. toISOString would give the
  // day in UTC, which can be a different one around midnight.
  const date = { isActive: true, timeStart: "19:00", specificDate: seminarDay.toLocaleDateString("sv") };
  await desk.post(`/services/${serviceId}/schedule`, date);
  // Published last, when the price and the date are in place.
  await desk.post(`/services/${serviceId}/publish`, {});
  const live = `/channels/${channelId}/live`;
  const { id } = (await desk.post(live, { title: "Вопросы и ответы" })).body;

  await anna.open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  await anna.page.getByRole("switch", { name: t(`${sadhu}.follow`) }).click();
  // The switch changes optimistically, before the server responds.
  const countFollowers = () => server.core.db.all("SELECT 1 FROM channel_followers").length;
  await expect.poll(countFollowers).toBe(1);
  // The broadcast starts only after the follower is stored, because the next step waits for a
  // notice on her page.
  await desk.post(`${live}/${id}/start`, {});
  await followNotice(anna.page, { name: about.title });
  await press(anna.page, t(`${sadhu}.hero.watchLive`));
  await anna.page.waitForFunction(() => selvara.current() === "RoomChat");
  await anna.open("ChannelDetails", { channelId, source: "sadhu_sanga" });
  await bookSeat(anna);
  // The booking moves Anna's 100 but doesn't spend any of it, so the sum is unchanged.
  expect(countMoney(server.core)).toBe(100);

  await followNotice(boris.page, "New booking");
  await press(boris.page, named(t("portal.incomingBookings.accept")));
  await press(boris.page, t("common.ok"));
  await followNotice(anna.page, "Your booking is confirmed");
  await expect(shown(anna.page, t("portal.bookingCard.status.confirmed"))).toBeVisible();
  await expect(shown(anna.page, "19:00")).toBeVisible();

  // After the seminar.
  server.core.db.run("UPDATE bookings SET startsAt = startsAt - ?1, endsAt = endsAt - ?1", 42 * 24 * hour);
  // The seminar was 40 days ahead and has been moved back by 42, so it now lies about two days in
  // the past when the preacher completes it.
  await boris.page.getByRole("tab", { name: t("portal.bookingCard.status.confirmed") }).click();
  await press(boris.page, named(t("portal.incomingBookings.complete")));
  await press(boris.page, t("common.ok"));
  // The seat costs 40. Anna keeps 100 - 40 = 60, and Boris receives 40 less 10 %, which is 36.
  for (const [{ open, page }, total] of [
    [boris, 36],
    [anna, 60],
  ] as const) {
    await open("Wallet");
    await expect(shown(page, `${t("wallet.total")}: ${total}`)).toBeVisible();
  }
  expect(countMoney(server.core)).toBe(96); // minus the platform's fee of 10 %
});
