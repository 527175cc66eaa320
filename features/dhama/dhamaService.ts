/*
 * Requests the guide's content and passes each answer through a reader of `dhamaRecords`, so
 * callers get typed records instead of raw JSON. The methods share no state and catch no errors: a
 * failed request rejects the returned promise. Lists are returned inside an object under the name
 * they have in the answer.
 */
import { getJson } from "core/api/getJson";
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

/** Places have to match all filters. Empty filters are omitted from the request. */
export interface PlacesQuery {
  search?: string;
  collection?: string;
  state?: string;
  tradition?: string;
  type?: string;
  limit?: number;
}

/** The guide of holy places, in the app's language. */
export const dhamaService = {
  async getPlaces(query: PlacesQuery = {}): Promise<{ places: FoundPlace[] }> {
    const { places } = await getJson("/dhama/places", query);
    return { places: list(places, readFoundPlace) };
  },

  async getPlace(slug: string): Promise<HolyPlace> {
    // Encoding keeps the slug within one path segment: "a/b" becomes "a%2Fb" instead of adding a
    // level to the path.
    const path = `/dhama/places/${encodeURIComponent(slug)}`;
    return normalizeHolyPlaceDetail(await getJson(path));
  },

  async getCollections(): Promise<{ collections: DhamaCollection[] }> {
    // One request with a fixed limit of 20; no further page is requested.
    const { collections } = await getJson("/dhama/collections", { limit: 20 });
    return { collections: list(collections, normalizeDhamaCollection) };
  },

  async getCollection(slug: string): Promise<DhamaCollection> {
    const path = `/dhama/collections/${encodeURIComponent(slug)}`;
    return normalizeDhamaCollection(await getJson(path));
  },

  async getMapMarkers(
    query: { collection?: string; limit?: number } = {},
  ): Promise<{ markers: DhamaMapMarker[] }> {
    const { markers } = await getJson("/dhama/map/markers", query);
    // Can return fewer markers than the answer holds, as those without valid coordinates are
    // dropped.
    return { markers: readMarkers(markers) };
  },

  async getFilters(): Promise<DhamaFilterOptions> {
    return readFilters(await getJson("/dhama/filters"));
  },
};
