/*
 * Reads festivals from the ads API by month, by day, as a feed or as filter facets, and passes
 * what comes back through the readers of festivalRecords. Calendar and day reads hand a failure on
 * to the caller. The feed and the facets first inspect the status of an `ApiFailure`, and for
 * certain statuses answer from another endpoint.
 */
import { ApiFailure } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { list, text } from "core/api/records";
import { writeDay } from "core/language/formats";
import { type AdsQuery, buildFeed } from "./feedFromAds";
import {
  type FestivalCalendar,
  type FestivalFacets,
  type FestivalFeedPage,
  type FestivalPeriod,
  type FestivalSource,
  readCalendar,
  readFacets,
  readFeed,
  readFestivalAd,
} from "./festivalRecords";

interface FestivalsQuery {
  search?: string;
  city?: string;
  includeSadhu?: boolean;
  preacherChannelId?: number;
  myOnly?: boolean;
  page?: number;
  limit?: number;
}

export interface FeedQuery extends FestivalsQuery {
  source?: FestivalSource;
  period?: FestivalPeriod;
}

type UserId = number | undefined;

/** Begins like the keys of ads: invalidating those reads the festivals again, too. */
export const festivalsKey = (userId: UserId) => [userId, "ads", "festivals"] as const;

export const festivalsService = {
  async getFestivalCalendar(month: string, query: FestivalsQuery = {}): Promise<FestivalCalendar> {
    return readCalendar(await getJson("/ads/festivals/calendar", { month, ...query }));
  },

  async getFestivalsByDate(date: string, query: FestivalsQuery = {}): Promise<FestivalFeedPage> {
    return readFeed(await getJson("/ads/festivals", { date, ...query }));
  },

  /** Of all traditions, whatever god mode shows. Servers without the feed list its festivals as ads, or by day. */
  async getFestivalFeed(query: FeedQuery = {}): Promise<FestivalFeedPage> {
    try {
      return readFeed(await getJson("/ads/festivals/feed", query));
    } catch (error) {
      const status = error instanceof ApiFailure ? error.status : undefined;
      // A 404 means that the server has no such path, so the feed is put together from the plain
      // list of ads, read with `readAds`.
      if (status === 404) return buildFeed(query, readAds);
      // An error that isn't an `ApiFailure` has no status here, so it is thrown again as well.
      if (status !== 400 && status !== 422) throw error;
      // `source` and `period` belong to the feed alone and are left out of the query by day. City,
      // search, page and the rest still apply.
      const { source, period, ...others } = query;
      // This fallback covers today, not the period that was asked for.
      return festivalsService.getFestivalsByDate(writeDay(new Date()), others);
    }
  },

  /** Servers that don't count the festivals of a city at least list the cities. */
  async getFestivalFacets(query: FeedQuery = {}): Promise<FestivalFacets> {
    try {
      return readFacets(await getJson("/ads/festivals/facets", query));
    } catch (error) {
      if (!(error instanceof ApiFailure) || error.status !== 404) throw error;
      const cities = await getJson("/ads/cities");
      // The zero stands for an unknown count, not for a city without festivals.
      return { cities: list(cities, (city) => ({ value: text(city), count: 0 })) };
    }
  },
};

const readAds = async (query: AdsQuery) => list((await getJson("/ads", query)).ads, readFestivalAd);
