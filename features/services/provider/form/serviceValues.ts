import { addressOf, type Picture } from "core/files/pictures";
import { readWholeNumber } from "core/language/readWholeNumber";
import { newKey } from "core/query/sameRecords";
import type { Fault } from "core/ui/FormField";
import type { BookableService, ServiceRequest, TariffRequest } from "../../serviceRecords";

/** A tariff in the form. Its key is the id, if it is saved. */
export interface TariffRow {
  key: string;
  name: string;
  price: string;
  durationMinutes: string;
  sessionsCount: string;
  isDefault: boolean;
}

export interface ServiceValues {
  title: string;
  description: string;
  /** "" if there is none. */
  cover: Picture;
  category: string;
  channel: string;
  accessType: string;
  channelLink: string;
  offlineAddress: string;
  tariffs: TariffRow[];
}

/** The form's values, converted for the server. */
export interface ServiceDraft extends Omit<ServiceRequest, "formats" | "scheduleType"> {
  tariffs: { key: string; tariff: TariffRequest }[];
}

export const maxTariffs = 5;

export const createTariff = (name: string, price: string, isDefault = false): TariffRow => ({
  key: newKey(),
  name,
  price,
  durationMinutes: "60",
  sessionsCount: "1",
  isDefault,
});

export const createValues = (tariffName: string): ServiceValues => ({
  title: "",
  description: "",
  cover: "",
  category: "astrology",
  channel: "video",
  accessType: "paid",
  channelLink: "",
  offlineAddress: "",
  tariffs: [createTariff(tariffName, "500", true)],
});

/** Reads a service into the form. One without tariffs gets the default ones. */
export function readValues(service: BookableService, first: TariffRow[]): ServiceValues {
  const { title, description, coverImageUrl, category, channel, accessType, channelLink, offlineAddress } =
    service;
  const tariffs = service.tariffs.map((tariff) => ({
    key: String(tariff.id),
    name: tariff.name,
    price: String(tariff.price),
    durationMinutes: String(tariff.durationMinutes || 60),
    sessionsCount: String(tariff.sessionsCount || 1),
    isDefault: tariff.isDefault,
  }));
  const texts = { title, description, category, channel, accessType, channelLink, offlineAddress };
  return { ...texts, cover: coverImageUrl, tariffs: tariffs.length > 0 ? tariffs : first };
}

export function writeValues(values: ServiceValues): ServiceDraft {
  const { title, description, cover, category, channel, accessType, channelLink, offlineAddress } = values;
  return {
    title: title.trim(),
    description: description.trim(),
    coverImageUrl: addressOf(cover) || undefined,
    category,
    channel,
    accessType,
    channelLink: channelLink.trim() || undefined,
    offlineAddress: (channel === "offline" && offlineAddress.trim()) || undefined,
    tariffs: values.tariffs.map((row) => ({ key: row.key, tariff: writeTariff(row, accessType) })),
  };
}

const writeTariff = (row: TariffRow, accessType: string): TariffRequest => ({
  name: row.name.trim(),
  price: accessType === "free" ? 0 : (readWholeNumber(row.price) ?? 0),
  durationMinutes: readWholeNumber(row.durationMinutes) || 60,
  sessionsCount: readWholeNumber(row.sessionsCount) || 1,
  isDefault: row.isDefault,
});

/** One tariff is always the default: the first one, if the default was removed. */
export const keepDefault = (tariffs: TariffRow[]): TariffRow[] =>
  tariffs.some(({ isDefault }) => isDefault)
    ? tariffs
    : tariffs.map((row, place) => ({ ...row, isDefault: place === 0 }));

/** The first missing field, from top to bottom. Tariffs are checked separately, as they come last. */
export function findFault(values: ServiceValues): Fault<ServiceValues> | undefined {
  const { title, description, channel, channelLink, offlineAddress } = values;
  if (!title.trim()) return { field: "title", text: "portal.createService.alerts.enterTitle" };
  if (!description.trim())
    return { field: "description", text: "portal.createService.alerts.enterDescription" };
  if (channel === "offline" && !offlineAddress.trim())
    return { field: "offlineAddress", text: "portal.createService.alerts.enterAddress" };
  if (needsLink(channel) && !channelLink.trim())
    return { field: "channelLink", text: "portal.createService.alerts.enterChannelLink" };
}

interface TariffMistake {
  text: "enterTariffName" | "enterTariffPrice" | "enterTariffDuration" | "enterTariffSessions";
  /** Position of the tariff, from 1. */
  index: number;
}

export function findTariffMistake({ accessType, tariffs }: ServiceValues): TariffMistake | undefined {
  for (const [place, row] of tariffs.entries()) {
    const index = place + 1;
    if (!row.name.trim()) return { text: "enterTariffName", index };
    if (accessType !== "free" && !readWholeNumber(row.price)) return { text: "enterTariffPrice", index };
    if (!readWholeNumber(row.durationMinutes)) return { text: "enterTariffDuration", index };
    if (!readWholeNumber(row.sessionsCount)) return { text: "enterTariffSessions", index };
  }
  return undefined;
}

export const needsLink = (channel: string) => ["zoom", "youtube", "telegram"].includes(channel);
