/*
 * Draws two placeholder cards with the same gaps as a list, each holding a 190-high block, two
 * text bars and a thin bar, for use while projects load.
 */
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

export function ProjectsSkeleton() {
  return (
    <View style={styles.list}>
      {[1, 2].map((card) => (
        <View key={card} style={styles.card}>
          <Skeleton height={190} borderRadius={20} />
          <Skeleton width="40%" height={12} />
          <Skeleton width="80%" height={22} />
          <Skeleton height={8} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ list: { gap: 28 }, card: { gap: 10 } });
