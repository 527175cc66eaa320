/*
 * Shows a stay's amenities as a grid of tiles with an icon and a name in the user's language. The
 * stored amenity names drive everything: each one picks an icon from the map, goes to
 * `getAmenityLabel` and serves as the React key.
 */
import { useTranslation } from "core/language/useTranslation";
import { Section } from "core/ui/Section";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import Car from "lucide-react-native/icons/car";
import CircleCheck from "lucide-react-native/icons/circle-check";
import Coffee from "lucide-react-native/icons/coffee";
import Droplets from "lucide-react-native/icons/droplets";
import Utensils from "lucide-react-native/icons/utensils";
import Warehouse from "lucide-react-native/icons/warehouse";
import Wifi from "lucide-react-native/icons/wifi";
import Wind from "lucide-react-native/icons/wind";
import { StyleSheet, View } from "react-native";
import { getAmenityLabel } from "../vocabulary";

/**
 * The keys must match the stored amenity names exactly. A name without an entry still gets a tile,
 * with the check mark as its icon.
 */
const icons = new Map<string, LucideIcon>([
  ["wifi", Wifi],
  ["ac", Wind],
  ["hot_water", Droplets],
  ["prasadam", Coffee],
  ["kitchen", Utensils],
  ["laundry", Warehouse],
  ["parking", Car],
]);

export function Amenities({ amenities }: { amenities: string[] }) {
  const { t, language } = useTranslation();
  const { colors, inks } = useTheme();
  // Without amenities the titled section disappears as a whole. The return stands after the hooks,
  // because React needs the same hooks to run on every render.
  if (amenities.length === 0) return null;
  return (
    <Section title={t("travel.stay.amenities")}>
      <View style={styles.grid}>
        {amenities.map((amenity) => {
          // The name is also the tile's key, so the list is expected to hold each amenity once.
          const Icon = icons.get(amenity) ?? CircleCheck;
          return (
            <View
              key={amenity}
              style={[styles.tile, { backgroundColor: colors.surface, borderColor: colors.border }]}
            >
              <Icon size={20} color={inks.accent} />
              <Text kind="label" style={styles.name}>
                {getAmenityLabel(amenity, language)}
              </Text>
            </View>
          );
        })}
      </View>
    </Section>
  );
}

/**
 * A basis of 45% puts two tiles in a row, since a third would need 135%. On a grid 360 wide, two
 * take 162 each plus the gap of 8, which is 332, and `flexGrow` shares out the remaining 28. A
 * last tile alone in its row grows to the full width.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tile: {
    flexBasis: "45%",
    flexGrow: 1,
    flexDirection: "row",
    alignItems: "center",
    gap: 10,
    minHeight: 52,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 14,
    borderWidth: 1,
  },
  name: { flex: 1 },
});
