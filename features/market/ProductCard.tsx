/*
 * Draws a product as a pressable card, with the picture above the name, shop, prices and figures.
 * `ProductCard` works out whether the product is on sale and tells `ProductPicture`, which adds
 * the labels. The sale label follows the same comparison as the struck price in `Prices`, so the
 * two must change together.
 */
import { getMediaUrl } from "core/api/media";
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { shades } from "core/theme/shades";
import { Card } from "core/ui/Card";
import { FillingPicture } from "core/ui/FillingPicture";
import { PictureLabel } from "core/ui/PictureLabel";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import Package from "lucide-react-native/icons/package";
import Store from "lucide-react-native/icons/store";
import { StyleSheet, View } from "react-native";
import type { Product } from "./marketRecords";
import { Prices } from "./Prices";
import { getPrice, isSoldOut } from "./prices";

interface Props {
  item: Product;
  /**
   * Receives the whole product, so one handler can serve every card of the grid.
   */
  onPress: (item: Product) => void;
}

/** A product in a two-column grid. */
export function ProductCard({ item, onPress }: Props) {
  const { t } = useTranslation();
  const format = useFormat();
  const { colors } = useTheme();
  // Without `shopInfo` the shop's row is left out. A `rating` of 0 or a missing one is displayed
  // as 5.
  const { name, basePrice, shopInfo, rating, salesCount } = item;
  // With a base price of 100, a price of 80 gives the label and a price of 100 doesn't.
  const isOnSale = getPrice(item) < basePrice;
  return (
    <Card onPress={() => onPress(item)} style={styles.card}>
      <ProductPicture product={item} isOnSale={isOnSale} />
      <View style={styles.content}>
        <Text kind="label" lines={2} style={styles.name}>
          {name}
        </Text>
        {shopInfo ? (
          <View style={styles.row}>
            <Store size={12} color={colors.textSecondary} />
            <Text kind="caption" tone="secondary" lines={1} style={styles.shop}>
              {shopInfo.name}
            </Text>
          </View>
        ) : null}
        <Prices product={item} />
        <View style={[styles.row, styles.figures, { borderColor: colors.border }]}>
          <RatingStar size={13} />
          <Text kind="caption">{format.decimal(rating || 5)}</Text>
          <Text kind="caption" tone="secondary" lines={1} align="right" style={styles.shop}>
            {`${format.number(salesCount)} ${t("market.sold")}`}
          </Text>
        </View>
      </View>
    </Card>
  );
}

/**
 * The labels are positioned absolutely, so they lie over the picture without moving it. One sits
 * at the top left and the other along the bottom, which leaves room for both on a product that is
 * on sale and sold out.
 */
function ProductPicture({ product, isOnSale }: { product: Product; isOnSale: boolean }) {
  const { t } = useTranslation();
  const { colors } = useTheme();
  // If this is empty, the package icon fills the same space, so cards with and without a picture
  // keep the same layout.
  const url = getMediaUrl(product.mainImageUrl);
  return (
    <View style={[styles.picture, { backgroundColor: colors.accentSoft }]}>
      {url ? (
        <FillingPicture address={url} />
      ) : (
        <Package size={40} strokeWidth={1.4} color={colors.textSecondary} />
      )}
      {isOnSale ? <PictureLabel text={t("market.sale")} ground="#C2410C" style={styles.sale} /> : null}
      {isSoldOut(product) ? (
        <Text kind="caption" align="center" style={styles.soldOut}>
          {t("market.outOfStock")}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * Without padding the picture reaches the edges of the card, and `overflow` clips it there.
 * `aspectRatio` derives its height from the width, before any image has loaded: 180 wide gives 150
 * high. The automatic top margin moves the figures to the bottom of the content, so they line up
 * in cards of equal height.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 0, gap: 0, overflow: "hidden" },
  picture: { aspectRatio: 1.2, alignItems: "center", justifyContent: "center" },
  sale: { position: "absolute", top: 8, left: 8 },
  soldOut: {
    position: "absolute",
    bottom: 0,
    left: 0,
    right: 0,
    paddingVertical: 5,
    color: "#FFFFFF",
    backgroundColor: shades.words,
    fontWeight: "700",
  },
  content: { flex: 1, padding: 12, gap: 5 },
  // Keeps the prices of neighbouring cards aligned.
  name: { minHeight: 38 },
  row: { flexDirection: "row", alignItems: "center", gap: 4 },
  shop: { flex: 1 },
  figures: { marginTop: "auto", paddingTop: 7, borderTopWidth: StyleSheet.hairlineWidth },
});
