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
export const accessTypes = ["free", "paid", "subscription", "invite"] as const;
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

/** What somebody offers to others, to be booked. */
export interface BookableService {
  id: number;
  ownerId: number;
  owner: { id: number; karmicName: string; spiritualName: string; avatarUrl: string };
  title: string;
  description: string;
  coverImageUrl: string;
  category: string;
  /** How it takes place: one of `channels`. */
  channel: string;
  accessType: string;
  channelLink: string;
  offlineAddress: string;
  /** Missing when nobody has said where it is. */
  offlineLat?: number;
  offlineLng?: number;
  /** "individual", "group", "subscription", "event", "donation". */
  formats: string[];
  /** "booking" when people choose an hour; "fixed" and "live" take place at set dates. */
  scheduleType: string;
  /** "draft", "active", "paused" or "archived". */
  status: string;
  /** 0 until somebody has rated it. */
  rating: number;
  viewsCount: number;
  bookingsCount: number;
  /** The community's own, which can partly be paid from the bonus balance. */
  isSelvara: boolean;
  tariffs: ServiceTariff[];
  schedules: ServiceScheduleEntry[];
  /** By whose clock its hours are meant: "Europe/Moscow". */
  timezone: string;
}

/** Takes place at set dates, for everybody who comes: nobody chooses an hour. */
export const isSeminar = ({ formats, scheduleType }: Pick<BookableService, "formats" | "scheduleType">) =>
  scheduleType === "fixed" ||
  scheduleType === "live" ||
  formats.some((format) => format.toLowerCase() === "event");

export interface ServiceTariff {
  id: number;
  name: string;
  /** In QMX. */
  price: number;
  durationMinutes: number;
  sessionsCount: number;
  isDefault: boolean;
  /** How much of the price the bonus balance may pay, from 0 to 100. */
  maxBonusQmxPercent: number;
}

/** A start at a set date, or each week on a day from 0 for Sunday. */
export interface ServiceScheduleEntry {
  id: number;
  isActive: boolean;
  timeStart: string;
  specificDate: string;
  dayOfWeek?: number;
}

/** The week from which the server makes the hours that can be booked. */
export interface ServiceWeeklySchedule {
  weeklySlots: Partial<Record<WeekDay, DaySchedule>>;
  /** In minutes. */
  slotDuration: number;
  breakBetween: number;
  /** None when there is no limit. */
  maxBookingsPerDay?: number;
}

export interface DaySchedule {
  enabled: boolean;
  slots: { startTime: string; endTime: string }[];
}

export interface ServiceSlotDay {
  /** 2027-01-31 */
  date: string;
  slots: ServiceSlot[];
}

export interface ServiceSlot {
  /** Begins with the day and the hour on the service's own clock: 2027-01-31T18:00 */
  startTime: string;
  spotsAvailable: number;
}

export interface ServicesPage {
  services: BookableService[];
  page: number;
  totalPages: number;
}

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

/** What its provider says of a service. What a change leaves out stays, but for link and address, which are then gone. */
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

export const readService = (service: Json): BookableService => ({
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
  channel: text(service.channel),
  accessType: text(service.accessType),
  channelLink: text(service.channelLink),
  offlineAddress: text(service.offlineAddress),
  offlineLat: service.offlineLat == null ? undefined : number(service.offlineLat),
  offlineLng: service.offlineLng == null ? undefined : number(service.offlineLng),
  formats: readFormats(text(service.formats)),
  scheduleType: text(service.scheduleType),
  status: text(service.status),
  rating: number(service.rating),
  viewsCount: number(service.viewsCount),
  bookingsCount: number(service.bookingsCount),
  isSelvara: flag(service.isSelvara),
  tariffs: list(service.tariffs, readTariff),
  schedules: list(service.schedules, readScheduleEntry),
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

export const readTariff = (tariff: Json): ServiceTariff => ({
  id: id(tariff.id),
  name: text(tariff.name),
  price: number(tariff.price),
  durationMinutes: number(tariff.durationMinutes),
  sessionsCount: number(tariff.sessionsCount),
  isDefault: flag(tariff.isDefault),
  maxBonusQmxPercent: Math.min(Math.max(number(tariff.maxBonusQmxPercent), 0), 100),
});

export const readScheduleEntry = (entry: Json): ServiceScheduleEntry => ({
  id: id(entry.id),
  isActive: flag(entry.isActive),
  timeStart: text(entry.timeStart),
  specificDate: text(entry.specificDate),
  dayOfWeek: entry.dayOfWeek == null ? undefined : number(entry.dayOfWeek),
});

/** What a day begins with when it is switched on. */
export const usualWindow = { startTime: "09:00", endTime: "18:00" };

export function readWeeklySchedule({
  weeklySlots = {},
  slotDuration,
  breakBetween,
  maxBookingsPerDay,
}: Json): ServiceWeeklySchedule {
  const days = weekDays.flatMap((day) => {
    const schedule = weeklySlots[day];
    return schedule ? [[day, readDay(schedule)] as const] : [];
  });
  return {
    weeklySlots: Object.fromEntries(days),
    slotDuration: number(slotDuration),
    breakBetween: number(breakBetween),
    maxBookingsPerDay: number(maxBookingsPerDay) || undefined,
  };
}

/** A day is on unless it is said to be off. What else a window holds goes back as it came. */
const readDay = ({ enabled, slots }: Json): DaySchedule => ({
  enabled: enabled === undefined || flag(enabled),
  slots: Array.isArray(slots)
    ? list(slots, (window) => ({
        ...window,
        startTime: text(window.startTime),
        endTime: text(window.endTime),
      }))
    : [usualWindow],
});

export const readSlotDay = ({ date, slots }: Json): ServiceSlotDay => ({
  date: text(date),
  slots: list(slots, ({ startTime, spotsAvailable }) => ({
    startTime: text(startTime),
    spotsAvailable: number(spotsAvailable),
  })),
});
