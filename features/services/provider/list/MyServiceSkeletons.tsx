import { Card } from "core/ui/Card";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while services load. */
export const MyServiceSkeletons = () => (
  <View style={styles.list}>
    <MyServiceSkeleton />
    <MyServiceSkeleton />
  </View>
);

const MyServiceSkeleton = () => (
  <Card style={styles.card}>
    <Skeleton height={140} borderRadius={0} />
    <View style={styles.lines}>
      <Skeleton width="75%" height={20} />
      <Skeleton width="35%" height={14} />
      <Skeleton height={46} borderRadius={14} />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  list: { gap: 16 },
  card: { padding: 0, overflow: "hidden" },
  lines: { padding: 16, gap: 12 },
});
