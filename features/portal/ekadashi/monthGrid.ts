import { writeDay } from "core/language/formats";
import type { TextKey } from "core/language/useTranslation";
import type { EkadashiCalendarEvent } from "./ekadashiRecords";

/** Column headers of the month grid. */
export const weekdayKeys = (["mon", "tue", "wed", "thu", "fri", "sat", "sun"] as const).map(
  (day) => `portal.serviceCalendar.days.${day}` satisfies TextKey,
);

/** The month of a date: "2027-01". */
export const buildMonthKey = (date: Date): string => writeDay(date).slice(0, 7);

/** Returns the first day of the next or previous month: one month after January 31 is February. */
export const moveMonth = (date: Date, by: 1 | -1): Date =>
  new Date(date.getFullYear(), date.getMonth() + by, 1);

/** Days of the month for a grid with seven columns, Monday first. Starts with blanks for the days before the 1st. */
export function getCalendarGridDays(date: Date): (number | undefined)[] {
  const [year, month] = [date.getFullYear(), date.getMonth()];
  const blanks = (new Date(year, month, 1).getDay() + 6) % 7;
  const length = new Date(year, month + 1, 0).getDate();
  return Array.from({ length: blanks + length }, (_, index) =>
    index < blanks ? undefined : index - blanks + 1,
  );
}

/** A day of the shown month in the form of the records: "2027-01-05". */
export const writeCell = (month: Date, day: number): string =>
  writeDay(new Date(month.getFullYear(), month.getMonth(), day));

/** Events of a day, by priority. */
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
