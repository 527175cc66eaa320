/*
 * Shows the name, the current price and the product's figures. Prices come from the choice and
 * therefore change with the variant, while rating, sales and views belong to the product as a
 * whole. The list price is struck through next to the current one only during a sale.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { RatingStar } from "core/ui/RatingStar";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { Product } from "../marketRecords";
import type { Choice } from "./useChoice";

/** Name, price and rating. */
export function ProductHead({ product, choice }: { product: Product; choice: Choice }) {
  const { t } = useTranslation();
  const format = useFormat();
  // A rating of 0 hides the star and the review count together, while sales and views are shown
  // even at 0. The view count is also passed to the translation, so that the word can agree with
  // the number.
  const { name, currency, rating, reviewsCount, salesCount, viewsCount } = product;
  return (
    <View style={styles.head}>
      <Text kind="title">{name}</Text>
      <View style={styles.prices}>
        <Text kind="display" tone="accent" style={styles.price}>
          {format.price(choice.price, currency)}
        </Text>
        {choice.isOnSale ? (
          <Text tone="secondary" style={styles.struck}>
            {format.price(choice.listPrice, currency)}
          </Text>
        ) : null}
      </View>
      <View style={styles.figures}>
        {rating > 0 ? (
          <View style={styles.rating}>
            <RatingStar size={15} />
            <Text kind="label">{`${format.decimal(rating)} (${format.number(reviewsCount)})`}</Text>
          </View>
        ) : null}
        <Text kind="caption" tone="secondary">
          {`${format.number(salesCount)} ${t("market.sold")}`}
        </Text>
        <Text kind="caption" tone="secondary">
          {`${format.number(viewsCount)} ${t("market.views", { count: viewsCount })}`}
        </Text>
      </View>
    </View>
  );
}

/**
 * Prices and figures wrap, so long amounts or translations move to a new line instead of being
 * squeezed.
 */
const styles = StyleSheet.create({
  head: { gap: 8 },
  prices: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 10 },
  price: { fontSize: 28, lineHeight: 36 },
  struck: { textDecorationLine: "line-through" },
  figures: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 14, rowGap: 4 },
  rating: { flexDirection: "row", alignItems: "center", gap: 4 },
});
