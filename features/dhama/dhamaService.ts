import { apiClient } from "core/api/apiClient";
import { ask } from "core/api/ask";
import type { Json } from "core/api/records";
import { list } from "core/api/records";
import {
  type DhamaCollection,
  type DhamaFilterOptions,
  type DhamaMapMarker,
  type FoundPlace,
  type HolyPlace,
  normalizeDhamaCollection,
  normalizeHolyPlaceDetail,
  readFilters,
  readFoundPlace,
  readMarkers,
} from "./dhamaRecords";

/** All of them count together; what is empty is left out, but for the words. */
export interface PlacesQuery {
  search?: string;
  collection?: string;
  state?: string;
  tradition?: string;
  type?: string;
  limit?: number;
}

/** The guide of holy places. The server tells it in the reader's language. */
export const dhamaService = {
  async getPlaces(query: PlacesQuery = {}): Promise<{ places: FoundPlace[] }> {
    const { places } = await get("/dhama/places", "[DhamaHome] failed to load places", query);
    return { places: list(places, readFoundPlace) };
  },

  async getPlace(slug: string): Promise<HolyPlace> {
    const path = `/dhama/places/${encodeURIComponent(slug)}`;
    return normalizeHolyPlaceDetail(await get(path, "[HolyPlaceDetail] failed to load place"));
  },

  async getCollections(): Promise<{ collections: DhamaCollection[] }> {
    const failed = "[DhamaHome] failed to load collections";
    const { collections } = await get("/dhama/collections", failed, { limit: 20 });
    return { collections: list(collections, normalizeDhamaCollection) };
  },

  async getCollection(slug: string): Promise<DhamaCollection> {
    const path = `/dhama/collections/${encodeURIComponent(slug)}`;
    return normalizeDhamaCollection(await get(path, "[DhamaCollectionDetail] failed to load collection"));
  },

  async getMapMarkers(
    query: { collection?: string; limit?: number } = {},
  ): Promise<{ markers: DhamaMapMarker[] }> {
    const { markers } = await get("/dhama/map/markers", "[DhamaMap] failed to load markers", query);
    return { markers: readMarkers(markers) };
  },

  async getFilters(): Promise<DhamaFilterOptions> {
    return readFilters(await get("/dhama/filters", "[DhamaHome] failed to load filters"));
  },
};

const get = (path: string, failed: string, query: object = {}): Promise<Json> =>
  ask(apiClient.get(path, { query: { ...query } }), failed);
