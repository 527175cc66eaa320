/*
 * Draws a shop as a card for a grid: a picture with the rating on top, and the name, category,
 * city and number of products below. It loads nothing by itself. The shop comes in as a whole, and
 * a press hands the same record back to the parent.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { usePlaceNames } from "core/location/placeNames";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { PictureLabel } from "core/ui/PictureLabel";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { LinearGradient } from "expo-linear-gradient";
import MapPin from "lucide-react-native/icons/map-pin";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";
import type { Shop } from "../marketRecords";
import { useCategoryName } from "./useCategoryName";

interface Props {
  shop: Shop;
  onPress: (shop: Shop) => void;
}

/** A shop in a two-column grid. */
export function ShopCard({ shop, onPress }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const { name, productsCount } = shop;
  // The city is looked up by the stored value, and the result is what the card displays.
  const city = usePlaceNames().city(shop.city);
  // The count is used twice: formatted as the number, and raw as `count`, from which the
  // translation picks the right form of the word.
  const products = `${format.number(productsCount)} ${t("market.map.productsCount", { count: productsCount })}`;
  // `useCategoryName` is a hook called inside the markup, so that line must not become
  // conditional.
  return (
    <Card onPress={() => onPress(shop)} style={styles.card}>
      <Sign shop={shop} />
      <View style={styles.content}>
        <Text kind="label" lines={2} style={styles.name}>
          {name}
        </Text>
        <Text kind="caption" tone="secondary" lines={1}>
          {useCategoryName(shop.category)}
        </Text>
        <View style={styles.place}>
          <MapPin size={13} color={colors.textSecondary} />
          <Text kind="caption" tone="secondary" lines={1} style={styles.city}>
            {city}
          </Text>
        </View>
        <Text kind="caption" lines={1}>
          {products}
        </Text>
      </View>
    </Card>
  );
}

/**
 * The upper part of the card. A shop without a logo gets an icon on the soft background instead.
 */
function Sign({ shop: { logoUrl, rating } }: { shop: Shop }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  const url = getMediaUrl(logoUrl);
  // The order matters, as later children are painted over earlier ones: first the picture, then
  // the shade, then the rating. A rating of 0 means there is none yet, so the label says that the
  // shop is new.
  return (
    <View style={[styles.sign, { backgroundColor: colors.accentSoft }]}>
      {url ? (
        <FillingPicture address={url} />
      ) : (
        <Store size={44} strokeWidth={1.4} color={colors.textSecondary} />
      )}
      <LinearGradient colors={["transparent", "rgba(0, 0, 0, 0.25)"]} style={styles.shade} />
      <PictureLabel
        isRating
        text={rating > 0 ? format.decimal(rating) : t("market.new")}
        style={styles.rating}
      />
    </View>
  );
}

/**
 * The card has no padding, so that the picture reaches its edges, and `overflow` cuts off whatever
 * would stick out. The picture keeps its proportions at any column width: 200 wide gives a height
 * of 160.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 0, gap: 0, overflow: "hidden" },
  sign: { aspectRatio: 1.25, alignItems: "center", justifyContent: "center" },
  shade: { position: "absolute", left: 0, right: 0, bottom: 0, height: 56 },
  rating: { position: "absolute", top: 8, left: 8 },
  content: { padding: 12, gap: 2 },
  name: { fontWeight: "700" },
  place: { flexDirection: "row", alignItems: "center", gap: 4, marginTop: 6 },
  city: { flexShrink: 1 },
});
