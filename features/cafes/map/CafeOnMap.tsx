/*
 * Shows the cafe picked on the map as a card floating over it, with a row that opens the cafe's
 * page and a button for directions. All it displays comes from the marker that the map screen
 * passes in, so it loads nothing itself.
 */
import { useTranslation } from "core/language/useTranslation";
import { useStreetNames } from "core/location/useStreetNames";
import type { MapMarker } from "core/map/map.types";
import { findDirections } from "core/map/searchMap";
import { open } from "core/navigation/open";
import { openAddress } from "core/openAddress";
import { Button } from "core/ui/Button";
import { Row } from "core/ui/Row";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import Navigation from "lucide-react-native/icons/navigation";
import { StyleSheet, View } from "react-native";

/** The cafe selected on the map, with directions. */
export function CafeOnMap({ cafe }: { cafe: MapMarker }) {
  const { t } = useTranslation();
  const { colors, brand } = useTheme();
  // A marker carries the street address in its subtitle; it is renamed because nameStreet takes an
  // object with city and address. The marker's id serves as the cafe's id when the page is opened.
  const { id, title, subtitle: address, city } = cafe;
  const nameStreet = useStreetNames();
  return (
    <View
      style={[
        styles.card,
        brand.shadows.medium,
        { backgroundColor: colors.background, borderColor: colors.border },
      ]}
    >
      <Row
        icon={MapPin}
        title={title}
        detail={nameStreet({ city, address })}
        onPress={() => open("CafeDetail", { cafeId: id })}
      />
      <Button
        kind="secondary"
        icon={Navigation}
        title={t("map.navigate")}
        onPress={() => openAddress(findDirections(cafe))}
      />
    </View>
  );
}

/**
 * Taken out of the layout and pinned to the bottom, so the map doesn't change size when a cafe is
 * chosen or dismissed.
 */
const styles = StyleSheet.create({
  card: {
    position: "absolute",
    left: 20,
    right: 20,
    bottom: 40,
    padding: 12,
    gap: 8,
    borderRadius: 20,
    borderWidth: StyleSheet.hairlineWidth,
  },
});
