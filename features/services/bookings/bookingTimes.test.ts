/*
 * Pins the texts of durations in all three languages, and what the three time checks answer around
 * a booking's start and end. The clock is passed in as `now`, so no timers need faking.
 */
import type { Language } from "core/language/languages";
import { formatDuration, isBookingAhead, isBookingPast, isBookingStartingSoon } from "./bookingTimes";

test.each<[number, Language, string]>([
  [45, "en", "45 min"],
  [60, "en", "1 hr"],
  [90, "ru", "1 ч 30 мин"],
  [125, "hi", "2 घं॰ 5 मि॰"],
  [0, "ru", "0 мин"],
])("%d minutes in %s", (minutes, language, text) => {
  expect(formatDuration(minutes, language)).toBe(text);
});

// From 18:00 to 19:00 in Moscow, whatever the timezone of the test run.
const booking = {
  scheduledAt: "2027-01-31T18:00:00",
  endAt: "2027-01-31T19:00:00",
  timezone: "Europe/Moscow",
};

// Each row sits on a limit or a minute from it. At 17:00 exactly one hour is left, which still
// counts as soon, while at 19:00 the booking has ended but isn't past yet.
test.each([
  ["16:59", { soon: false, ahead: true, past: false }],
  ["17:00", { soon: true, ahead: true, past: false }],
  ["18:00", { soon: false, ahead: false, past: false }],
  ["19:00", { soon: false, ahead: false, past: false }],
  ["19:01", { soon: false, ahead: false, past: true }],
])("at %s", (time, { soon, ahead, past }) => {
  const now = Date.parse(`2027-01-31T${time}:00+03:00`);
  expect(isBookingStartingSoon(booking, now)).toBe(soon);
  expect(isBookingAhead(booking, now)).toBe(ahead);
  expect(isBookingPast(booking, now)).toBe(past);
  const unreadable = { ...booking, scheduledAt: "", endAt: "" };
  expect([isBookingAhead(unreadable, now), isBookingPast(unreadable, now)]).toEqual([false, false]);
});
