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

/** The hours of the service's own clock, as the server writes them. A long session needs the hours after its start too. */
export const toCalendarDays = (days: ServiceSlotDay[], durationMinutes: number): CalendarSlotDay[] =>
  days.map(({ date, slots }) => {
    const hours = slots.map(({ startTime, spotsAvailable }) => ({
      time: /T(.{5})/.exec(startTime)?.[1] ?? startTime,
      isFree: spotsAvailable > 0,
    }));
    const isInTheWay = (from: string, other: string) =>
      other >= from && readMinutes(other) < readMinutes(from) + durationMinutes;
    return {
      date,
      slots: hours.map(({ time }) => ({
        time,
        available: hours.every((other) => other.isFree || !isInTheWay(time, other.time)),
      })),
    };
  });

function readMinutes(time: string): number {
  const [hours = 0, minutes = 0] = time.split(":").map(Number);
  return hours * 60 + minutes;
}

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
