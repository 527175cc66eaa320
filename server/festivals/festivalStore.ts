/*
 * Gathers festivals from two sources, ads and preachers' roadmap stops, into one shape that the
 * filters, counts and pages share. A private search loads candidates from a given moment on,
 * applies the text search and sorts by start; the public methods then narrow them by day, city or
 * source. Days are compared as text in each festival's own time zone. The full description is
 * built on demand, since for an ad it queries the preachers.
 */
import type { User } from "core/session/user";
import { createSearch } from "core/words";
import type { AdRequest } from "features/ads";
import type { RoadmapPoint } from "features/channels";
import type { FestivalCalendar, FestivalFacets, FestivalFeedPage, FestivalItem } from "features/festivals";
import type { StoredAd } from "../ads/adStore";
import { nameOf } from "../core/accounts";
import type { Core } from "../core/core";
import type { Input } from "../core/input";
import { maySee } from "../core/people";
import { namesIn } from "../core/words";
import { findZone, Zone } from "../core/zone";
import { readCity, townOf } from "../outside/placeNames";
import { defaultTimezone, findPreachers } from "./announcement";

/**
 * Queries reach back two of these before the wanted moment. A local day can begin many hours
 * before the same date in UTC, and a stop that began this morning must still be loaded; the exact
 * comparison of days follows.
 */
const day = 24 * 3_600_000;

/** `firstDay` and `lastDay` are in the time zone of the festival: "2027-01-05". */
interface Festival {
  source: FestivalItem["source"];
  start: number;
  /**
   * Missing for stops and for ads that name no end. Such a festival takes up a single day.
   */
  end?: number;
  timezone: string;
  city: string;
  /** Searchable text. */
  words: string;
  /**
   * Year, month and day are padded, so comparing these strings as text compares the dates.
   */
  firstDay: string;
  lastDay: string;
  /**
   * Called for the items of a page, and for each candidate when there is a search text.
   */
  describe: () => FestivalItem;
}

/** Festivals from ads and from the journeys of preachers. Invalid filters find nothing instead of failing. */
export class Festivals {
  constructor(readonly core: Core) {}

