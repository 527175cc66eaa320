/*
 * Declares the screens of the ads section with their parameters. Each screen is imported by a
 * function, so its code is loaded only when that function is called.
 */
import type { RouteList } from "core/navigation/routes";

export type AdsRoutes = {
  Ads: undefined;
  /**
   * Both parameters are optional, and the screen can be opened with none.
   */
  CreateAd: { adId?: number; initialCategory?: string } | undefined;
  AdDetail: { adId: number };
  AdsFilters: undefined;
};

export const adsRoutes: RouteList<AdsRoutes> = {
  Ads: { screen: () => import("./board/AdsScreen") },
  CreateAd: { subject: "adId", screen: () => import("./form/CreateAdScreen") },
  AdDetail: { subject: "adId", screen: () => import("./page/AdDetailScreen") },
  AdsFilters: { presentation: "modal", screen: () => import("./filters/AdsFiltersScreen") },
};
