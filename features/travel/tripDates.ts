import { getFormat, readDate } from "core/language/formats";
import type { Language } from "core/language/languages";

const day = 86_400_000;

/**
 * Formats dates as "5 янв.", "1-14 нояб.", "Nov 1-14" or "28 окт. - 3 нояб.", with the years if they differ.
 * Unreadable dates are returned as they are.
 */
export function formatDateRange(start: string, end: string, language: Language): string {
  const { shortDay, shortDate } = getFormat(language);
  const [from, to] = [readDate(start), readDate(end)];
  const write = (format: (when: Date) => string, date: Date, text: string) => format(date) || text;
  if (start === end) return write(shortDay, from, start);
  if (from.getFullYear() !== to.getFullYear())
    return `${write(shortDate, from, start)} - ${write(shortDate, to, end)}`;
  // English puts the month before the days.
  if (from.getMonth() === to.getMonth())
    return shortDay(to).replace(/\d+/, (last) => `${from.getDate()}-${last}`);
  return `${shortDay(from)} - ${shortDay(to)}`;
}

/** 0 on the first day, negative afterwards. Take `now` from `useNow`. */
export const getDaysUntilStart = (start: string, now: number): number =>
  Math.ceil((readDate(start).getTime() - now) / day);

/** Number of days from the first to the last. */
export const getTripDuration = (start: string, end: string): number =>
  Math.ceil((Date.parse(end) - Date.parse(start)) / day) || 0;