  /** Current and coming festivals, by their start. */
  list(viewer: User, input: Input): Festival[] {
    const now = this.core.clock.now();
    const ahead: Record<string, number> = { today: 0, "7d": 7, "30d": 30 };
    // An unknown period gives undefined, which means no limit ahead.
    const days = ahead[input.text("period", 100)];
    const [source, isMeant] = [input.text("source", 100) || "all", readCity(input.text("city"))];
    return this.#find(viewer, input, now - 2 * day).filter((festival) => {
      const { end, timezone, firstDay, lastDay } = festival;
      // A named end counts to the moment. Without one the festival stays until its local day is
      // over: a start at 08:30 in India is listed until midnight there, 18:30 UTC.
      const isOver = end === undefined ? lastDay < new Zone(timezone).day(now) : end < now;
      // Today is the festival's own today. At noon UTC on June 10, one that starts at 19:00 UTC in
      // India belongs to June 11 and is left out of "today".
      const isSoon = days === undefined || firstDay <= new Zone(timezone).day(now + days * day);
      return !isOver && isSoon && isMeant(festival.city) && (source === "all" || source === festival.source);
    });
  }

  /**
   * Expects the complete list, since the totals come from its length. With 45 found, offset 40 and
   * limit 20 give page 3 of 3.
   */
  page(input: Input, found: Festival[], fallback: number): FestivalFeedPage {
    const { limit, offset } = input.page(fallback);
    return {
      items: found.slice(offset, offset + limit).map((festival) => festival.describe()),
      total: found.length,
      page: offset / limit + 1,
      totalPages: Math.ceil(found.length / limit),
    };
  }

  /**
   * Groups by the key from `townOf` and labels the group with the spelling of its earliest
   * festival, as the list is sorted by start. Festivals whose key is empty are not counted.
   */
  countCities(viewer: User, input: Input): FestivalFacets["cities"] {
    const counts = new Map<string, { value: string; count: number }>();
    for (const { city } of this.list(viewer, input)) {
      const key = townOf(city);
      const known = counts.get(key) ?? { value: city.trim(), count: 0 };
      if (key) counts.set(key, { ...known, count: known.count + 1 });
    }
    return [...counts.values()].sort((one, other) => other.count - one.count);
  }

  listOfDay(viewer: User, input: Input, date: string): Festival[] {
    const start = Date.parse(date);
    // Both checks are needed: the pattern refuses "2027", which parses as a date, and parsing
    // refuses "2027-13-01", which fits the pattern.
    if (!isDay.test(date) || !start) return [];
    return this.#find(viewer, input, start - 2 * day).filter(
      ({ firstDay, lastDay }) => firstDay <= date && date <= lastDay,
    );
  }

  /**
   * Uses the same comparison as `listOfDay`, so the number on a day matches that day's list. A
   * festival of three days counts on each of them, and days without festivals are left out.
   */
  countDays(viewer: User, input: Input, month: string): FestivalCalendar["days"] {
    const start = Date.parse(`${month}-01`);
    if (!isMonth.test(month) || !start) return [];
    const found = this.#find(viewer, input, start - 2 * day);
    const days = Array.from({ length: 31 }, (_, index) => `${month}-${String(index + 1).padStart(2, "0")}`);
    return days
      .map((date) => ({
        date,
        count: found.filter(({ firstDay, lastDay }) => firstDay <= date && date <= lastDay).length,
      }))
      .filter(({ count }) => count > 0);
  }

  /** Festivals that end after `from` and match the search. */
  #find(viewer: User, input: Input, from: number): Festival[] {
    const search = input.text("search");
    const isWanted = createSearch(search);
    // Names of the organizer and preachers are not in the stored words, so they come from the
    // description.
    const isFound = ({ words, describe }: Festival) => {
      const { organizerName, preachers } = describe();
      return isWanted(words, organizerName, ...preachers.map(({ name }) => name));
    };
    // Stops are loaded only on this flag; asking for the source "sadhu" without it finds nothing.
    const withPreachers = input.text("includeSadhu", 10) === "true";
    return [...this.#findAds(viewer, from), ...(withPreachers ? this.#findJourneys(viewer, from) : [])]
      .filter((festival) => !search.trim() || isFound(festival))
      .sort((one, other) => one.start - other.start);
  }

  #findAds(viewer: User, from: number): Festival[] {
    const { accounts, clock, db } = this.core;
    const found = db.all<StoredAd & { words: string; startAt: number }>(
      `SELECT * FROM ads WHERE endAt >= ?1 AND ${maySee("?2", "owner")}`,
      from,
      viewer.ID,
    );
    return found.map(({ id, owner, record, startAt: start, words }) => {
      const ad: AdRequest = JSON.parse(record);
      const {
        title,
        description,
        city,
        festivalEndAt: endAt,
        festivalTimezone: timezone = defaultTimezone,
      } = ad;
      // The query compares the column `endAt`, but this end comes from the ad's record. It can be
      // missing though the column has a value.
      const end = endAt ? Date.parse(endAt) : undefined;
      // The owner's name stands in for a missing organizer only if the ad shows the profile.
      const describe = (): FestivalItem => ({
        id: `ad:${id}`,
        source: "ad",
        startAt: clock.stamp(start),
        endAt,
        timezone,
        title,
        description,
        city,
        venueName: ad.venueName ?? "",
        venueAddress: ad.venueAddress ?? "",
        organizerName: ad.organizerName || (ad.showProfile ? nameOf(accounts.get(owner)) : ""),
        adId: id,
        preachers: findPreachers(this.core, viewer, ad),
        photoUrl: ad.photos[0],
      });
      return { source: "ad", start, end, timezone, city, words, ...daysOf(timezone, start, end), describe };
    });
  }

  /** The coming stops of preachers, from their channels. */
  #findJourneys(viewer: User, from: number): Festival[] {
    const { accounts, clock, db } = this.core;
    // The date of a stop is inside its JSON, so the cut-off by time follows in code.
    const found = db.all<Journey>(
      `SELECT roadmap_points.id, channel, owner, title, timezone, point
       FROM roadmap_points JOIN channels ON channels.id = channel
       WHERE isPublic AND status <> 'past' AND ${maySee("?1", "owner")}`,
      viewer.ID,
    );
    return found.flatMap(({ id, channel, owner, title: name, timezone: set, point }) => {
      const {
        title,
        city,
        address,
        note,
        eventAt,
        timezone: own,
        latitude,
        longitude,
      }: Omit<RoadmapPoint, "id"> = JSON.parse(point);
      const start = Date.parse(eventAt);
      if (!start || start < from) return []; // an invalid date, or a past one
      const preacher = accounts.get(owner);
      const organizerName = nameOf(preacher);
      // Older stops have no time zone, and few channels have one.
      const timezone = own || (set === "UTC" ? findZone(preacher.timezone, set).name : set);
      const describe = (): FestivalItem => ({
        id: `sadhu:${id}`,
        source: "sadhu",
        startAt: clock.stamp(start),
        timezone,
        title,
        description: note,
        city,
        venueName: "",
        venueAddress: address,
        venueLat: latitude,
        venueLng: longitude,
        organizerName,
        channelId: channel,
        preachers: [{ channelId: channel, ownerId: owner, name }],
      });
      // A stop's search text is put together here, while an ad brings its own from the database.
      const words = [title, ...namesIn(city), address, note].join("\n");
      const days = daysOf(timezone, start);
      return [{ source: "sadhu" as const, start, timezone, city, words, ...days, describe }];
    });
  }
}

/**
 * These check only the shape; "2027-99" passes and is refused when parsed.
 */
const isDay = /^\d{4}-\d\d-\d\d$/;
const isMonth = /^\d{4}-\d\d$/;

/**
 * `title` and `timezone` are the channel's. The stop's own are inside `point`.
 */
interface Journey {
  id: number;
  channel: number;
  owner: number;
  title: string;
  timezone: string;
  point: string;
}

/**
 * Without an end both days are the same. From June 9, 10:00 UTC to June 11, 15:00 UTC in India
 * gives the 9th to the 11th.
 */
function daysOf(timezone: string, start: number, end = start) {
  const zone = new Zone(timezone);
  return { firstDay: zone.day(start), lastDay: zone.day(end) };
}
