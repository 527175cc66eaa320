/*
 * Draws grey blocks in the rough layout of the product page while the product loads: the gallery,
 * then the blocks below it.
 */
import { column } from "core/ui/column";
import { useGallerySize } from "core/ui/Gallery";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

export function ProductSkeleton() {
  // The height comes from the gallery's own measure, so the content below keeps its place when the
  // real pictures replace the block.
  const { height } = useGallerySize();
  return (
    <View style={styles.page}>
      <Skeleton height={height} borderRadius={0} />
      <View style={styles.content}>
        <Skeleton height={64} borderRadius={18} />
        <Skeleton width="80%" height={28} />
        <Skeleton width="45%" height={32} />
        <View style={styles.figures}>
          <Skeleton width={70} height={14} />
          <Skeleton width={70} height={14} />
        </View>
        <Skeleton height={90} borderRadius={12} />
        <Skeleton height={120} borderRadius={12} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, ...column, overflow: "hidden" },
  content: { padding: 16, gap: 16 },
  figures: { flexDirection: "row", gap: 14 },
});
