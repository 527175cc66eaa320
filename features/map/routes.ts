import type { RouteList } from "core/navigation/routes";

export type MapRoutes = {
  MapGeoapify: { filters?: MapFilters; focusMarker?: FocusMarker } | undefined;
};

/** Types of points that are shown first. A missing value counts as true. */
export interface MapFilters {
  showUsers?: boolean;
  showShops?: boolean;
  showAds?: boolean;
  showCafes?: boolean;
}

/** The point at which the map opens. */
export interface FocusMarker {
  id?: number;
  type?: string;
  latitude: number;
  longitude: number;
}

export const mapRoutes: RouteList<MapRoutes> = {
  MapGeoapify: { screen: () => import("./MapGeoapifyScreen"), isFullHeight: true },
};
