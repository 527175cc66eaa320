/*
 * Draws placeholder blocks in the rough shape of the loaded dashboard, so that little jumps when
 * the real content arrives. The first card mirrors the shop header, with a 68 point circle where
 * the logo goes, and pairs of boxes stand in for the sections below it.
 */
import { Card } from "core/ui/Card";
import { column } from "core/ui/column";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholder while the dashboard loads. */
export const DashboardSkeleton = () => (
  <View style={styles.page}>
    <Card style={styles.row}>
      <Skeleton width={68} height={68} borderRadius={34} />
      <View style={styles.lines}>
        <Skeleton width="70%" height={22} />
        <Skeleton width="40%" height={14} />
        <Skeleton width="50%" height={14} />
      </View>
    </Card>
    {[1, 2].map((row) => (
      <Pair key={row} height={76} />
    ))}
    <Pair height={52} />
    <Skeleton width="45%" height={22} />
    <Pair height={200} />
  </View>
);

/**
 * Both halves have flex: 1 and so share the row equally; a use only chooses the height.
 */
const Pair = ({ height }: { height: number }) => (
  <View style={styles.row}>
    <Skeleton height={height} borderRadius={18} style={styles.half} />
    <Skeleton height={height} borderRadius={18} style={styles.half} />
  </View>
);

const styles = StyleSheet.create({
  page: { padding: 16, gap: 14, ...column },
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  lines: { flex: 1, gap: 8 },
  half: { flex: 1 },
});
