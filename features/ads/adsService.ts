import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import { getJson } from "core/api/getJson";
import { id, list, number, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import { writeDay } from "core/language/formats";
import { submit } from "core/submit/submit";
import type { PickedFile } from "platform/files.types";
import {
  type Ad,
  type AdRequest,
  type AdsPage,
  type FestivalCalendar,
  type FestivalFacets,
  type FestivalFeedPage,
  type FestivalPeriod,
  type FestivalSource,
  readAd,
  readAds,
  readCalendar,
  readFeed,
} from "./adRecords";
import { buildFeed } from "./festivals/feedFromAds";

export interface AdsQuery {
  adType?: string;
  category?: string;
  search?: string;
  city?: string;
  page?: number;
  limit?: number;
  status?: string;
}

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

/** Classified ads, and the festivals among them. */
export const adsService = {
  async getAds(query: AdsQuery & TraditionFilter): Promise<AdsPage> {
    return readAds(await getJson("/ads", query));
  },

  async getAd(adId: number): Promise<Ad> {
    const answer = await getJson(`/ads/${adId}`);
    return readAd(answer.ad ?? answer);
  },

  async getMyAds(): Promise<Ad[]> {
    return list(await getJson("/ads/user/my"), readAd);
  },

  createAd: (ad: AdRequest) => submit("/ads", ad, { shownIn: "ads.myAds" }),

  updateAd: (adId: number, ad: AdRequest) => apiClient.put(`/ads/${adId}`, ad),

  /** The server only turns it over, and may have done so already: an answer gets lost, or another device was first. */
  async setFavorite(adId: number, isFavorite: boolean): Promise<void> {
    const ad = await adsService.getAd(adId);
    if (ad.isFavorite !== isFavorite) await submit(`/ads/${adId}/favorite`, {}, "no retry");
  },

  reportAd: (adId: number, reason: string, comment?: string) =>
    submit(`/ads/${adId}/report`, { reason, comment }, "no retry"),

  /** Gives the photo's address. */
  async uploadPhoto(photo: PickedFile): Promise<string> {
    return text((await upload("/ads/upload-photo", photo, { part: "photo" })).url);
  },

  /** Gives the room where one talks with the author, if the author has one. */
  async contactSeller(adId: number, method: string): Promise<{ roomId?: number; roomName: string }> {
    const data = await submit(`/ads/${adId}/contact`, { method }, "no retry");
    const { roomId, roomName } = data;
    return { roomId: id(roomId) || undefined, roomName: text(roomName) };
  },

  async getFestivalCalendar(month: string, query: FestivalsQuery = {}): Promise<FestivalCalendar> {
    return readCalendar(await getJson("/ads/festivals/calendar", { month, ...query }));
  },

  async getFestivalsByDate(date: string, query: FestivalsQuery = {}): Promise<FestivalFeedPage> {
    return readFeed(await getJson("/ads/festivals", { date, ...query }));
  },

  /** Everybody's, whatever god mode looks at. Servers without the feed have its festivals among the ads, or those of a day. */
  async getFestivalFeed(query: FeedQuery = {}): Promise<FestivalFeedPage> {
    try {
      return readFeed(await getJson("/ads/festivals/feed", query));
    } catch (error) {
      const status = error instanceof ApiFailure ? error.status : undefined;
      if (status === 404) return buildFeed(query, (ads) => adsService.getAds({ ...ads, math: undefined }));
      if (status !== 400 && status !== 422) throw error;
      const { source, period, ...others } = query;
      return adsService.getFestivalsByDate(writeDay(new Date()), others);
    }
  },

  /** Servers that don't count them at least know the cities. */
  async getFestivalFacets(query: FeedQuery = {}): Promise<FestivalFacets> {
    try {
      const data = await getJson("/ads/festivals/facets", query);
      return {
        cities: list(data.cities, ({ value, count }) => ({ value: text(value), count: number(count) })),
      };
    } catch (error) {
      if (!(error instanceof ApiFailure) || error.status !== 404) throw error;
      const cities = await getJson("/ads/cities");
      return { cities: list(cities, (city) => ({ value: text(city), count: 0 })) };
    }
  },
};
