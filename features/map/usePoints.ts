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

/** What the map shows of the world. */
export type Area = Extract<MapMessage, { type: "boundsChanged" }>;

/** From which zoom on there are points. From afar the map draws cities in their place. */
const nearest = 10;

/** What there is in sight, and how many points each city has. */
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
    // The points stay while the map moves on, and only those around are worth keeping.
    placeholderData: keepPreviousData,
    gcTime: 60_000,
  });
  const summary = useRead({ queryKey: [userId, "map", "summary"], queryFn: mapService.getSummary });
  const names = usePlaceNames();
  const nameStreet = useStreetNames();
  // A kind that is switched off leaves at once, however long the answer takes.
  const found = isNear ? (query.data?.markers.filter(({ type }) => categories.includes(type)) ?? []) : [];
  const points = found.map((point) => {
    const { type, city, subtitle } = point;
    const isStreet = type === "cafe"; // that of the others is their city
    return { ...point, subtitle: isStreet ? nameStreet({ city, address: subtitle }) : names.whole(subtitle) };
  });
  const clusters = summary.data?.clusters.map((city) => ({ ...city, city: names.city(city.city) }));
  return {
    points,
    query: { ...query, isPending: isWanted && query.isPending },
    clusters,
  };
}
