/*
 * Checks `isInTab` at one fixed moment, with one-hour bookings placed before or after it. The
 * table pairs tabs with start times and statuses, and the last test covers empty times.
 */
import type { Booking, BookingStatus } from "../bookingRecords";
import { type BookingTab, isInTab } from "./bookingTabs";

const hour = 3_600_000;
const now = Date.parse("2027-01-31T12:00:00+03:00");

/** A one-hour booking that starts in the given number of hours. */
function bookingIn(hours: number, status: BookingStatus) {
  // `toISOString` writes UTC, so three hours are added first to get Moscow's wall clock, and the
  // slice drops the milliseconds and the "Z". One hour after `now` becomes "2027-01-31T13:00:00".
  const write = (at: number) => new Date(at + 3 * hour).toISOString().slice(0, 19);
  const startsAt = now + hours * hour;
  const times = { scheduledAt: write(startsAt), endAt: write(startsAt + hour), timezone: "Europe/Moscow" };
  return { status, ...times } as Booking;
}

// At -0.5 the booking is under way, so it is neither upcoming nor past; at -2 it ended an hour
// ago.
test.each<[BookingTab, number, BookingStatus, boolean]>([
  ["upcoming", 1, "pending", true],
  ["upcoming", 1, "confirmed", true],
  ["upcoming", -0.5, "confirmed", false],
  ["upcoming", 1, "cancelled", false],
  ["past", -2, "confirmed", true],
  ["past", -0.5, "confirmed", false],
  ["past", 1, "completed", true],
  ["past", -2, "pending", false],
  ["all", -2, "no_show", true],
])("tab %s, starting in %d hours, %s: %s", (tab, hours, status, isThere) => {
  expect(isInTab(tab, bookingIn(hours, status), now)).toBe(isThere);
});

test("a booking with an unreadable time is in neither the upcoming nor the past tab", () => {
  const timeless = { status: "confirmed", scheduledAt: "", endAt: "", timezone: "" } as Booking;
  expect([isInTab("upcoming", timeless, now), isInTab("past", timeless, now)]).toEqual([false, false]);
});
