/*
 * Words a number of minutes as a short duration, and compares a booking's wall times, read in its
 * own timezone, with a `now` in milliseconds. Both comparisons are strict, so from start to end,
 * inclusive, a booking is neither ahead nor past.
 */
import type { Language } from "core/language/languages";
import { readWallTime } from "core/language/wallTime";
import type { Booking } from "./bookingRecords";

const hour = 3_600_000;
const units: Record<Language, [hour: string, minute: string]> = {
  en: ["hr", "min"],
  ru: ["ч", "мин"],
  hi: ["घं॰", "मि॰"],
};

/** Such as "1 hr 30 min". */
export function formatDuration(minutes: number, language: Language): string {
  const [hourUnit, minuteUnit] = units[language];
  const [hours, rest] = [Math.floor(minutes / 60), minutes % 60];
  // Zero hours are left out, and zero minutes only when there are hours: 125 gives 2 and 5, 60
  // gives "1 hr", and 0 still gives "0 min".
  const parts = [hours > 0 && `${hours} ${hourUnit}`, (rest > 0 || hours === 0) && `${rest} ${minuteUnit}`];
  return parts.filter(Boolean).join(" ");
}

type Times = Pick<Booking, "scheduledAt" | "endAt" | "timezone">;

/** Take `now` from `useNow`. A booking with unreadable times is neither past, upcoming nor soon. */
export const isBookingPast = ({ endAt, timezone }: Times, now: number): boolean =>
  readWallTime(endAt, timezone) < now;

export const isBookingAhead = ({ scheduledAt, timezone }: Times, now: number): boolean =>
  readWallTime(scheduledAt, timezone) > now;

/** Starts within an hour. */
export const isBookingStartingSoon = (booking: Times, now: number): boolean =>
  isBookingAhead(booking, now) && readWallTime(booking.scheduledAt, booking.timezone) - now <= hour;
