/*
 * Connects the map frame with the search, the filters, the card of the selected point and the list
 * of nearby points. Data reaches the map as layers computed from state, while camera moves and
 * drawn routes go through its imperative controls. Messages from the map come back through one
 * handler, which updates the visible area or the selection. A new area changes the input of the
 * points query, whose result feeds both the map and the list.
 */
import { useTranslation } from "core/language/useTranslation";
import { type MapControls, MapFrame, type MapMessage } from "core/map/MapFrame";
import type { MapMarker, PlaceCompletion } from "core/map/map.types";
import { findDirections } from "core/map/searchMap";
import { openAddress } from "core/openAddress";
import { useUser } from "core/session/UserProvider";
import { column } from "core/ui/column";
import { FrontMode } from "core/ui/FrontMode";
import { HiddenTitle } from "core/ui/HiddenTitle";
import { useTheme } from "core/ui/useTheme";
import type { Position } from "platform/position.types";
import { useEffect, useRef, useState } from "react";
import { StyleSheet, useWindowDimensions, View } from "react-native";
import { KindChips } from "./KindChips";
import { LocateButton } from "./LocateButton";
import { NearbySheet } from "./nearby/NearbySheet";
import { PointCard } from "./PointCard";
import { drawPoints, stylePoints } from "./page/drawPoints";
import type { FocusMarker, MapFilters } from "./routes";
import { SearchBar } from "./search/SearchBar";
import { type Area, usePoints } from "./usePoints";
import { useWalkingRoute } from "./useWalkingRoute";

/**
 * Initial centre if the map is opened without a point and the profile has no place.
 */
const moscow = { latitude: 55.7558, longitude: 37.6173 };

interface Props {
  filters?: MapFilters;
  focusMarker?: FocusMarker;
}

