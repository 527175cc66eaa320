/*
 * Shows a sum in roubles beside its label. The price is displayed as given; nothing is added up
 * here.
 */
import { useTranslation } from "core/language/useTranslation";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { useRoubles } from "./useRoubles";

/** Total row of a bill. */
export function Total({ price }: { price: number }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  return (
    <View style={styles.row}>
      <Text kind="heading" isHeading={false} style={styles.fill}>
        {t("cafe.cart.total")}
      </Text>
      <Text kind="title" tone="accent">
        {roubles(price)}
      </Text>
    </View>
  );
}

/**
 * The label fills the row and pushes the sum to the right. Baseline alignment keeps the two text
 * sizes on one line.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "baseline", gap: 12 },
  fill: { flex: 1 },
});
