/*
 * Draws six grey placeholder cards in a wrapping grid whose column count comes from useColumns.
 */
import { Skeleton } from "core/ui/Skeleton";
import { useColumns } from "core/ui/useColumns";
import { type DimensionValue, StyleSheet, View } from "react-native";

export function CafesSkeleton() {
  // An equal share of the row for each card: 2 columns give 50% and three rows, 3 columns give
  // about 33.3% and two rows.
  const width: DimensionValue = `${100 / useColumns()}%`;
  return (
    <View style={styles.grid}>
      {[1, 2, 3, 4, 5, 6].map((card) => (
        <View key={card} style={[styles.card, { width }]}>
          <Skeleton height={120} borderRadius={18} />
          <Skeleton width="70%" height={17} />
          <Skeleton width="90%" height={12} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  card: { gap: 8, paddingHorizontal: 6, paddingBottom: 18 },
});
