import type { ServiceSlotDay, ServiceWeeklySchedule } from "features/services";
import type { Core } from "../core/core";
import type { Zone } from "../core/zone";

const days = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"] as const;
const minute = 60_000;

export interface Taken {
  service: number | null;
  startsAt: number;
  endsAt: number;
}

/**
 * The hours that the week of a service gives on each day from the first to the last, both in the form "2027-01-31". So many
 * people can come at the same time as `places` says.
 */
export function findHours(
  service: number,
  week: ServiceWeeklySchedule,
  taken: Taken[],
  zone: Zone,
  now: number,
  [first, last]: [string, string],
  places = 1,
): ServiceSlotDay[] {
  const { weeklySlots, slotDuration, breakBetween, maxBookingsPerDay } = week;
  const found: ServiceSlotDay[] = [];
  for (let day = first; day <= last; day = dayAfter(day)) {
    const { enabled, slots: windows } = weeklySlots[days[new Date(day).getUTCDay()] ?? "sunday"] ?? {};
    if (!enabled || !windows) continue;
    const onThatDay = taken.filter(
      (booking) => booking.service === service && zone.write(booking.startsAt).startsWith(day),
    );
    const isFull = !!maxBookingsPerDay && onThatDay.length >= maxBookingsPerDay;
    const starts = windows.flatMap(({ startTime, endTime }) => {
      const [from, to] = [readMinutes(startTime), readMinutes(endTime)];
      const count = Math.max(0, Math.floor((to - from + breakBetween) / (slotDuration + breakBetween)));
      return Array.from({ length: count }, (_, index) => from + index * (slotDuration + breakBetween));
    });
    const slots = starts.flatMap((start) => {
      const startTime = `${day}T${writeMinutes(start)}:00`;
      const startsAt = zone.read(startTime);
      if (startsAt <= now) return [];
      const [guests, others] = splitGuests(service, startsAt, taken);
      const isFree = !isFull && isFreeFrom(startsAt, startsAt + slotDuration * minute, others);
      return [{ startTime, spotsAvailable: isFree ? Math.max(0, places - guests.length) : 0 }];
    });
    if (slots.length > 0) found.push({ date: day, slots });
  }
  return found;
}

export const isFreeFrom = (startsAt: number, endsAt: number, taken: Taken[]): boolean =>
  !taken.some((other) => other.startsAt < endsAt && startsAt < other.endsAt);

/** Those who come to the very same session, and everything else that has been promised. */
export function splitGuests(service: number, startsAt: number, taken: Taken[]): [Taken[], Taken[]] {
  const isGuest = (other: Taken) => other.service === service && other.startsAt === startsAt;
  return [taken.filter(isGuest), taken.filter((other) => !isGuest(other))];
}

/** What has been promised to anybody: nobody can hold two sessions at once. */
export function findTaken({ db }: Core, provider: number): Taken[] {
  return db.all(
    "SELECT service, startsAt, endsAt FROM bookings WHERE provider = ? AND status IN ('pending', 'confirmed')",
    provider,
  );
}

export function dayAfter(day: string, days = 1): string {
  return new Date(Date.parse(day) + days * 24 * 60 * minute).toISOString().slice(0, 10);
}

function readMinutes(time: string): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
}

function writeMinutes(minutes: number): string {
  const two = (number: number) => String(number).padStart(2, "0");
  return `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
}
