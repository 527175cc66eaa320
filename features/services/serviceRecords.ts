import { flag, id, type Json, list, number, text } from "core/api/records";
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

/** What somebody offers to others, to be booked. */
export type BookableService = ReturnType<typeof readService>;
export const readService = (service: Json) => ({
  id: id(service.id),
  ownerId: id(service.ownerId),
  owner: {
    id: id(service.owner?.id) || id(service.ownerId),
    karmicName: text(service.owner?.karmicName),
    spiritualName: text(service.owner?.spiritualName),
    avatarUrl: text(service.owner?.avatarUrl),
  },
  title: text(service.title),
  description: text(service.description),
  coverImageUrl: text(service.coverImageUrl),
  category: text(service.category),
  /** How it takes place: one of `channels`. */
  channel: text(service.channel),
  accessType: text(service.accessType),
  /** Its provider's own: clients find it in their booking. */
  channelLink: text(service.channelLink),
  offlineAddress: text(service.offlineAddress),
  /** Missing when nobody has said where it is. */
  offlineLat: service.offlineLat == null ? undefined : number(service.offlineLat),
  offlineLng: service.offlineLng == null ? undefined : number(service.offlineLng),
  /** "individual", "group", "subscription", "event", "donation". */
  formats: readFormats(text(service.formats)),
  /** "booking" when people choose an hour; "fixed" and "live" take place at set dates. */
  scheduleType: text(service.scheduleType),
  /** "draft", "active", "paused" or "archived". */
  status: text(service.status),
  /** 0 until somebody has rated it. */
  rating: number(service.rating),
  viewsCount: number(service.viewsCount),
  bookingsCount: number(service.bookingsCount),
  /** The community's own, which can partly be paid from the bonus balance. */
  isSelvara: flag(service.isSelvara),
  tariffs: list(service.tariffs, readTariff),
  schedules: list(service.schedules, readScheduleEntry),
  /** By whose clock its hours are meant: "Europe/Moscow". */
  timezone: text(service.timezone) || usualZone,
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

export type ServiceTariff = ReturnType<typeof readTariff>;
export const readTariff = (tariff: Json) => ({
  id: id(tariff.id),
  name: text(tariff.name),
  /** In QMX. */
  price: number(tariff.price),
  durationMinutes: number(tariff.durationMinutes),
  sessionsCount: number(tariff.sessionsCount),
  isDefault: flag(tariff.isDefault),
  /** How much of the price the bonus balance may pay, from 0 to 100. */
  maxBonusQmxPercent: Math.min(Math.max(number(tariff.maxBonusQmxPercent), 0), 100),
});

/** A start at a set date, or each week on a day from 0 for Sunday. */
export type ServiceScheduleEntry = ReturnType<typeof readScheduleEntry>;
export const readScheduleEntry = (entry: Json) => ({
  id: id(entry.id),
  isActive: flag(entry.isActive),
  timeStart: text(entry.timeStart),
  specificDate: text(entry.specificDate),
  dayOfWeek: entry.dayOfWeek == null ? undefined : number(entry.dayOfWeek),
});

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
export const readSlotDay = ({ date, slots }: Json) => ({
  /** 2027-01-31 */
  date: text(date),
  slots: list(slots, ({ startTime, spotsAvailable, freeMinutes }) => ({
    /** Begins with the day and the hour on the service's own clock: 2027-01-31T18:00 */
    startTime: text(startTime),
    spotsAvailable: number(spotsAvailable),
    /** How long a session can last that begins then. Servers that don't say it refuse what is too long. */
    freeMinutes: freeMinutes === undefined ? wholeDay : number(freeMinutes),
  })),
});

export type ServicesPage = ReturnType<typeof readServices>;
export const readServices = (page: Json) => ({
  services: list(page.services, readService),
  page: number(page.page),
  totalPages: number(page.totalPages),
});