/** Map of people, shops, ads and cafes. */
export default function MapGeoapifyScreen({ filters: given, focusMarker }: Props) {
  const { t } = useTranslation();
  const theme = useTheme();
  const { height } = useWindowDimensions();
  const { user } = useUser();
  // Null until the frame is mounted, hence the optional calls below.
  const map = useRef<MapControls>(null);
  const [filters, setFilters] = useState<MapFilters>({ ...given });
  // Undefined until the map first reports its bounds.
  const [area, setArea] = useState<Area>();
  const [stop, setStop] = useState(0);
  /** Position of the device. Distances and routes start at the place in the user's profile instead. */
  const [here, setHere] = useState<Position>();
  // Needs both coordinates. A missing or zero value gives null, and the map then starts at the
  // default centre.
  const home =
    user?.latitude && user.longitude ? { latitude: user.latitude, longitude: user.longitude } : null;
  const { points, query, clusters } = usePoints(filters, area, home);
  /** The selected point. Null after closing its card; undefined selects the point for which the map was opened. */
  const [chosen, setChosen] = useState<MapMarker | null>();
  // The lookup runs at each render, so the card of the requested point appears once the points
  // have loaded. A chosen marker is kept as an object and stays selected even if it drops out of
  // the points.
  const point = chosen === undefined ? points.find((marker) => isSame(marker, focusMarker)) : chosen;

  // If the map is opened again while it is in the stack, it applies the new parameters.
  useEffect(() => setFilters((last) => ({ ...last, ...given })), [given]);
  // Resetting to undefined, not null, lets the new point be selected even if the user closed a
  // card before.
  useEffect(() => {
    if (!focusMarker) return;
    setChosen(undefined);
    map.current?.show({ ...focusMarker, zoom: 16 });
  }, [focusMarker]);

  const route = useWalkingRoute(home, (coordinates) => map.current?.call("drawRoute", coordinates));
  const goTo = (marker: MapMarker) => {
    // An approximate marker has no exact place to walk to, so directions are opened outside this
    // map, and the selection and the sheet stay as they are.
    if (marker.isApproximate) return void openAddress(findDirections(marker));
    setChosen(marker);
    // Returns the sheet to its initial stop, as does focusing a point.
    setStop(0);
    void route.run(marker);
  };
  const focus = (marker: MapMarker) => {
    setChosen(marker);
    setStop(0);
    map.current?.show({ ...marker, zoom: 17 });
  };
  const showPlace = ({ lat, lon, formatted }: PlaceCompletion) => {
    map.current?.show({ latitude: lat, longitude: lon, zoom: 16 });
    map.current?.call("showSearchMarker", lat, lon, formatted ?? "");
  };
  const showDevice = (position: Position) => {
    // Changes the position drawn on the map, but not the origin of distances and routes.
    setHere(position);
    map.current?.show({ ...position, zoom: 15 });
  };
  const handleMessage = (message: MapMessage) => {
    if (message.type === "boundsChanged") setArea(message);
    if (message.type === "clusterClick")
      map.current?.show({ latitude: message.lat, longitude: message.lng, zoom: 12 });
    if (message.type === "markerClick") {
      // Looks up the full marker, since the message carries just its id and type. If it is no
      // longer among the points, the current selection stays.
      const tapped = points.find((marker) => isSame(marker, { id: message.id, type: message.markerType }));
      if (tapped) setChosen(tapped);
    }
    // Null keeps the card closed. Undefined would select the point for which the map was opened
    // again.
    if (message.type === "mapClick") setChosen(null);
  };

  return (
    <View style={[styles.screen, { backgroundColor: theme.colors.background }]}>
      <FrontMode />
      <HiddenTitle>{t("map.title")}</HiddenTitle>
      <SearchBar near={area && middleOf(area)} onPick={showPlace}>
        <KindChips filters={filters} onChange={setFilters} />
      </SearchBar>
      <View style={styles.map}>
        <MapFrame
          ref={map}
          view={focusMarker ? { ...focusMarker, zoom: 16 } : { ...(home ?? moscow), zoom: 4 }}
          script={drawPoints(theme)}
          styles={stylePoints(theme)}
          layers={{
            setFilters: nameKinds(filters),
            updateMarkers: points,
            updateClusters: clusters,
            showUser: here ?? home,
          }}
          onMessage={handleMessage}
        />
      </View>
      <View style={[styles.low, { bottom: height * 0.1 + 12 }]}>
        <LocateButton onFound={showDevice} />
        {point ? (
          <PointCard
            point={point}
            isFindingRoute={route.isRunning}
            onRoute={() => goTo(point)}
            onClose={() => setChosen(null)}
          />
        ) : null}
      </View>
      <NearbySheet
        points={points}
        query={query}
        stop={stop}
        onStop={setStop}
        onFocus={focus}
        onRoute={goTo}
      />
    </View>
  );
}

/** Ids are unique only within a type. */
const isSame = (marker: MapMarker, wanted?: Pick<FocusMarker, "id" | "type">): boolean =>
  marker.id === wanted?.id && marker.type === wanted.type;

/**
 * Translates the filters to the names of marker types. An unset filter counts as on, so empty
 * filters show all four types.
 */
const nameKinds = ({ showUsers, showShops, showAds, showCafes }: MapFilters) => ({
  user: showUsers !== false,
  shop: showShops !== false,
  ad: showAds !== false,
  cafe: showCafes !== false,
});

/**
 * For example, bounds from 55 to 56 north and 37 to 38 east give 55.5, 37.5. The search uses it as
 * the place to search near.
 */
const middleOf = ({ bounds: { north, south, east, west } }: Area): Position => ({
  latitude: (north + south) / 2,
  longitude: (east + west) / 2,
});

/**
 * The bottom offset of the low group is added at render because it depends on the window: a height
 * of 800 gives 92. With "box-none" the group itself takes no touches, so the map can be moved
 * between its children.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, overflow: "hidden" },
  // Rendered after the search for the focus order, but shown beneath it.
  map: { flex: 1, zIndex: -1 },
  low: {
    position: "absolute",
    ...column,
    paddingHorizontal: 16,
    gap: 12,
    pointerEvents: "box-none",
  },
});
