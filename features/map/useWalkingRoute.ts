/*
 * Requests a walking route from the home position to a marker and passes its line to the caller,
 * or shows a message if there is none.
 */
import { useTranslation } from "core/language/useTranslation";
import type { MapMarker, MapRoute } from "core/map/map.types";
import { mapService } from "core/map/mapService";
import { useAction } from "core/query/useAction";
import { showProblem } from "core/ui/showProblem";
import type { Position } from "platform/position.types";

type Coordinates = MapRoute["features"][number]["geometry"]["coordinates"];

/** Finds the walking route from the place in the user's profile. Only the latest request counts. */
export function useWalkingRoute(home: Position | null, onFound: (coordinates: Coordinates) => void) {
  const { t } = useTranslation();
  return useAction(
    async ({ latitude, longitude }: MapMarker) =>
      home &&
      mapService.getRoute({
        startLat: home.latitude,
        startLng: home.longitude,
        endLat: latitude,
        endLng: longitude,
        mode: "walk",
      }),
    {
      latestOnly: true,
      whileOpen: true,
      // Without a home no request is made and `route` is null. That counts as a success, so the
      // message for it has to be shown here. Only the first feature of a route is used.
      onSuccess(route) {
        const coordinates = route?.features[0]?.geometry?.coordinates;
        if (coordinates) onFound(coordinates);
        if (!route) void showProblem(t("map.route_determine_error"));
      },
      // Reached when the request itself fails, not when the home is missing.
      onFailure: () => showProblem(t("map.route_build_error")),
    },
  );
}
