/*
 * Lists the cart's subtotal, delivery fee and total in roubles. The amounts are taken from the
 * cart as they stand, and nothing is added up here.
 */
import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { Cart } from "../cart/cart";
import { Total } from "../Total";
import { useRoubles } from "../useRoubles";

/**
 * The fee row appears only for a fee above 0, so a cart with subtotal 500 and fee 0 shows just the
 * subtotal and the total.
 */
export function Summary({ cart: { subtotal, deliveryFee, total } }: { cart: Cart }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  return (
    <Card>
      <View style={styles.row}>
        <Text tone="secondary" style={styles.fill}>
          {t("cafe.cart.subtotal")}
        </Text>
        <Text>{roubles(subtotal)}</Text>
      </View>
      {deliveryFee > 0 ? (
        <View style={styles.row}>
          <Text tone="secondary" style={styles.fill}>
            {t("cafe.cart.deliveryFee")}
          </Text>
          <Text>{roubles(deliveryFee)}</Text>
        </View>
      ) : null}
      <Total price={total} />
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "baseline", gap: 12 },
  fill: { flex: 1 },
});
