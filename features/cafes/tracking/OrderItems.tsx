import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { CafeOrder } from "../cafeRecords";
import { DishPicture } from "../DishPicture";
import { useRoubles } from "../useRoubles";

export function OrderItems({ order: { items, total } }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("cafe.tracking.items")}</Text>
      {items.map(({ dishName, quantity, total, imageUrl }, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: what was ordered doesn't change, and may hold one dish twice
        <View key={index} style={styles.row}>
          <DishPicture url={imageUrl} width={44} height={44} radius={12} />
          <Text lines={1} style={styles.fill}>
            {dishName}
          </Text>
          <Text tone="secondary">{`x${quantity}`}</Text>
          <Text kind="strong">{roubles(total)}</Text>
        </View>
      ))}
      <View style={styles.row}>
        <Text kind="heading" style={styles.fill}>
          {t("cafe.cart.total")}
        </Text>
        <Text kind="title" tone="accent">
          {roubles(total)}
        </Text>
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
});
