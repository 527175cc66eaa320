/*
 * Turns ads of the events category into a page of festivals. buildFeed passes search, city and
 * page on to the getAds it is given, maps the ads to festival items, and then filters by source
 * and period and sorts by start on the device. Both the query function and the current time are
 * parameters, so a caller can fix them.
 */
import { readDate } from "core/language/formats";
import type { FestivalAd, FestivalFeedPage, FestivalItem, FestivalPeriod } from "./festivalRecords";
import type { FeedQuery } from "./festivalsService";

export interface AdsQuery {
  category: "events";
  status: "active";
  search?: string;
  city?: string;
  page: number;
  limit: number;
}

/** Builds a page of the feed from the ads, for servers that have no such feed. */
export async function buildFeed(
  { search, city, source = "all", period = "upcoming", page = 1, limit = 20 }: FeedQuery,
  getAds: (query: AdsQuery) => Promise<FestivalAd[]>,
  now = new Date(),
): Promise<FestivalFeedPage> {
  // The filters below remove some of the ads, so a short page requests more than it shows: a limit
  // of 3 requests 20, a limit of 50 requests 50.
  const size = Math.max(limit, 20);
  const ads = await getAds({ category: "events", status: "active", search, city, page, limit: size });
  const [from, to] = getPeriodRange(period, now);
  const startOf = ({ startAt }: FestivalItem) => readDate(startAt).getTime();
  const items = ads
    .map(mapAdToFestivalItem)
    .filter((item) => source === "all" || source === item.source)
    .filter((item) => startOf(item) >= from && startOf(item) <= to) // false for an invalid date
    .sort((one, other) => startOf(one) - startOf(other));
  const totalPages = Math.max(1, Math.ceil(items.length / limit));
  return { items: items.slice(0, limit), total: items.length, page, totalPages };
}

/** The first and the last moment at which a festival of the period begins. */
export function getPeriodRange(period: FestivalPeriod, now: Date): [from: number, to: number] {
  // Local midnight, that many days from today. Date carries an overflowing day into the next
  // month, and stays at midnight across a clock change, which adding 24 hours wouldn't.
  const midnight = (days: number) =>
    new Date(now.getFullYear(), now.getMonth(), now.getDate() + days).getTime();
  // Both ends of a range are included. From 5 January, "today" stops a millisecond before the 6th,
  // while "7d" still takes in 12 January at 00:00 but not 00:01.
  const ends: Record<FestivalPeriod, number> = {
    today: midnight(1) - 1,
    "7d": midnight(7),
    "30d": midnight(30),
    upcoming: Number.POSITIVE_INFINITY,
  };
  // A period unknown at run time is treated as upcoming.
  return [midnight(0), ends[period] ?? ends.upcoming];
}

/**
 * The prefix marks the source in the id: ad 5 becomes "ad:5". An empty organizer falls through to
 * the author's names by ||, while the start gives way to CreatedAt only if it is missing.
 */
export const mapAdToFestivalItem = (ad: FestivalAd): FestivalItem => ({
  id: `ad:${ad.ID}`,
  source: "ad",
  startAt: ad.festivalStartAt ?? ad.CreatedAt,
  endAt: ad.festivalEndAt,
  timezone: ad.festivalTimezone,
  title: ad.title,
  description: ad.description,
  city: ad.city,
  venueName: ad.venueName,
  venueAddress: ad.venueAddress,
  venueLat: ad.venueLat,
  venueLng: ad.venueLng,
  organizerName: ad.organizerName || ad.author?.spiritualName || ad.author?.karmicName || "",
  adId: ad.ID,
  preachers: ad.resolvedPreachers,
  photoUrl: ad.photos[0]?.photoUrl,
});
