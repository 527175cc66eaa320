import { keepPreviousData } from "@tanstack/react-query";
import { usePlaceNames } from "core/location/placeNames";
import { useStreetNames } from "core/location/useStreetNames";
import type { MapMessage } from "core/map/MapFrame";
import { mapService } from "core/map/mapService";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import type { Position } from "platform/position.types";
import { kinds } from "./kinds";
import type { MapFilters } from "./routes";

/** The visible part of the map. */
export type Area = Extract<MapMessage, { type: "boundsChanged" }>;

/** Zoom level from which points are loaded. Below it the map shows cities. */
const nearest = 10;

/** Returns the visible points, and the number of points in each city. */
export function usePoints(filters: MapFilters, area: Area | undefined, home: Position | null) {
  const userId = useUserId();
  const categories = kinds.filter(({ filter }) => filters[filter] !== false).map(({ type }) => type);
  const isNear = area !== undefined && area.zoom >= nearest;
  const isWanted = isNear && categories.length > 0;
  const query = useRead({
    queryKey: [userId, "map", "points", area?.bounds, categories, home],
    queryFn: () =>
      mapService.getMarkers({
        latMin: area?.bounds.south,
        latMax: area?.bounds.north,
        lngMin: area?.bounds.west,
        lngMax: area?.bounds.east,
        categories,
        limit: 200,
        userLat: home?.latitude,
        userLng: home?.longitude,
      }),
    enabled: isWanted,
    // Keeps the previous points while the map moves, but caches them only briefly.
    placeholderData: keepPreviousData,
    gcTime: 60_000,
  });
  const summary = useRead({ queryKey: [userId, "map", "summary"], queryFn: mapService.getSummary });
  const names = usePlaceNames();
  const nameStreet = useStreetNames();
  // Filters on the client, too, so that a deselected type disappears before the response.
  const found = isNear ? (query.data?.markers.filter(({ type }) => categories.includes(type)) ?? []) : [];
  const points = found.map((point) => {
    const { type, city, subtitle } = point;
    const isStreet = type === "cafe"; // the other types have their city in this field
    return { ...point, subtitle: isStreet ? nameStreet({ city, address: subtitle }) : names.whole(subtitle) };
  });
  const clusters = summary.data?.clusters.map((city) => ({ ...city, city: names.city(city.city) }));
  return {
    points,
    query: { ...query, isPending: isWanted && query.isPending },
    clusters,
  };
}
