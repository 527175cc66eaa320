import { useTranslation } from "core/language/useTranslation";
import { Card } from "core/ui/Card";
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import type { CafeOrder } from "../cafeRecords";
import { DishPicture } from "../DishPicture";
import { useRoubles } from "../useRoubles";
import { Wishes } from "../Wishes";

export function OrderItems({ order: { items, total } }: { order: CafeOrder }) {
  const { t } = useTranslation();
  const roubles = useRoubles();
  return (
    <Card style={styles.card}>
      <Text kind="heading">{t("cafe.tracking.items")}</Text>
      {items.map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: what was ordered doesn't change, and may hold one dish twice
        <View key={index} style={styles.item}>
          <View style={styles.row}>
            <DishPicture url={item.imageUrl} width={44} height={44} radius={12} />
            <Text lines={2} style={styles.fill}>
              {item.dishName}
            </Text>
            <Text tone="secondary">{`x${item.quantity}`}</Text>
            <Text kind="strong">{roubles(item.total)}</Text>
          </View>
          <Wishes wishes={item} />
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
  item: { gap: 6 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  fill: { flex: 1 },
});
