export type MapMarkerType = "user" | "shop" | "ad" | "cafe";

export interface MapMarker {
  id: number;
  type: MapMarkerType;
  latitude: number;
  longitude: number;
  title: string;
  subtitle: string;
  avatarUrl: string;
  city: string;
  /** The position is only that of the city, so directions need the address. */
  isApproximate?: boolean;
  /** In kilometres; only if the request contained a position. */
  distance?: number;
}

/** Number of markers in a city. */
export interface MapCluster {
  latitude: number;
  longitude: number;
  city: string;
  userCount: number;
  shopCount: number;
  adCount: number;
  cafeCount: number;
}

/** URL template of the map tiles, and the colours of the markers. */
export interface TileConfig {
  tileUrl: string;
  markers: Partial<Record<MapMarkerType, { color: string }>>;
}

/** GeoJSON, with positions as [longitude, latitude]. */
export interface MapRoute {
  type: "FeatureCollection";
  features: {
    type: "Feature";
    properties: Record<string, unknown>;
    geometry: { type: "LineString"; coordinates: [number, number][] };
  }[];
}

export interface PlaceCompletions {
  features: { properties: PlaceCompletion }[];
}

export interface PlaceCompletion {
  place_id: string;
  city?: string;
  name?: string;
  country?: string;
  lat: number;
  lon: number;
  formatted: string;
}
