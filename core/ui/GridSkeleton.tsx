/*
 * Draws six grey cards in a wrapping row, sized by the column count from `useColumns`, until the
 * real content replaces them.
 */
import { type DimensionValue, StyleSheet, View } from "react-native";
import { Skeleton } from "./Skeleton";
import { useColumns } from "./useColumns";

/** Placeholder for a grid of cards while products, shops or cafes are loading. */
export function GridSkeleton() {
  // With 2 columns each card is 50% wide, so the six fill three rows.
  const width: DimensionValue = `${100 / useColumns()}%`;
  return (
    <View style={styles.grid}>
      {[1, 2, 3, 4, 5, 6].map((card) => (
        <View key={card} style={[styles.card, { width }]}>
          <Skeleton height={140} borderRadius={18} />
          <Skeleton width="80%" height={16} />
          <Skeleton width="40%" height={12} />
          <Skeleton width="50%" height={18} />
        </View>
      ))}
    </View>
  );
}

/**
 * The spacing is padding inside the cards: the widths already add up to 100%, so a column gap
 * would push the last card of a row down.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  card: { gap: 8, paddingHorizontal: 6, paddingBottom: 18 },
});
