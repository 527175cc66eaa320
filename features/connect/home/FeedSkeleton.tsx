/*
 * Stands in for the feed while it loads: three cards with bars for a title, a caption and a text.
 */
import { Card } from "core/ui/Card";
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

export const FeedSkeleton = () => (
  <View style={styles.cards}>
    {[1, 2, 3].map((card) => (
      <Card key={card}>
        <Skeleton width="70%" height={22} />
        <Skeleton width="45%" height={14} />
        <Skeleton height={48} />
      </Card>
    ))}
  </View>
);

/**
 * Same gap as the list in ConnectHomeScreen, so the spacing matches when real cards replace these.
 */
const styles = StyleSheet.create({ cards: { gap: 14 } });
