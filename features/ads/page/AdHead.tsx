/*
 * Shows the top of an ad's page from the ad alone, with the names of its category and city looked
 * up through hooks. Category and price share a row that wraps when both don't fit.
 */
import { usePlaceNames } from "core/location/placeNames";
import { IconLine } from "core/ui/IconLine";
import { Text } from "core/ui/Text";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { useCategoryName } from "../CategoryPills";
import { usePriceTag } from "../usePriceTag";

/** Title, category, price and place. */
export function AdHead({ ad }: { ad: Ad }) {
  const names = usePlaceNames();
  const category = useCategoryName(ad.category);
  // Worked out for each ad because a hook can't be called conditionally. It is drawn only for a
  // free ad or a price other than 0, so the "negotiable" text that usePriceTag gives for 0 does
  // not appear here.
  const price = usePriceTag(ad);
  return (
    <View style={styles.head}>
      <Text kind="title" selectable>
        {ad.title}
      </Text>
      <View style={styles.row}>
        <Text kind="caption" tone="accent" style={styles.category}>
          {category}
        </Text>
        {ad.isFree || ad.price ? (
          <Text kind="title" tone="accent" align="right" style={styles.price}>
            {price}
          </Text>
        ) : null}
      </View>
      <IconLine icon={MapPin} text={[names.city(ad.city), ad.district].filter(Boolean).join(", ")} />
    </View>
  );
}

/**
 * The category grows to fill its row, which pushes the price to the right edge.
 */
const styles = StyleSheet.create({
  head: { gap: 8 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  category: { flexGrow: 1, fontWeight: "700", letterSpacing: 0.6, textTransform: "uppercase" },
  price: { fontSize: 20, lineHeight: 26 },
});
