import type { Language } from "./texts";

const length = 24 * 3_600_000;

/** Adds days to a date: "2027-01-05". */
export const addDays = (day: string, days = 1): string =>
  new Date(Date.parse(day) + days * length).toISOString().slice(0, 10);

/** All dates from the first to the last, inclusive. */
export function listDays(first: string, last: string): string[] {
  const count = (Date.parse(last) - Date.parse(first)) / length + 1;
  return Array.from({ length: Math.max(0, count) }, (_, index) => addDays(first, index));
}

const forms = { day: {}, weekday: { weekday: "short" }, year: { year: "numeric" } } as const;
const calendars = new Map<string, Intl.DateTimeFormat>();

/** Formats a date for users: "5 января", with weekday "вт, 5 января", with year "5 января 2027 г.". */
export function writeDay(day: string, language: Language, form: keyof typeof forms = "day"): string {
  const key = `${language} ${form}`; // formatters are slow to create
  const calendar =
    calendars.get(key) ??
    new Intl.DateTimeFormat(language, { day: "numeric", month: "long", timeZone: "UTC", ...forms[form] });
  calendars.set(key, calendar);
  return calendar.format(Date.parse(day));
}
