/*
 * Fills the place of the list while it loads, with three placeholder cards that use the cover
 * heights of TravelCard, so that little moves when the real cards arrive.
 */
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";
import { isReduced } from "./TravelCard";

export const TravelSkeleton = () => (
  <View style={styles.cards}>
    {[1, 2, 3].map((card) => (
      <View key={card} style={styles.card}>
        <Skeleton height={isReduced ? 136 : 160} borderRadius={18} />
        <Skeleton width="70%" height={20} />
        <Skeleton width="50%" height={14} />
        <Skeleton width="60%" height={14} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({ cards: { gap: 24 }, card: { gap: 10 } });
