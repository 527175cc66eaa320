/*
 * Placeholder for a collection that is loading, laid out in the order of the page: picture, texts,
 * three counts, two buttons and a card. The first block repeats the height and radius of the
 * picture in CollectionHead, so change both together.
 */
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

export const CollectionSkeleton = () => (
  <>
    <Skeleton height={220} borderRadius={28} />
    <Skeleton width={90} height={14} />
    <Skeleton width="75%" height={32} />
    <Skeleton height={16} />
    <Skeleton width="60%" height={16} />
    <View style={styles.row}>
      {[1, 2, 3].map((count) => (
        <View key={count} style={styles.fill}>
          <Skeleton height={78} borderRadius={18} />
        </View>
      ))}
    </View>
    <Skeleton height={52} borderRadius={16} />
    <Skeleton height={52} borderRadius={16} />
    <Skeleton height={260} borderRadius={24} />
  </>
);

const styles = StyleSheet.create({ row: { flexDirection: "row", gap: 10 }, fill: { flex: 1 } });
