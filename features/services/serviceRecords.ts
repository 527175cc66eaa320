import { flag, id, type Json, list, many, number, shape, text } from "core/api/records";
import { usualZone } from "core/language/wallTime";

export const categories = [
  "astrology",
  "psychology",
  "coaching",
  "spirituality",
  "yagya",
  "education",
  "health",
  "other",
] as const;
export const channels = ["video", "zoom", "youtube", "telegram", "offline", "file"] as const;
export const weekDays = [
  "monday",
  "tuesday",
  "wednesday",
  "thursday",
  "friday",
  "saturday",
  "sunday",
] as const;
export type WeekDay = (typeof weekDays)[number];

/** Takes place at set dates, for everybody who comes: nobody chooses an hour. */
export const isSeminar = ({ formats, scheduleType }: Pick<BookableService, "formats" | "scheduleType">) =>
  scheduleType === "fixed" ||
  scheduleType === "live" ||
  formats.some((format) => format.toLowerCase() === "event");

export interface ServiceFilters {
  category?: string;
  scheduleType?: string;
  channel?: string;
  accessType?: string;
  isSelvara?: boolean;
  language?: string;
  search?: string;
  nearLat?: number;
  nearLng?: number;
  radiusKm?: number;
  page?: number;
  limit?: number;
}

/** What its provider says of a service. What is left out is gone. */
export interface ServiceRequest {
  title: string;
  description: string;
  coverImageUrl?: string;
  category: string;
  channel: string;
  accessType: string;
  channelLink?: string;
  offlineAddress?: string;
  formats?: string;
  scheduleType?: string;
}

export type TariffRequest = Omit<ServiceTariff, "id" | "maxBonusQmxPercent">;

export type ServiceTariff = ReturnType<typeof readTariff>;
export const readTariff = shape({
  id,
  name: text,
  /** In QMX. */
  price: number,
  durationMinutes: number,
  sessionsCount: number,
  isDefault: flag,
  /** How much of the price the bonus balance may pay, from 0 to 100. */
  maxBonusQmxPercent: (value) => Math.min(Math.max(number(value), 0), 100),
});

/** A start at a set date, or each week on a day from 0 for Sunday. */
export type ServiceScheduleEntry = ReturnType<typeof readScheduleEntry>;
export const readScheduleEntry = shape({
  id,
  isActive: flag,
  timeStart: text,
  specificDate: text,
  dayOfWeek: (value) => (value == null ? undefined : number(value)),
});

/** What somebody offers to others, to be booked. */
export type BookableService = ReturnType<typeof readService>;
export const readService = shape({
  id,
  ownerId: id,
  owner: (_, { owner, ownerId }) => ({
    id: id(owner?.id) || id(ownerId),
    karmicName: text(owner?.karmicName),
    spiritualName: text(owner?.spiritualName),
    avatarUrl: text(owner?.avatarUrl),
  }),
  title: text,
  description: text,
  coverImageUrl: text,
  category: text,
  /** How it takes place: one of `channels`. */
  channel: text,
  accessType: text,
  /** Its provider's own: clients find it in their booking. */
  channelLink: text,
  offlineAddress: text,
  /** Missing when nobody has said where it is. */
  offlineLat: (value) => (value == null ? undefined : number(value)),
  offlineLng: (value) => (value == null ? undefined : number(value)),
  /** "individual", "group", "subscription", "event", "donation". */
  formats: (value) => readFormats(text(value)),
  /** "booking" when people choose an hour; "fixed" and "live" take place at set dates. */
  scheduleType: text,
  /** "draft", "active", "paused" or "archived". */
  status: text,
  /** 0 until somebody has rated it. */
  rating: number,
  viewsCount: number,
  bookingsCount: number,
  /** The community's own, which can partly be paid from the bonus balance. */
  isSelvara: flag,
  tariffs: many(readTariff),
  schedules: many(readScheduleEntry),
  /** By whose clock its hours are meant: "Europe/Moscow". */
  timezone: (value) => text(value) || usualZone,
});

/** They come as the text of a JSON list. */
function readFormats(json: string): string[] {
  try {
    const formats: unknown = JSON.parse(json);
    return Array.isArray(formats) ? formats.filter((format) => typeof format === "string") : [];
  } catch {
    return [];
  }
}

const wholeDay = 24 * 60;

/** What a day begins with when it is switched on. */
export const usualWindow = { startTime: "09:00", endTime: "18:00" };

/** The week from which the server makes the hours that can be booked. */
export type ServiceWeeklySchedule = ReturnType<typeof readWeeklySchedule>;
export function readWeeklySchedule({
  weeklySlots = {},
  slotDuration,
  breakBetween,
  maxBookingsPerDay,
}: Json) {
  const days = weekDays.flatMap((day) => {
    const schedule = weeklySlots[day];
    return schedule ? [[day, readDay(schedule)] as const] : [];
  });
  return {
    weeklySlots: Object.fromEntries(days),
    /** In minutes. */
    slotDuration: number(slotDuration),
    breakBetween: number(breakBetween),
    /** None when there is no limit. */
    maxBookingsPerDay: number(maxBookingsPerDay) || undefined,
  };
}

export type DaySchedule = ReturnType<typeof readDay>;

/** A day is on unless it is said to be off. What else a window holds goes back as it came. */
const readDay = ({ enabled, slots }: Json) => ({
  enabled: enabled === undefined || flag(enabled),
  slots:
    slots === undefined
      ? [usualWindow]
      : list(slots, (window) => ({
          ...window,
          startTime: text(window.startTime),
          endTime: text(window.endTime),
        })),
});

export type ServiceSlotDay = ReturnType<typeof readSlotDay>;
export type ServiceSlot = ServiceSlotDay["slots"][number];
export const readSlotDay = shape({
  /** 2027-01-31 */
  date: text,
  slots: many(
    shape({
      /** Begins with the day and the hour on the service's own clock: 2027-01-31T18:00 */
      startTime: text,
      spotsAvailable: number,
      /** How long a session can last that begins then. Servers that don't say it refuse what is too long. */
      freeMinutes: (value) => (value === undefined ? wholeDay : number(value)),
    }),
  ),
});

export type ServicesPage = ReturnType<typeof readServices>;
export const readServices = shape({
  services: many(readService),
  page: number,
  totalPages: number,
});
