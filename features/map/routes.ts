import type { RouteList } from "core/navigation/routes";

export type MapRoutes = {
  MapGeoapify: { filters?: MapFilters; focusMarker?: FocusMarker } | undefined;
};

/** Which kinds of points the map begins with: all that aren't switched off. */
export interface MapFilters {
  showUsers?: boolean;
  showShops?: boolean;
  showAds?: boolean;
  showCafes?: boolean;
}

/** The point on which the map opens. */
export interface FocusMarker {
  id?: number;
  type?: string;
  latitude: number;
  longitude: number;
}

export const mapRoutes: RouteList<MapRoutes> = {
  MapGeoapify: { screen: () => import("./MapGeoapifyScreen"), isFullHeight: true },
};
