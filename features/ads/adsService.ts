import { apiClient } from "core/api/apiClient";
import { getJson } from "core/api/getJson";
import { id, list, text } from "core/api/records";
import { upload } from "core/files/upload";
import type { TraditionFilter } from "core/godMode/useTradition";
import { withRequestTime } from "core/query/useInstantValue";
import { submit } from "core/submit/submit";
import type { PickedFile } from "platform/files.types";
import { type Ad, type AdRequest, type AdsPage, readAd, readAds } from "./adRecords";

export interface AdsQuery extends TraditionFilter {
  adType?: string;
  category?: string;
  search?: string;
  city?: string;
  page?: number;
  limit?: number;
  status?: string;
}

/** The requests of this area. */
export const adsService = {
  getAds: (query: AdsQuery): Promise<AdsPage> => withRequestTime(() => getJson("/ads", query), readAds),

  getAd: (adId: number): Promise<Ad> =>
    withRequestTime(
      () => getJson(`/ads/${adId}`),
      (answer, askedAt) => readAd(answer.ad ?? answer, askedAt),
    ),

  getMyAds: (): Promise<Ad[]> =>
    withRequestTime(
      () => getJson("/ads/user/my"),
      (ads, askedAt) => list(ads, (ad) => readAd(ad, askedAt)),
    ),

  createAd: (ad: AdRequest) => submit("/ads", ad, { shownIn: "ads.myAds" }),

  updateAd: (adId: number, ad: AdRequest) => apiClient.put(`/ads/${adId}`, ad),

  /** The server can only toggle it, and may have done so already: after a lost answer, or on another device. */
  async setFavorite(adId: number, isFavorite: boolean): Promise<void> {
    const ad = await adsService.getAd(adId);
    if (ad.isFavorite !== isFavorite) await submit(`/ads/${adId}/favorite`, {}, "no retry");
  },

  reportAd: (adId: number, reason: string, comment?: string) =>
    submit(`/ads/${adId}/report`, { reason, comment }, "no retry"),

  /** Returns the URL of the photo. */
  async uploadPhoto(photo: PickedFile): Promise<string> {
    return text((await upload("/ads/upload-photo", photo, { part: "photo" })).url);
  },

  /** Returns the room for the chat with the author, if the server has opened one. */
  async contactSeller(adId: number, method: string): Promise<{ roomId?: number; roomName: string }> {
    const { roomId, roomName } = await submit(`/ads/${adId}/contact`, { method }, "no retry");
    return { roomId: id(roomId) || undefined, roomName: text(roomName) };
  },
};
