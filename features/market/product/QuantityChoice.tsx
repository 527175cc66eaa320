/*
 * Lets the user set the quantity and shows the stock beside it. The value and its upper limit both
 * come from the shared choice, so nothing is stored here.
 */
import { useFormat } from "core/language/useFormat";
import { useTranslation } from "core/language/useTranslation";
import { QuantityStepper } from "core/ui/QuantityStepper";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { Choice } from "./useChoice";

export function QuantityChoice({ choice }: { choice: Choice }) {
  const { t } = useTranslation();
  const format = useFormat();
  const { quantity, max, available, isInStock, setQuantity } = choice;
  // Untracked stock is Infinity, which can't be shown as a count, so only the label remains. A
  // stock of 7 gives "7" and the label.
  const stock = Number.isFinite(available)
    ? `${format.number(available)} ${t("market.available")}`
    : t("market.available");
  return (
    <View style={styles.group}>
      <Text kind="heading">{t("market.quantity")}</Text>
      <View style={styles.row}>
        <QuantityStepper name={t("market.quantity")} value={quantity} max={max} onChange={setQuantity} />
        <Text kind="label" tone={isInStock ? "secondary" : "danger"} style={styles.stock}>
          {isInStock ? stock : t("market.outOfStock")}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  group: { gap: 10 },
  row: { flexDirection: "row", alignItems: "center", gap: 14 },
  stock: { flex: 1 },
});
