import type { ServiceSlotDay } from "../../serviceRecords";

export interface CalendarSlotDay {
  /** 2027-01-31 */
  date: string;
  slots: CalendarSlot[];
}

export interface CalendarSlot {
  /** 18:00 */
  time: string;
  available: boolean;
}

/** The hours of the service's own clock, as the server writes them, and whether so long a session can begin then. */
export const toCalendarDays = (days: ServiceSlotDay[], durationMinutes: number): CalendarSlotDay[] =>
  days.map(({ date, slots }) => ({
    date,
    slots: slots.map(({ startTime, spotsAvailable, freeMinutes }) => ({
      time: /T(.{5})/.exec(startTime)?.[1] ?? startTime,
      available: spotsAvailable > 0 && durationMinutes <= freeMinutes,
    })),
  }));

/** The days of a month from its first one on, after as many empty places as the week has before it. Weeks begin on Sunday. */
export function listMonth(year: number, month: number): (string | undefined)[] {
  const first = new Date(Date.UTC(year, month, 1));
  const count = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  const start = first.toISOString().slice(0, 8);
  return [
    ...Array<undefined>(first.getUTCDay()).fill(undefined),
    ...Array.from({ length: count }, (_, day) => start + String(day + 1).padStart(2, "0")),
  ];
}
