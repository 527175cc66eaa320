/*
 * Draws two grey cards shaped like a circle's card, with a picture, two labels and a line of text,
 * which `VideoCirclesScreen` passes to its list as the loading state.
 */
import { Card } from "core/ui/Card";
import { column } from "core/ui/column";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while the feed is loading. */
export const CircleSkeletons = () => (
  <View style={styles.list}>
    {[1, 2].map((place) => (
      <Card key={place} style={styles.card}>
        <Skeleton height={230} borderRadius={0} />
        <View style={styles.labels}>
          <Skeleton width={90} height={26} borderRadius={13} />
          <Skeleton width={120} height={26} borderRadius={13} />
        </View>
        <View style={styles.labels}>
          <Skeleton height={22} />
        </View>
      </Card>
    ))}
  </View>
);

/**
 * The card has no padding of its own, so the picture reaches its edges and `overflow` clips it to
 * the rounded corners.
 */
const styles = StyleSheet.create({
  list: { gap: 16, ...column },
  card: { padding: 0, paddingBottom: 16, gap: 14, overflow: "hidden" },
  labels: { flexDirection: "row", gap: 8, paddingHorizontal: 14 },
});
