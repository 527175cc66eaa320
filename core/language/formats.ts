import type { Language } from "./languages";
import { getTranslation } from "./useTranslation";
import { isOtherClock, nameZone } from "./wallTime";

/** A point in time (ISO string or milliseconds), or a calendar day ("2027-01-05"). */
type When = string | number | Date;

const locales: Record<Language, string> = { ru: "ru-RU", en: "en-US", hi: "hi-IN" };
const minute = 60_000;
const hour = 60 * minute;

/** A calendar day is parsed as local midnight, not as midnight in UTC, so that it is the same day everywhere. */
export function readDate(when: When): Date {
  const day = typeof when === "string" ? /^(\d{4})-(\d\d)-(\d\d)$/.exec(when) : null;
  return day ? new Date(Number(day[1]), Number(day[2]) - 1, Number(day[3])) : new Date(when);
}

/** Calendar day in the device's time zone: "2027-01-05". */
export function writeDay(date: Date): string {
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(writeTwoDigits).join("-");
}

/** Time of day in the device's time zone: "07:05". */
export const writeTime = (date: Date): string =>
  [date.getHours(), date.getMinutes()].map(writeTwoDigits).join(":");

const writeTwoDigits = (part: number) => String(part).padStart(2, "0");

function countDays(from: Date, to: Date): number {
  const midnight = (date: Date) => Date.UTC(date.getFullYear(), date.getMonth(), date.getDate());
  return Math.round((midnight(to) - midnight(from)) / (24 * hour));
}

function createFormat(language: Language) {
  const locale = locales[language];
  /** Formats in the device's time zone, or in a given one ("Europe/Moscow"). */
  const dates = (options: Intl.DateTimeFormatOptions) => {
    const clocks = new Map<string, Intl.DateTimeFormat>();
    return (when: When, zone = ""): string => {
      const date = readDate(when);
      if (Number.isNaN(date.getTime())) return "";
      try {
        const timeZone = zone || undefined;
        const clock = clocks.get(zone) ?? new Intl.DateTimeFormat(locale, { ...options, timeZone });
        clocks.set(zone, clock);
        return clock.format(date);
      } catch {
        return String(when); // a time zone unknown to this device
      }
    };
  };
  const numbers = new Intl.NumberFormat(locale);
  const number = (value?: number) => (value === undefined ? "—" : numbers.format(value));
  const day = dates({ day: "numeric", month: "long", year: "numeric" });
  const monthName = dates({ month: "long" });
  const time = dates({ hour: "2-digit", minute: "2-digit" });
  const otherZone = (when: When, zone: string) => {
    const at = readDate(when).getTime();
    return isOtherClock(at, zone) ? nameZone(at, zone) : "";
  };

  return {
    /** 5 января 2027 г. */
    day,
    /** 5 января */
    dayAndMonth: dates({ day: "numeric", month: "long" }),
    /** 5 янв. */
    shortDay: dates({ day: "numeric", month: "short" }),
    /** 5 янв. 2027 г. */
    shortDate: dates({ day: "numeric", month: "short", year: "numeric" }),
    /** 05 янв. */
    paddedDay: dates({ day: "2-digit", month: "short" }),
    /** 05.01.2027 */
    numericDay: dates({}),
    /** Январь 2027 */
    month(when: When): string {
      const name = monthName(when);
      return `${name.charAt(0).toUpperCase()}${name.slice(1)} ${readDate(when).getFullYear()}`;
    },
    /** вт */
    weekday: dates({ weekday: "short" }),
    /** вт, 5 янв. */
    weekdayAndDay: dates({ weekday: "short", day: "numeric", month: "short" }),
    /** 14:05 */
    time,
    /**
     * The local time of a place: 18:00, or 18:00 (GMT+3) if the device's time zone differs then. `write` is one of
     * these formats, to include the day.
     */
    placeTime(when: When, zone: string, write = time): string {
      const [hour, other] = [write(when, zone), otherZone(when, zone)];
      return other ? `${hour} (${other})` : hour;
    },
    /** GMT+3; "" if the device's time is the same at that moment. */
    otherZone,
    /** воскресенье, 31 января */
    weekdayAndMonth: dates({ weekday: "long", day: "numeric", month: "long" }),
    /** 5 янв., 14:05 */
    dayAndTime: dates({ day: "numeric", month: "short", hour: "2-digit", minute: "2-digit" }),
    /** 05.01, 14:05 */
    numericDayAndTime: dates({ day: "2-digit", month: "2-digit", hour: "2-digit", minute: "2-digit" }),
    /** 05.01.2027, 14:05 */
    numericDateAndTime: dates({
      day: "2-digit",
      month: "2-digit",
      year: "numeric",
      hour: "2-digit",
      minute: "2-digit",
    }),
    /** 5 января в 14:05 */
    dayMonthAndTime: dates({ day: "numeric", month: "long", hour: "2-digit", minute: "2-digit" }),
    /** 05 января 2027 г. в 14:05 */
    fullDayAndTime: dates({
      day: "2-digit",
      month: "long",
      year: "numeric",
      hour: "2-digit",
      minute: "2-digit",
    }),
    /** 1 250,5; a dash if undefined */
    number,
    /** 4,8 and 5,0 */
    decimal: (value: number) => value.toFixed(1).replace(".", language === "ru" ? "," : "."),
    /** 1 250,5 RUB */
    price: (value: number, currency: string) => (currency ? `${number(value)} ${currency}` : number(value)),
    /** 1 250,5 QMX */
    amount: (value?: number) => (value === undefined ? number() : `${number(value)} QMX`),
    /** "5 min ago", "yesterday", then the date. Get `now` from `useNow`. */
    timeAgo(when: When, now: number): string {
      const { t } = getTranslation(language);
      const date = readDate(when);
      const passed = now - date.getTime();
      const days = countDays(date, new Date(now));
      if (Number.isNaN(passed)) return "";
      if (passed < minute) return t("app.ago.now");
      if (passed < hour) return t("app.ago.minutes", { count: Math.floor(passed / minute) });
      if (days === 0) return t("app.ago.hours", { count: Math.floor(passed / hour) });
      return days === 1 ? t("app.ago.yesterday") : day(date);
    },
  };
}

export type Format = ReturnType<typeof createFormat>;
const formats: Partial<Record<Language, Format>> = {};

/** For code outside components; components use `useFormat`. */
export function getFormat(language: Language): Format {
  formats[language] ??= createFormat(language);
  return formats[language];
}
