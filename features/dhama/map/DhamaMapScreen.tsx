/*
 * Shows the holy places on a map, with a short list of the first ones below. Both are drawn from
 * the same loaded markers. The map is drawn by a script inside `MapFrame`: markers go in through
 * `layers`, and a selected place comes back as a message that opens its details. Without markers
 * the map shows India, and a message takes the place of the list.
 */
import logo from "assets/logo_selvara.png";
import { useTranslation } from "core/language/useTranslation";
import { MapFrame, type MapMessage } from "core/map/MapFrame";
import { open } from "core/navigation/open";
import { useRead } from "core/query/useRead";
import { Button } from "core/ui/Button";
import { Card } from "core/ui/Card";
import { Row } from "core/ui/Row";
import { Skeleton } from "core/ui/Skeleton";
import { Empty } from "core/ui/states";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { Image } from "expo-image";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import { markersQuery, useGuideKey } from "../dhamaQueries";
import type { DhamaMapMarker } from "../dhamaRecords";
import { whereIs } from "../filterLabels";
import { GuidePart } from "../GuidePart";
import { GuideScreen } from "../GuideScreen";
import { drawPlaces, stylePlaces } from "./placesDrawing";

/**
 * Starting view when there is no marker to centre on.
 */
const india = { latitude: 23.5937, longitude: 78.9629, zoom: 4 };

/** Map of all holy places, or of those in a collection. */
export default function DhamaMapScreen({ collectionSlug }: { collectionSlug?: string }) {
  const { t } = useTranslation();
  // An empty slug from the route is treated like a missing one, so all places are requested.
  const query = useRead(markersQuery(useGuideKey(), collectionSlug || undefined));
  // Undefined until loaded. An empty array is truthy, so the map and the message for an empty
  // result are still shown in that case.
  const markers = query.data?.markers;
  return (
    <GuideScreen title={t("dhama.mapTitle")} scroll>
      <View style={styles.heading}>
        <Text kind="display">{t("dhama.mapTitle")}</Text>
        <Text tone="secondary">{t("dhama.mapSubtitle")}</Text>
      </View>
      <GuidePart name="map" query={query} loading={<MapSkeleton />}>
        {markers ? (
          <>
            <PlacesMap markers={markers} />
            <FirstPlaces markers={markers} />
          </>
        ) : null}
      </GuidePart>
    </GuideScreen>
  );
}

function PlacesMap({ markers }: { markers: DhamaMapMarker[] }) {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  // Undefined for an empty list, in which case the view falls back to `india`. Otherwise the map
  // is centred on the first marker, not on the middle of all markers.
  const [first] = markers;
  const edge = { borderColor: brand.colors.divider };
  const handleMessage = (message: MapMessage) => {
    // Messages of other types, and selections without a slug, are ignored here.
    if (message.type === "select" && message.slug) open("HolyPlaceDetail", { slug: message.slug });
  };
  // `where` is added to each marker so that the drawing script receives the finished location text
  // and needs no formatting of its own. The view around the logo claims touches that start on it,
  // so that they do not reach the map beneath.
  return (
    <View style={[styles.map, edge, { backgroundColor: colors.surface }]}>
      <MapFrame
        view={first ? { latitude: first.latitude, longitude: first.longitude, zoom: 5 } : india}
        script={drawPlaces}
        styles={stylePlaces}
        layers={{ updatePlaces: markers.map((marker) => ({ ...marker, where: whereIs(marker) })) }}
        onMessage={handleMessage}
        failedTexts={{ title: t("dhama.mapErrorTitle"), body: t("dhama.mapWebViewErrorBody") }}
      >
        <View onStartShouldSetResponder={() => true} style={[styles.logo, edge]}>
          <Image source={logo} style={styles.picture} contentFit="contain" alt="" />
        </View>
      </MapFrame>
    </View>
  );
}

function FirstPlaces({ markers }: { markers: DhamaMapMarker[] }) {
  const { t } = useTranslation();
  // Offers a way to the home screen without passing the collection on, since that collection has
  // no places to show on the map.
  if (markers.length === 0)
    return (
      <Empty icon={MapPin} title={t("dhama.mapEmptyTitle")} body={t("dhama.mapEmptyBody")}>
        <Button kind="secondary" title={t("dhama.showCollectionPlaces")} onPress={() => open("DhamaHome")} />
      </Empty>
    );
  // Lists at most 8 places, in the order of the markers. Further ones can be reached through the
  // map.
  return markers.slice(0, 8).map((marker) => (
    <Card key={marker.id} style={styles.place}>
      <Row
        icon={MapPin}
        title={marker.title}
        detail={whereIs(marker)}
        onPress={() => open("HolyPlaceDetail", { slug: marker.slug })}
      />
    </Card>
  ));
}

/**
 * The first block has the height and radius of the real map, so the list below it does not jump
 * when the map appears.
 */
const MapSkeleton = () => (
  <>
    <Skeleton height={360} borderRadius={20} />
    {[1, 2, 3, 4].map((card) => (
      <Skeleton key={card} height={68} borderRadius={18} />
    ))}
  </>
);

/**
 * The logo's picture is 55 high in a box of 40, so centring and `overflow` cut off its top and
 * bottom evenly. The box has borders and a rounded corner only on the sides facing the map, as it
 * sits in the map's bottom right corner.
 */
const styles = StyleSheet.create({
  heading: { gap: 2 },
  map: { height: 360, borderRadius: 20, borderWidth: 1, overflow: "hidden" },
  logo: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: 60,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    overflow: "hidden",
    backgroundColor: "rgba(255, 248, 235, 0.96)",
    borderTopWidth: 1,
    borderLeftWidth: 1,
    borderTopLeftRadius: 5,
  },
  picture: { width: 55, height: 55 },
  place: { paddingVertical: 2, paddingHorizontal: 12 },
});
