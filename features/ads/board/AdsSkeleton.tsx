/*
 * Draws four placeholder cards in the shape of the board while its ads load.
 */
import { Skeleton } from "core/ui/Skeleton";
import { type DimensionValue, StyleSheet, View } from "react-native";

export function AdsSkeleton({ columns }: { columns: number }) {
  // The share of a row for one card: 3 columns give about 33.3%, so the fourth card wraps into a
  // second row.
  const width: DimensionValue = `${100 / columns}%`;
  return (
    <View style={styles.grid}>
      {[1, 2, 3, 4].map((card) => (
        <View key={card} style={[styles.card, { width }]}>
          <Skeleton height={200} borderRadius={18} />
          <Skeleton width="80%" height={18} />
          <Skeleton width="55%" height={13} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  card: { gap: 10, paddingHorizontal: 7, paddingBottom: 24 },
});
