/*
 * Draws three identical cards of placeholder shapes, without props or data. Each has a wide and a
 * short shape at opposite ends, a square with two lines beside it, and a last line.
 */
import { Card } from "core/ui/Card";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while bookings load. */
export const BookingSkeletons = () => (
  <View style={styles.list}>
    <BookingSkeleton />
    <BookingSkeleton />
    <BookingSkeleton />
  </View>
);

const BookingSkeleton = () => (
  <Card style={styles.card}>
    <View style={[styles.row, styles.apart]}>
      <Skeleton width={116} height={28} borderRadius={14} />
      <Skeleton width={60} height={20} />
    </View>
    <View style={styles.row}>
      <Skeleton width={56} height={56} borderRadius={16} />
      <View style={styles.lines}>
        <Skeleton width="80%" height={17} />
        <Skeleton width="45%" height={13} />
      </View>
    </View>
    <Skeleton width="65%" height={16} />
  </Card>
);

/**
 * `lines` takes the width left beside the square, and the 80% and 45% of its two shapes are
 * measured against that.
 */
const styles = StyleSheet.create({
  list: { gap: 10 },
  card: { gap: 14 },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  apart: { justifyContent: "space-between" },
  lines: { flex: 1, gap: 8 },
});
