import { readWallTime, writeWallTime } from "core/language/wallTime";
import type { BookableService, ServiceScheduleEntry } from "./serviceRecords";

/** A service with fixed dates, and its next start. Schedules are in the service's timezone. */
export interface UpcomingSeminar {
  service: BookableService;
  nextAt?: number;
}

type Dates = Pick<BookableService, "schedules" | "timezone">;

/** The next start after `now`. */
export function findNextStart({ schedules, timezone }: Dates, now: number): number | undefined {
  const today = writeWallTime(now, timezone).slice(0, 10);
  const starts = schedules
    .flatMap((entry) => listDays(entry, today).map((day) => `${day}T${readTime(entry.timeStart)}`))
    .map((wall) => readWallTime(wall, timezone))
    .filter((start) => start >= now); // also drops invalid dates, which are NaN
  return starts.length > 0 ? Math.min(...starts) : undefined;
}

/**
 * The entry's own date. For a weekly entry, the date in this week and in the next, since today's start may have
 * passed.
 */
function listDays({ isActive, specificDate, dayOfWeek }: ServiceScheduleEntry, today: string): string[] {
  if (!isActive) return [];
  if (specificDate) return [specificDate.slice(0, 10)];
  if (dayOfWeek === undefined || !weekDays.includes(dayOfWeek)) return [];
  const ahead = (dayOfWeek - new Date(today).getUTCDay() + 7) % 7;
  return [ahead, ahead + 7].map((days) =>
    new Date(Date.parse(today) + days * 24 * 3_600_000).toISOString().slice(0, 10),
  );
}

const weekDays = [0, 1, 2, 3, 4, 5, 6];

function readTime(time: string): string {
  const [hours = "", minutes = ""] = time.split(":");
  const read = (part: string, max: number) => Math.min(Math.max(Math.trunc(Number(part)) || 0, 0), max);
  return [read(hours, 23), read(minutes, 59)].map((part) => String(part).padStart(2, "0")).join(":");
}

/** Services with a date first, soonest on top, then the newest of the others. */
export function sortSeminars(services: BookableService[], now: number): UpcomingSeminar[] {
  return services
    .map((service) => ({ service, nextAt: findNextStart(service, now) }))
    .sort((one, other) =>
      one.nextAt === undefined && other.nextAt === undefined
        ? other.service.id - one.service.id
        : (one.nextAt ?? Infinity) - (other.nextAt ?? Infinity),
    );
}
