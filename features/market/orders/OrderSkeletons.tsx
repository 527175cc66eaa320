/*
 * Stands in for order cards while their data loads. One skeleton imitates the parts of a card:
 * header with status, a round picture with a name, and the totals. Lists show three of them
 * stacked, while the details screen uses a single one.
 */
import { Card } from "core/ui/Card";
import { Skeleton } from "core/ui/Skeleton";
import { useTheme } from "core/ui/useTheme";
import { StyleSheet, View } from "react-native";

/** Placeholders while orders load. */
export const OrderSkeletons = () => (
  <View style={styles.list}>
    <OrderSkeleton />
    <OrderSkeleton />
    <OrderSkeleton />
  </View>
);

/**
 * The gap of 12 and the hairline above the totals match OrderCard, so less moves when the real
 * card appears. Keep the two in step. A radius of half the height rounds the ends: 36 by 36 with
 * 18 is a circle, 96 by 28 with 14 a pill.
 */
export function OrderSkeleton() {
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <View style={styles.row}>
        <View style={styles.lines}>
          <Skeleton width={110} height={16} />
          <Skeleton width={80} height={12} />
        </View>
        <Skeleton width={96} height={28} borderRadius={14} />
      </View>
      <View style={[styles.row, styles.shop]}>
        <Skeleton width={36} height={36} borderRadius={18} />
        <Skeleton width={140} height={15} />
      </View>
      <View style={[styles.row, styles.totals, { borderColor: colors.border }]}>
        <Skeleton width={70} height={14} />
        <Skeleton width={100} height={18} />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  list: { gap: 10 },
  card: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  lines: { gap: 7 },
  shop: { justifyContent: "flex-start", gap: 10 },
  totals: { borderTopWidth: StyleSheet.hairlineWidth, paddingTop: 14 },
});
