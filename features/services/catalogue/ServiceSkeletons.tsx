/*
 * Draws four grey placeholders in the shape of the service cards, as full-width rows when
 * `compact` is set and otherwise as tiles with three lines of text below the picture.
 */
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while services load. */
export function ServiceSkeletons({ compact }: { compact: boolean }) {
  return (
    <View style={[styles.grid, !compact && styles.tiles]}>
      {[1, 2, 3, 4].map((place) => (
        <View key={place} style={compact ? styles.row : styles.tile}>
          <Skeleton height={compact ? 82 : 130} borderRadius={18} />
          {compact ? null : (
            <>
              <Skeleton height={16} width="90%" />
              <Skeleton height={16} width="55%" />
              <Skeleton height={14} width="70%" style={styles.last} />
            </>
          )}
        </View>
      ))}
    </View>
  );
}

/**
 * Two tiles of 47.5% take 95% of a line, and `space-between` turns the other 5% into the gap
 * between them.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: "row",
    flexWrap: "wrap",
    rowGap: 14,
    justifyContent: "space-between",
  },
  tiles: { paddingHorizontal: 7 },
  row: { width: "100%" },
  tile: { width: "47.5%", gap: 8 },
  last: { marginBottom: 12 },
});
