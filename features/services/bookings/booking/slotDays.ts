import type { ServiceSlotDay } from "../../serviceRecords";

export interface CalendarSlotDay {
  /** Such as 2027-01-31. */
  date: string;
  slots: CalendarSlot[];
}

export interface CalendarSlot {
  /** Such as 18:00. */
  time: string;
  available: boolean;
}

/**
 * Converts the server's slots, which are in the service's timezone. A time is available if a session of this length
 * fits.
 */
export const toCalendarDays = (days: ServiceSlotDay[], durationMinutes: number): CalendarSlotDay[] =>
  days.map(({ date, slots }) => ({
    date,
    slots: slots.map(({ startTime, spotsAvailable, freeMinutes }) => ({
      time: /T(.{5})/.exec(startTime)?.[1] ?? startTime,
      available: spotsAvailable > 0 && durationMinutes <= freeMinutes,
    })),
  }));

/** Days of a month, preceded by empty cells for the days of the week before the first. Weeks start on Sunday. */
export function listMonth(year: number, month: number): (string | undefined)[] {
  const first = new Date(Date.UTC(year, month, 1));
  const count = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  const start = first.toISOString().slice(0, 8);
  return [
    ...Array<undefined>(first.getUTCDay()).fill(undefined),
    ...Array.from({ length: count }, (_, day) => start + String(day + 1).padStart(2, "0")),
  ];
}
