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
  /** It lies somewhere in its city: only the address leads there. */
  isApproximate?: boolean;
  /** In kilometres, when the request named a position. */
  distance?: number;
}

/** The points of one city. */
export interface MapCluster {
  latitude: number;
  longitude: number;
  city: string;
  userCount: number;
  shopCount: number;
  adCount: number;
  cafeCount: number;
}

export interface TileConfig {
  tileUrl: string;
  markers: Partial<Record<MapMarkerType, { color: string }>>;
}

/** GeoJSON. A position is [longitude, latitude]. */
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
