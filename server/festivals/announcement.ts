import type { User } from "core/session/user";
import type { FestivalDetails, FestivalPreacher } from "features/festivals";
import type { Core } from "../core/core";
import { addDays } from "../core/days";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { Refusal } from "../core/refusal";
import { findZone, readZone } from "../core/zone";

/** The time zone of festivals that name none. */
export const defaultTimezone = "Europe/Moscow";

/** Reads and validates what the request of an ad says of its festival. */
export function readFestival(input: Input): Partial<FestivalDetails> {
  const line = (name: string) => input.text(name, 300).trim();
  const stamp = (moment?: number) => (moment === undefined ? undefined : new Date(moment).toISOString());
  const [start, end] = [input.moment("festivalStartAt"), input.moment("festivalEndAt")];
  if (start !== undefined && end !== undefined && end < start)
    throw new Refusal(400, "Festival end time must be after start time");
  return {
    festivalStartAt: stamp(start),
    festivalEndAt: stamp(end),
    festivalTimezone: readZone(input, "festivalTimezone", defaultTimezone),
    organizerName: line("organizerName"),
    organizerContact: line("organizerContact"),
    venueName: line("venueName"),
    venueAddress: line("venueAddress"),
    preacherChannelIds: input.ids("preacherChannelIds", 20),
    linkedServiceIds: input.ids("linkedServiceIds", 20),
  };
}

/** Start and end for queries. Without a start it begins when the ad was placed, without an end it lasts until midnight. */
export function timesOf(festival: Partial<FestivalDetails>, createdAt: number) {
  const { festivalStartAt, festivalEndAt, festivalTimezone } = festival;
  const startAt = festivalStartAt ? Date.parse(festivalStartAt) : createdAt;
  const zone = findZone(festivalTimezone, defaultTimezone);
  const midnight = () => zone.read(`${addDays(zone.day(startAt))}T00:00`);
  return { startAt, endAt: festivalEndAt ? Date.parse(festivalEndAt) : midnight() };
}

/** The channels that the author named, and those of the owners of linked services. */
export function findPreachers(
  { db }: Core,
  viewer: User,
  { preacherChannelIds: channels = [], linkedServiceIds: services = [] }: Partial<FestivalDetails>,
): FestivalPreacher[] {
  if (channels.length + services.length === 0) return [];
  return db.all<FestivalPreacher>(
    `SELECT id AS channelId, owner AS ownerId, title AS name FROM channels
     WHERE isPublic AND ${maySee("?3", "owner")} AND (
       id IN (SELECT value FROM json_each(?1))
       OR id IN (
         SELECT min(id) FROM channels WHERE isPublic AND owner IN (
           SELECT owner FROM services WHERE status = 'active' AND id IN (SELECT value FROM json_each(?2))
         ) GROUP BY owner
       )
     ) ORDER BY id`,
    JSON.stringify(channels),
    JSON.stringify(services),
    viewer.ID,
  );
}
