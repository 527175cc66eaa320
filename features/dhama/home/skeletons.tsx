import { Skeleton } from "core/ui/Skeleton";
import { StyleSheet, View } from "react-native";

/**
 * The widths also serve as keys and therefore have to differ within the row.
 */
export const FiltersSkeleton = () =>
  [1, 2].map((group) => (
    <View key={group} style={styles.group}>
      <Skeleton width={90} height={13} />
      <View style={styles.row}>
        {[110, 84, 130, 96].map((width) => (
          <Skeleton key={width} width={width} height={44} borderRadius={22} />
        ))}
      </View>
    </View>
  ));

export const CollectionsSkeleton = () => (
  <View style={styles.row}>
    {[1, 2].map((card) => (
      <Skeleton key={card} width={264} height={290} borderRadius={24} />
    ))}
  </View>
);

export const FeaturedSkeleton = () => (
  <View style={styles.group}>
    <Skeleton width={180} height={24} />
    <View style={styles.row}>
      {[1, 2].map((card) => (
        <Skeleton key={card} width={308} height={300} borderRadius={24} />
      ))}
    </View>
  </View>
);

/**
 * The height of 190 is the picture height that the home screen gives its place cards.
 */
export const PlacesSkeleton = () => (
  <View style={styles.places}>
    {[1, 2, 3].map((card) => (
      <View key={card} style={styles.group}>
        <Skeleton height={190} borderRadius={24} />
        <Skeleton width="60%" height={22} />
        <Skeleton width="85%" height={14} />
      </View>
    ))}
  </View>
);

/**
 * Rows may be wider than the screen, as two cards of 308 with the gap need 628; `overflow` cuts
 * off the rest.
 */
const styles = StyleSheet.create({
  group: { gap: 10 },
  row: { flexDirection: "row", gap: 12, overflow: "hidden" },
  places: { gap: 24, paddingHorizontal: 8 },
});
