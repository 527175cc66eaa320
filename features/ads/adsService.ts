import { apiClient } from "core/api/apiClient";
import { ask } from "core/api/ask";
import { ApiFailure } from "core/api/failure";
import { postOnce } from "core/api/postOnce";
import { flag, id, type Json, list, number, text } from "core/api/records";
import { upload } from "core/files/upload";
import { getGodModeQueryParams } from "core/godMode/getGodModeQueryParams";
import { writeDay } from "core/language/formats";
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
  isFree?: boolean;
  minPrice?: number;
  maxPrice?: number;
  page?: number;
  limit?: number;
  status?: string;
}

export interface FestivalsQuery {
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
  async getAds(query: AdsQuery = {}): Promise<AdsPage> {
    return readAds(await get("/ads", { ...query, ...(await getGodModeQueryParams()) }, "ads"));
  },

  async getAd(adId: number): Promise<Ad> {
    const answer = await get(`/ads/${adId}`, {}, `ad ${adId}`);
    return readAd(answer.ad ?? answer);
  },

  async getMyAds(): Promise<Ad[]> {
    return list(await get("/ads/user/my", {}, "my ads"), readAd);
  },

  createAd: (ad: AdRequest) => ask(sent(postOnce("/ads", ad)), "Error creating ad:"),

  updateAd: (adId: number, ad: AdRequest) =>
    ask(apiClient.put(`/ads/${adId}`, ad), `Error updating ad ${adId}:`),

  /** Gives whether it is a favourite now. */
  async toggleFavorite(adId: number): Promise<boolean> {
    const request = apiClient.post(`/ads/${adId}/favorite`, {});
    return flag((await ask<Json>(request, `Error toggling favorite for ad ${adId}:`)).isFavorite);
  },

  reportAd: (adId: number, reason: string, comment?: string) =>
    ask(apiClient.post(`/ads/${adId}/report`, { reason, comment }), `Error reporting ad ${adId}:`),

  /** Gives the photo's address. */
  async uploadPhoto({ uri, type, name }: PickedFile): Promise<string> {
    const photo = { uri, type: type || "image/jpeg", name: name || `photo_${Date.now()}.jpg` };
    const request = upload("/ads/upload-photo", photo, { part: "photo" });
    return text((await ask(request, "Error uploading ad photo:")).url);
  },

  /** Gives the room where one talks with the author, if the author has one. */
  async contactSeller(adId: number, method: string): Promise<{ roomId?: number; roomName: string }> {
    const request = apiClient.post(`/ads/${adId}/contact`, { method });
    const { roomId, roomName } = await ask<Json>(request, `Error contacting seller for ad ${adId}:`);
    return { roomId: id(roomId) || undefined, roomName: text(roomName) };
  },

  async getFestivalCalendar(month: string, query: FestivalsQuery = {}): Promise<FestivalCalendar> {
    const { data } = await apiClient.get("/ads/festivals/calendar", { query: { month, ...query } });
    return readCalendar(data);
  },

  async getFestivalsByDate(date: string, query: FestivalsQuery = {}): Promise<FestivalFeedPage> {
    return readFeed((await apiClient.get("/ads/festivals", { query: { date, ...query } })).data);
  },

  /** Servers without the feed have its festivals among the ads, or those of a day. */
  async getFestivalFeed(query: FeedQuery = {}): Promise<FestivalFeedPage> {
    try {
      return readFeed((await apiClient.get("/ads/festivals/feed", { query: { ...query } })).data);
    } catch (error) {
      const status = error instanceof ApiFailure ? error.status : undefined;
      if (status === 404) return buildFeed(query, adsService.getAds);
      if (status !== 400 && status !== 422) throw error;
      const { source, period, ...others } = query;
      return adsService.getFestivalsByDate(writeDay(new Date()), others);
    }
  },

  /** Servers that don't count them at least know the cities. */
  async getFestivalFacets(query: FeedQuery = {}): Promise<FestivalFacets> {
    try {
      const { data } = await apiClient.get("/ads/festivals/facets", { query: { ...query } });
      return {
        cities: list(data.cities, ({ value, count }) => ({ value: text(value), count: number(count) })),
      };
    } catch (error) {
      if (!(error instanceof ApiFailure) || error.status !== 404) throw error;
      const cities = await get("/ads/cities", {}, "cities");
      return { cities: list(cities, (city) => ({ value: text(city), count: 0 })) };
    }
  },
};

const get = (path: string, query: object, what: string): Promise<Json> =>
  ask(apiClient.get(path, { query: { ...query } }), `Error fetching ${what}:`);

const sent = async (answer: Promise<Json>) => ({ data: await answer });
