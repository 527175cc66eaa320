/*
 * Renders the price line of a product, which counts as on sale when `getPrice` returns less than
 * the base price.
 */
import { useFormat } from "core/language/useFormat";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { Product } from "./marketRecords";
import { getPrice } from "./prices";

/** Current price and, on sale, the regular one. */
export function Prices({ product }: { product: Product }) {
  const format = useFormat();
  const { basePrice, currency } = product;
  // With a base price of 100, a price of 80 shows both numbers, and a price of 100 shows just one.
  const price = getPrice(product);
  return (
    <View style={styles.prices}>
      <Text kind="strong" tone="accent">
        {format.price(price, currency)}
      </Text>
      {price < basePrice ? (
        <Text kind="caption" tone="secondary" style={styles.struck}>
          {format.number(basePrice)}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * If both prices don't fit side by side, the regular one wraps below.
 */
const styles = StyleSheet.create({
  prices: { flexDirection: "row", flexWrap: "wrap", alignItems: "baseline", columnGap: 6 },
  struck: { textDecorationLine: "line-through" },
});
