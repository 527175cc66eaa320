import { writeDay } from "core/language/formats";
import type { TextKey } from "core/language/useTranslation";
import type { EkadashiCalendarEvent } from "./ekadashiRecords";

/** Above the columns of a month. */
export const weekdayKeys = (["mon", "tue", "wed", "thu", "fri", "sat", "sun"] as const).map(
  (day) => `portal.serviceCalendar.days.${day}` satisfies TextKey,
);

/** The month of a date: "2027-01". */
export const buildMonthKey = (date: Date): string => writeDay(date).slice(0, 7);

/** From the 31st of January one month on is February. */
export const moveMonth = (date: Date, by: 1 | -1): Date =>
  new Date(date.getFullYear(), date.getMonth() + by, 1);

/** The days of a month, seven to a row from Monday on, with blanks before the first. */
export function getCalendarGridDays(date: Date): (number | undefined)[] {
  const [year, month] = [date.getFullYear(), date.getMonth()];
  const blanks = (new Date(year, month, 1).getDay() + 6) % 7;
  const length = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: blanks + length }, (_, index) =>
    index < blanks ? undefined : index - blanks + 1,
  );
}

/** A day of the shown month, as records write it: "2027-01-05". */
export const writeCell = (month: Date, day: number): string =>
  writeDay(new Date(month.getFullYear(), month.getMonth(), day));

/** What is kept on a day, the most important first. */
export function findCalendarEventsForCell(
  events: readonly EkadashiCalendarEvent[],
  month: Date,
  day?: number,
): EkadashiCalendarEvent[] {
  if (day === undefined) return [];
  const date = writeCell(month, day);
  return events
    .filter((event) => event.date === date)
    .sort((one, other) => one.priority - other.priority || one.title.localeCompare(other.title));
}
