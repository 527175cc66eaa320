import { readDate } from "core/language/formats";
import type { BookableService, ServiceScheduleEntry } from "features/services";

/** A service that takes place at set dates, and when it does next. */
export interface UpcomingSeminar {
  service: BookableService;
  nextAt?: number;
}

/** The nearest start that is still to come, by the clock of this device. */
export function findNextStart(entries: ServiceScheduleEntry[], now: number): number | undefined {
  const starts = entries.map((entry) => findStart(entry, now)).filter((start) => start !== undefined);
  return starts.length > 0 ? Math.min(...starts) : undefined;
}

function findStart(entry: ServiceScheduleEntry, now: number): number | undefined {
  const { isActive, timeStart, specificDate, dayOfWeek } = entry;
  if (!isActive) return undefined;
  const [hours, minutes] = readTime(timeStart);
  if (specificDate) {
    const start = readDate(specificDate).setHours(hours, minutes, 0, 0);
    return start >= now ? start : undefined; // an unreadable date isn't either
  }
  if (dayOfWeek === undefined || !weekDays.includes(dayOfWeek)) return undefined;
  const day = new Date(now);
  day.setDate(day.getDate() + ((dayOfWeek - day.getDay() + 7) % 7));
  day.setHours(hours, minutes, 0, 0);
  if (day.getTime() < now) day.setDate(day.getDate() + 7);
  return day.getTime();
}

const weekDays = [0, 1, 2, 3, 4, 5, 6];

function readTime(time: string): [hours: number, minutes: number] {
  const [hours = "", minutes = ""] = time.split(":");
  const read = (part: string, most: number) => Math.min(Math.max(Math.trunc(Number(part)) || 0, 0), most);
  return [read(hours, 23), read(minutes, 59)];
}

/** Those with a date first, the next one on top; then the newest of the others. */
export function sortSeminars(services: BookableService[], now: number): UpcomingSeminar[] {
  return services
    .map((service) => ({ service, nextAt: findNextStart(service.schedules, now) }))
    .sort((one, other) =>
      one.nextAt === undefined && other.nextAt === undefined
        ? other.service.id - one.service.id
        : (one.nextAt ?? Infinity) - (other.nextAt ?? Infinity),
    );
}
