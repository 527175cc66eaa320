import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders for rows or cards that are loading. */
export function ListSkeleton({ height = 76, count = 6 }: { height?: number; count?: number }) {
  return (
    <View style={styles.list}>
      {Array.from({ length: count }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all elements are identical
        <Skeleton key={row} height={height} borderRadius={18} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });
