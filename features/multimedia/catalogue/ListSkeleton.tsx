import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Holds the place of rows or cards that are on their way. */
export function ListSkeleton({ height = 76, count = 6 }: { height?: number; count?: number }) {
  return (
    <View style={styles.list}>
      {Array.from({ length: count }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: they are all alike
        <Skeleton key={row} height={height} borderRadius={18} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 10 } });
