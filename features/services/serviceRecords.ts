import { flag, id, type Json, list, many, number, shape, text } from "core/api/records";
import { defaultTimeZone } from "core/language/wallTime";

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

/** Takes place on fixed dates for a group, so clients don't choose a time. */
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

/** A service's texts and settings. The server clears omitted fields. */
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
  /** Share of the price that bonus QMX may pay, from 0 to 100. */
  maxBonusQmxPercent: (value) => Math.min(Math.max(number(value), 0), 100),
});

/** A start on a fixed date, or weekly on a day from 0 (Sunday). */
export type ServiceScheduleEntry = ReturnType<typeof readScheduleEntry>;
export const readScheduleEntry = shape({
  id,
  isActive: flag,
  timeStart: text,
  specificDate: text,
  dayOfWeek: (value) => (value == null ? undefined : number(value)),
});

/** A service that can be booked. */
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
  /** One of `channels`: how it takes place. */
  channel: text,
  accessType: text,
  /** Only sent to the provider and to clients with a confirmed booking. */
  channelLink: text,
  offlineAddress: text,
  /** Undefined if no location is set. */
  offlineLat: (value) => (value == null ? undefined : number(value)),
  offlineLng: (value) => (value == null ? undefined : number(value)),
  /** "individual", "group", "subscription", "event" or "donation". */
  formats: (value) => readFormats(text(value)),
  /** "booking" if clients choose a time; "fixed" and "live" have fixed dates. */
  scheduleType: text,
  /** "draft", "active", "paused" or "archived". */
  status: text,
  /** 0 without ratings. */
  rating: number,
  viewsCount: number,
  bookingsCount: number,
  /** Offered by the community itself. Bonus QMX can pay part of the price. */
  isSelvara: flag,
  tariffs: many(readTariff),
  schedules: many(readScheduleEntry),
  /** IANA timezone of its schedule: "Europe/Moscow". */
  timezone: (value) => text(value) || defaultTimeZone,
});

/** The server sends a JSON list as text. */
function readFormats(json: string): string[] {
  try {
    const formats: unknown = JSON.parse(json);
    return Array.isArray(formats) ? formats.filter((format) => typeof format === "string") : [];
  } catch {
    return [];
  }
}

const wholeDay = 24 * 60;

/** Initial window of a day that is switched on. */
export const defaultWindow = { startTime: "09:00", endTime: "18:00" };

/** The weekly schedule from which the server generates free times. */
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
    /** Undefined for no limit. */
    maxBookingsPerDay: number(maxBookingsPerDay) || undefined,
  };
}

export type DaySchedule = ReturnType<typeof readDay>;

/** A day is on unless `enabled` is false. Unknown fields of a window are kept for saving. */
const readDay = ({ enabled, slots }: Json) => ({
  enabled: enabled === undefined || flag(enabled),
  slots:
    slots === undefined
      ? [defaultWindow]
      : list(slots, (window) => ({
          ...window,
          startTime: text(window.startTime),
          endTime: text(window.endTime),
        })),
});

export type ServiceSlotDay = ReturnType<typeof readSlotDay>;
export type ServiceSlot = ServiceSlotDay["slots"][number];
export const readSlotDay = shape({
  /** Such as 2027-01-31. */
  date: text,
  slots: many(
    shape({
      /** Starts with the local time in the service's timezone: 2027-01-31T18:00. */
      startTime: text,
      spotsAvailable: number,
      /** Longest session that can start then. Servers that don't send it reject sessions that are too long. */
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
