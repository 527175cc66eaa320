/*
 * Draws four placeholder cards in the grid of the series list while that loads, with the poster
 * shape of SeriesCard.
 */
import { Skeleton } from "core/ui/Skeleton";
import { useColumns } from "core/ui/useColumns";
import { type DimensionValue, StyleSheet, View } from "react-native";
import { posterShape } from "./SeriesCard";

export function SeriesSkeletons() {
  // Two columns give "50%", so the four cards fill two rows.
  const width: DimensionValue = `${100 / useColumns()}%`;
  return (
    <View style={styles.grid}>
      {[1, 2, 3, 4].map((card) => (
        <View key={card} style={[styles.card, { width }]}>
          <Skeleton height="auto" borderRadius={18} style={posterShape} />
          <Skeleton width="80%" height={18} />
          <Skeleton width="50%" height={14} />
        </View>
      ))}
    </View>
  );
}

/**
 * The side padding of 7 counts into the card's width, and two neighbours together make the gap of
 * 14 used by SeriesScreen.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap" },
  card: { gap: 8, paddingHorizontal: 7, paddingBottom: 18 },
});
