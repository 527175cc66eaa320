/*
 * Imitates the layout of the loaded feed, one large block and then three rows with a picture and
 * text lines, so that the page keeps its shape when the items arrive.
 */
import { useTranslation } from "core/language/useTranslation";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while the feed is loading. */
export function FeedSkeleton() {
  const { t } = useTranslation();
  // `accessible` joins the blocks into one element, so a screen reader reads the label instead of
  // visiting empty shapes.
  return (
    <View style={styles.feed} accessible accessibilityLabel={t("common.loading")}>
      <Skeleton height={220} borderRadius={20} />
      {[0, 1, 2].map((row) => (
        <View key={row} style={styles.row}>
          <Skeleton width={100} height={100} borderRadius={16} />
          <View style={styles.lines}>
            <Skeleton width="40%" height={12} />
            <Skeleton height={18} />
            <Skeleton width="80%" height={14} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The gap of 14 equals the one between the cards in NewsScreen.
 */
const styles = StyleSheet.create({
  feed: { gap: 14 },
  row: { flexDirection: "row", gap: 12 },
  lines: { flex: 1, gap: 10, justifyContent: "center" },
});
