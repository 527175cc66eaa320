/*
 * Shows a map pin beside the place, whose wording comes from usePlaceNames.
 */
import { usePlaceNames } from "core/location/placeNames";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";

/** Location of an opportunity. Renders nothing if it is remote. */
export function PlaceLine({ place }: { place: string }) {
  const { inks } = useTheme();
  const names = usePlaceNames();
  // Comes after both hooks, since React needs the same hooks in each render, also when `place`
  // turns from empty to filled.
  if (!place) return null;
  return (
    <View style={styles.line}>
      <MapPin size={15} color={inks.accent} />
      <Text kind="label" tone="secondary" style={styles.text}>
        {names.whole(place)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 6 },
  text: { flex: 1 },
});
