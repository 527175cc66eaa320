/*
 * Draws three placeholder cards shaped like posts, with a round picture and name, two lines of
 * text and two photos. The photo size of 126 by 158 matches PostMedia, so the layout moves less
 * when posts arrive.
 */
import { Card } from "core/ui/Card";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while the first posts load. */
export const PostSkeletons = () => (
  <View style={styles.list}>
    {[1, 2, 3].map((place) => (
      <Card key={place} style={styles.card}>
        <View style={styles.head}>
          <Skeleton width={34} height={34} borderRadius={17} />
          <Skeleton width="50%" height={16} />
        </View>
        <Skeleton height={14} />
        <Skeleton height={14} width="80%" />
        <View style={styles.head}>
          <Skeleton width={126} height={158} borderRadius={10} />
          <Skeleton width={126} height={158} borderRadius={10} />
        </View>
      </Card>
    ))}
  </View>
);

/**
 * Two photos and their gap take 260 points, and hiding the overflow clips them on narrower cards.
 */
const styles = StyleSheet.create({
  list: { gap: 14 },
  card: { gap: 12, overflow: "hidden" },
  head: { flexDirection: "row", alignItems: "center", gap: 8 },
});
