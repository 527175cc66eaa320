/*
 * Shows suggested places in a scrolling box of limited height and reports the pressed one. Presses
 * are handled while the keyboard is open; otherwise the first one would only close it.
 */
import type { PlaceCompletion } from "core/map/map.types";
import { Row } from "core/ui/Row";
import { useTheme } from "core/ui/useTheme";
import Search from "lucide-react-native/icons/search";
import { ScrollView, StyleSheet, View } from "react-native";

interface Props {
  places: PlaceCompletion[];
  onPick: (place: PlaceCompletion) => void;
}

export function Suggestions({ places, onPick }: Props) {
  const { colors, brand } = useTheme();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={[styles.list, brand.shadows.medium, { backgroundColor: colors.background }]}
      contentContainerStyle={styles.rows}
    >
      {places.map((place) => (
        <Row
          key={place.place_id}
          icon={Search}
          title={place.formatted}
          end={<View />}
          onPress={() => {
            // A place without usable coordinates stays in the list, but pressing it does nothing.
            // `Number.isFinite` converts nothing, so the string "52.5" is refused like undefined
            // or NaN.
            if (Number.isFinite(place.lat) && Number.isFinite(place.lon)) onPick(place);
          }}
        />
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: 260, borderRadius: 20 },
  rows: { paddingHorizontal: 12, paddingVertical: 4 },
});
