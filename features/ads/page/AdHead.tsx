import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Text } from "core/ui/Text";
import MapPin from "lucide-react-native/icons/map-pin";
import { StyleSheet, View } from "react-native";
import type { Ad } from "../adRecords";
import { useCategoryName } from "../CategoryPills";
import { IconLine } from "../IconLine";

/** What it is, what it costs and where. */
export function AdHead({ ad }: { ad: Ad }) {
  const { t } = useTranslation();
  const names = usePlaceNames();
  const category = useCategoryName(ad.category);
  const price = ad.isFree ? t("ads.price.free") : ad.price ? `${ad.price} ${ad.currency}` : "";
  return (
    <View style={styles.head}>
      <Text kind="title" selectable>
        {ad.title}
      </Text>
      <View style={styles.row}>
        <Text kind="caption" tone="accent" style={styles.category}>
          {category}
        </Text>
        {price ? (
          <Text kind="title" tone="accent" align="right" style={styles.price}>
            {price}
          </Text>
        ) : null}
      </View>
      <IconLine icon={MapPin} text={[names.city(ad.city), ad.district].filter(Boolean).join(", ")} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8 },
  row: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 10 },
  category: { flexGrow: 1, fontWeight: "700", letterSpacing: 0.6, textTransform: "uppercase" },
  price: { fontSize: 20, lineHeight: 26 },
});
