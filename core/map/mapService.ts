/*
 * Requests the map's data from the server and turns the JSON into the types of `map.types`.
 * Markers and clusters are read field by field and dropped if `hasPlace` finds no position, so
 * callers can draw all they get. The object keeps no state and also offers the helpers of
 * `mapDrawing`, so that features need a single import.
 */
import { getJson } from "core/api/getJson";
import { flag, id, type Json, list, number, text, whole } from "core/api/records";
import { submit } from "core/submit/submit";
import { hasPlace } from "./hasPlace";
import type {
  MapCluster,
  MapMarker,
  MapMarkerType,
  MapRoute,
  PlaceCompletions,
  TileConfig,
} from "./map.types";
import {
  type BoundingBox,
  formatDistance,
  getMarkerColor,
  getMarkerIcon,
  getNormalizedLanguage,
  regionToBoundingBox,
  shouldShowClusters,
} from "./mapDrawing";

interface MarkersQuery extends Partial<BoundingBox> {
  categories?: MapMarkerType[];
  limit?: number;
  /** With the user's position, each marker contains its distance. */
  userLat?: number;
  userLng?: number;
}

interface RouteQuery {
  startLat: number;
  startLng: number;
  endLat: number;
  endLng: number;
  mode: "walk";
}

/** Markers on the map, routes and place search. */
export const mapService = {
  getNormalizedLanguage,

  async getMarkers(wanted: MarkersQuery): Promise<{ markers: MapMarker[] }> {
    // `||` turns an empty list of categories, joined to "", and a limit of 0 into undefined, which
    // is left out of the URL. Coordinates are passed unchanged, because 0 is a valid edge of the
    // box.
    const query = {
      lat_min: wanted.latMin,
      lat_max: wanted.latMax,
      lng_min: wanted.lngMin,
      lng_max: wanted.lngMax,
      categories: wanted.categories?.join(",") || undefined,
      limit: wanted.limit || undefined,
      user_lat: wanted.userLat,
      user_lng: wanted.userLng,
    };
    const { markers } = await getJson("/map/markers", query);
    return { markers: list(markers, readMarker).filter(hasPlace) };
  },

  async getSummary(): Promise<{ clusters: MapCluster[] }> {
    const { clusters } = await getJson("/map/summary");
    return { clusters: list(clusters, readCluster).filter(hasPlace) };
  },

  // `mapConfigQuery` passes this method on without its object, so it must not use `this`.
  async getTileConfig(): Promise<TileConfig> {
    const { tileUrl, markers } = await getJson("/map/config");
    // With an empty URL, `MapFrame` uses the OpenStreetMap tiles. Missing marker colours become an
    // empty object.
    return { tileUrl: text(tileUrl), markers: whole(markers ?? {}) };
  },

  async getRoute({ startLat, startLng, endLat, endLng, mode }: RouteQuery): Promise<MapRoute> {
    const data = await submit("/map/route", { startLat, startLng, endLat, endLng, mode }, "no retry");
    // The collection's type is set here, so only the features are taken from the response.
    return { type: "FeatureCollection", features: list(data.features, whole<MapRoute["features"][number]>) };
  },

  /** Places that start with the given text, those near the position first. */
  async autocomplete(begin: string, lat?: number, lng?: number, limit = 5): Promise<PlaceCompletions> {
    // `lat` and `lng` are left out of the URL if the caller has no position.
    const { features } = await getJson("/map/autocomplete", { text: begin, lat, lng, limit });
    return { features: list(features, whole<PlaceCompletions["features"][number]>) };
  },

  regionToBoundingBox,
  getMarkerIcon,
  getMarkerColor,
  formatDistance,
  shouldShowClusters,
};

/**
 * The cast doesn't check the type, so an unknown one gets through; `getMarkerIcon` and
 * `getMarkerColor` have a default for it. A missing distance stays undefined, as 0 would mean that
 * the marker is at the user's position.
 */
const readMarker = (marker: Json): MapMarker => ({
  id: id(marker.id),
  type: text(marker.type) as MapMarkerType,
  latitude: number(marker.latitude),
  longitude: number(marker.longitude),
  title: text(marker.title),
  subtitle: text(marker.subtitle),
  avatarUrl: text(marker.avatarUrl),
  city: text(marker.city),
  isApproximate: flag(marker.isApproximate),
  distance: marker.distance == null ? undefined : number(marker.distance),
});

const readCluster = (cluster: Json): MapCluster => ({
  latitude: number(cluster.latitude),
  longitude: number(cluster.longitude),
  city: text(cluster.city),
  userCount: number(cluster.userCount),
  shopCount: number(cluster.shopCount),
  adCount: number(cluster.adCount),
  cafeCount: number(cluster.cafeCount),
});
