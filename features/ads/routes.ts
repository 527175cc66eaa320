import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type AdsRoutes = {
  Ads: undefined;
  CreateAd: { adId?: number; initialCategory?: string } | undefined;
  AdDetail: { adId: number };
  AdsFilters: undefined;
};

export const adsRoutes: RouteList<AdsRoutes> = {
  Ads: { screen: notHereYet },
  CreateAd: { subject: "adId", screen: notHereYet },
  AdDetail: { subject: "adId", screen: notHereYet },
  AdsFilters: { presentation: "modal", screen: notHereYet },
};
