import { readWallTime, writeWallTime } from "core/language/wallTime";
import type { BookableService, ServiceScheduleEntry } from "./serviceRecords";

/** A service that takes place at set dates, and when it does next. Its hours are those of the service's own clock. */
export interface UpcomingSeminar {
  service: BookableService;
  nextAt?: number;
}

type Dates = Pick<BookableService, "schedules" | "timezone">;

/** The nearest start that is still to come. */
export function findNextStart({ schedules, timezone }: Dates, now: number): number | undefined {
  const today = writeWallTime(now, timezone).slice(0, 10);
  const starts = schedules
    .flatMap((entry) => listDays(entry, today).map((day) => `${day}T${readTime(entry.timeStart)}`))
    .map((wall) => readWallTime(wall, timezone))
    .filter((start) => start >= now); // a day that nobody can read isn't either
  return starts.length > 0 ? Math.min(...starts) : undefined;
}

/** Its own day; or that of this week and of the next one, since today's hour may have passed. */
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
  const read = (part: string, most: number) => Math.min(Math.max(Math.trunc(Number(part)) || 0, 0), most);
  return [read(hours, 23), read(minutes, 59)].map((part) => String(part).padStart(2, "0")).join(":");
}

/** Those with a date first, the next one on top; then the newest of the others. */
export function sortSeminars(services: BookableService[], now: number): UpcomingSeminar[] {
  return services
    .map((service) => ({ service, nextAt: findNextStart(service, now) }))
    .sort((one, other) =>
      one.nextAt === undefined && other.nextAt === undefined
        ? other.service.id - one.service.id
        : (one.nextAt ?? Infinity) - (other.nextAt ?? Infinity),
    );
}
