import type { ServiceScheduleEntry, ServiceSlotDay, ServiceWeeklySchedule } from "features/services";
import type { Core } from "../core/core";
import { listDays } from "../core/days";
import type { Zone } from "../core/zone";

const days = ["sunday", "monday", "tuesday", "wednesday", "thursday", "friday", "saturday"] as const;
const minute = 60_000;
/** The most sessions that fit into a day: one every ten minutes. */
const maxSessions = 144;
const wholeDay = 24 * 60;

interface Taken {
  service: number | null;
  startsAt: number;
  endsAt: number;
}

interface Start {
  /** Local time: "18:00". */
  time: string;
  /** How long the provider is available from then on. */
  minutes: number;
}

/** When a service's sessions start on a date ("2027-01-31"), and how many participants each can have. */
interface Sessions {
  startsOn: (day: string) => Start[];
  minutes: number;
  places: number;
  maxPerDay?: number;
}

/** Individual sessions within the provider's weekly schedule. */
export const sessionsOfWeek = (week: ServiceWeeklySchedule): Sessions => ({
  startsOn: (day) => {
    const { enabled, slots: windows = [] } = week.weeklySlots[days[weekDayOf(day)] ?? "sunday"] ?? {};
    const step = week.slotDuration + week.breakBetween;
    return (enabled ? windows : []).flatMap(({ startTime, endTime }) => {
      const [from, to] = [readMinutes(startTime), readMinutes(endTime)];
      const count = Math.max(0, Math.floor((to - from + week.breakBetween) / step));
      return Array.from({ length: Math.min(count, maxSessions) }, (_, index) => {
        const start = from + index * step;
        return { time: writeMinutes(start), minutes: to - start };
      });
    });
  },
  minutes: week.slotDuration,
  places: 1,
  maxPerDay: week.maxBookingsPerDay,
});

/** Seminars with several participants at fixed dates, independent of the provider's weekly schedule. */
export const sessionsOnDates = (dates: ServiceScheduleEntry[], minutes: number): Sessions => ({
  startsOn: (day) => {
    const onThatDay = dates.filter(
      ({ isActive, specificDate, dayOfWeek }) =>
        isActive && (specificDate ? specificDate === day : dayOfWeek === weekDayOf(day)),
    );
    const times = onThatDay.map(({ timeStart }) => timeStart).sort();
    return times.map((time) => ({ time, minutes: wholeDay }));
  },
  minutes,
  places: 100,
});

/** The bookable times of each date from the first to the last. */
export function findHours(
  service: number,
  { startsOn, minutes, places, maxPerDay }: Sessions,
  taken: Taken[],
  zone: Zone,
  now: number,
  [first, last]: [string, string],
): ServiceSlotDay[] {
  const found: ServiceSlotDay[] = [];
  const bookedDays = taken
    .filter((booking) => booking.service === service)
    .map(({ startsAt }) => zone.day(startsAt));
  for (const day of listDays(first, last)) {
    const isFull = !!maxPerDay && bookedDays.filter((booked) => booked === day).length >= maxPerDay;
    const starts = new Map(startsOn(day).map((start) => [start.time, start.minutes]));
    const slots = [...starts].slice(0, maxSessions).flatMap(([time, present]) => {
      const startTime = `${day}T${time}:00`;
      const startsAt = zone.read(startTime);
      // Summer time skips an hour, which has no valid local time.
      if (startsAt <= now || zone.write(startsAt) !== startTime) return [];
      const [guests, others] = splitGuests(service, startsAt, taken);
      const freeMinutes = Math.min(present, countFree(startsAt, others));
      const isFree = !isFull && freeMinutes >= minutes;
      return [{ startTime, spotsAvailable: isFree ? Math.max(0, places - guests.length) : 0, freeMinutes }];
    });
    if (slots.length > 0) found.push({ date: day, slots });
  }
  return found;
}

/** Minutes until the next booking; 0 during one. */
function countFree(startsAt: number, taken: Taken[]): number {
  const ahead = taken.filter(({ endsAt }) => endsAt > startsAt);
  return Math.max(0, Math.min(...ahead.map((next) => (next.startsAt - startsAt) / minute)));
}

/** Separates the participants of the same session from all other bookings. */
function splitGuests(service: number, startsAt: number, taken: Taken[]): [Taken[], Taken[]] {
  const isGuest = (other: Taken) => other.service === service && other.startsAt === startsAt;
  return [taken.filter(isGuest), taken.filter((other) => !isGuest(other))];
}

/** All bookings of the provider, across their services, because they can't hold two sessions at once. */
export function findTaken({ db }: Core, provider: number): Taken[] {
  return db.all(
    "SELECT service, startsAt, endsAt FROM bookings WHERE provider = ? AND status IN ('pending', 'confirmed')",
    provider,
  );
}

const weekDayOf = (day: string) => new Date(day).getUTCDay();

function readMinutes(time: string): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
}

function writeMinutes(minutes: number): string {
  const two = (number: number) => String(number).padStart(2, "0");
  return `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
}
