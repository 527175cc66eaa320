/*
 * Connects a map drawn by the script in cafesDrawing with the cafe data. Data goes in through the
 * layers, whose names match functions in that script; clicks and moves come back as messages to
 * handleMessage. A move sets the area, the area loads the cafes in it, and these return to the map
 * as markers. Separately, the screen looks for the cafe nearest to the user's saved home, or to
 * the device when the locate button is pressed, so that the view can frame both.
 */
import { keepPreviousData } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { geoLocationService } from "core/location/geoLocationService";
import { usePlaceNames } from "core/location/placeNames";
import { type MapControls, MapFrame, type MapMessage } from "core/map/MapFrame";
import type { MapMarker } from "core/map/map.types";
import type { BoundingBox } from "core/map/mapDrawing";
import { mapService } from "core/map/mapService";
import { useAction } from "core/query/useAction";
import { useRead } from "core/query/useRead";
import { useUser } from "core/session/UserProvider";
import { IconButton } from "core/ui/IconButton";
import { Screen } from "core/ui/Screen";
import { showProblem } from "core/ui/showProblem";
import { useTheme } from "core/ui/useTheme";
import LocateFixed from "lucide-react-native/icons/locate-fixed";
import type { Position } from "platform/position.types";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { FocusMarker } from "../routes";
import { CafeOnMap } from "./CafeOnMap";
import { cafesZoom, drawCafes, styleCafes } from "./cafesDrawing";

const moscow = { latitude: 55.7558, longitude: 37.6173 };

export default function CafesMapScreen({ focusMarker }: { focusMarker?: FocusMarker }) {
  const { t } = useTranslation();
  const theme = useTheme();
  const { user } = useUser();
  const map = useRef<MapControls>(null);
  // Stays undefined until the map reports bounds at a zoom of at least cafesZoom.
  const [area, setArea] = useState<BoundingBox>();
  const [chosen, setChosen] = useState<MapMarker>();
  // A coordinate of 0 counts as not set, like a missing one, and home needs both values.
  const [userLat, userLng] = [user?.latitude || undefined, user?.longitude || undefined];
  const home = userLat && userLng ? { latitude: userLat, longitude: userLng } : null;
  /** The device's location. */
  const [here, setHere] = useState<Position>();

  const names = usePlaceNames();
  const summary = useRead({ queryKey: [user?.ID, "map", "summary"], queryFn: mapService.getSummary });
  // City names are replaced by those from usePlaceNames before they reach the map, where they
  // serve as badge titles. The other fields, such as coordinates and counts, are kept.
  const cities = summary.data?.clusters.map((city) => ({ ...city, city: names.city(city.city) }));
  // The area is part of the key, so each new one is a new query. keepPreviousData leaves the
  // earlier markers in place meanwhile; without it they would vanish on every move.
  const cafes = useRead({
    queryKey: [user?.ID, "map", "cafes", area],
    queryFn: () => mapService.getMarkers({ ...area, categories: ["cafe"], limit: 100, userLat, userLng }),
    enabled: area !== undefined,
    placeholderData: keepPreviousData,
  });

  // Skipped if the screen was opened for a particular marker, since moving the view to the home's
  // surroundings would lead away from it. The cast of home relies on the same condition: the query
  // isn't enabled while home is null.
  const atHome = useRead({
    queryKey: [user?.ID, "map", "nearest cafe", home],
    queryFn: () => findAround(home as Position),
    enabled: home !== null && !focusMarker,
  });

  // A failure to find the device rejects and ends in onFailure. A failure to find cafes is caught
  // instead, so the user still gets to their own position, just without a cafe.
  const findHere = async () => {
    const { latitude, longitude } = await geoLocationService.detectLocation();
    const place = { latitude, longitude };
    return (await findAround(place).catch(() => null)) ?? { place };
  };
  const locate = useAction(findHere, {
    whileOpen: true,
    // The result has a "cafe" key only if one was found, which tells the two cases apart. With a
    // cafe the map frames both points, without one it centres on the place at zoom 15.
    onSuccess: (around) => {
      setHere(around.place);
      if ("cafe" in around) map.current?.call("showAround", around);
      else map.current?.show({ ...around.place, zoom: 15 });
    },
    onFailure: () => showProblem(t("map.location_error")),
  });

  const handleMessage = (message: MapMessage) => {
    // Below cafesZoom the last area is kept, so zooming out doesn't request cafes for a whole
    // region. The map's compass names are translated into the limits that the request takes.
    if (message.type === "boundsChanged" && message.zoom >= cafesZoom) {
      const { south, north, west, east } = message.bounds;
      setArea({ latMin: south, latMax: north, lngMin: west, lngMax: east });
    }
    // Zoom 12 lies above cafesZoom (10), so a click on a city's badge leads from badges to single
    // cafes.
    if (message.type === "clusterClick")
      map.current?.show({ latitude: message.lat, longitude: message.lng, zoom: 12 });
    // The message carries only an id, so the marker is looked up in the loaded data. If it is no
    // longer there, the earlier choice stays.
    if (message.type === "markerClick")
      setChosen((last) => cafes.data?.markers.find(({ id }) => id === message.id) ?? last);
    if (message.type === "mapClick") setChosen(undefined);
  };

  // Without a home, the map starts at Moscow. Zoom 4 is below cafesZoom, so this start shows the
  // badges of cities and no area is loaded yet.
  const start = { latitude: userLat ?? moscow.latitude, longitude: userLng ?? moscow.longitude, zoom: 4 };
  return (
    <Screen title={t("cafe.map.title")}>
      <MapFrame
        ref={map}
        view={focusMarker ? { ...focusMarker, zoom: 15 } : start}
        script={drawCafes}
        styles={styleCafes(theme)}
        layers={{
          updateMarkers: cafes.data?.markers,
          updateClusters: cities,
          showUser: here ?? home,
          openAround: atHome.data ?? undefined,
        }}
        onMessage={handleMessage}
      />
      <View style={styles.locate}>
        <IconButton
          icon={LocateFixed}
          color={theme.colors.accent}
          label={t("map.locate")}
          onPress={locate.run}
          busy={locate.isRunning}
          filled
        />
      </View>
      {chosen ? <CafeOnMap cafe={chosen} /> : null}
    </Screen>
  );
}

/** Returns the given place with the nearest cafe, or null if there is no cafe. */
async function findAround(place: Position) {
  const { latitude: userLat, longitude: userLng } = place;
  const { markers } = await mapService.getMarkers({ categories: ["cafe"], limit: 100, userLat, userLng });
  // The smallest distance comes first: 3, 1, 2 gives the cafe at 1. An empty list leaves cafe
  // undefined, which becomes null because a query function mustn't return undefined.
  const [cafe] = markers.sort((one, other) => (one.distance ?? 0) - (other.distance ?? 0));
  return cafe ? { place, cafe } : null;
}

const styles = StyleSheet.create({
  locate: { position: "absolute", right: 20, bottom: 190 },
});
