/*
 * Draws three grey blocks in place of course cards, spaced like the cards of the real list.
 */
import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/** Placeholders while the courses are loading. */
export const CourseSkeletons = () => (
  <View style={styles.courses}>
    {[1, 2, 3].map((place) => (
      <Skeleton key={place} height={250} borderRadius={18} />
    ))}
  </View>
);

const styles = StyleSheet.create({ courses: { gap: 14 } });
