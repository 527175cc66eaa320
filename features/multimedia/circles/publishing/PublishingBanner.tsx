/*
 * Lays a bar with a spinner and one line of text over the bottom of its parent. It keeps no state
 * of its own and shows for as long as the caller renders it.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import { ActivityIndicator, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";

/** Shows the progress of an upload while the user browses the feed. */
export function PublishingBanner({ name }: { name: string }) {
  const { colors, brand } = useTheme();
  // Keeps the bar clear of the system's area: with a bottom inset of 34 it sits 50 points up,
  // without one 16.
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      role="status"
      style={[
        styles.banner,
        brand.shadows.soft,
        { bottom: bottom + 16, backgroundColor: colors.surfaceElevated, borderColor: colors.border },
      ]}
    >
      <ActivityIndicator size="small" color={colors.accent} />
      <Text kind="label" lines={1} style={styles.name}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: {
    position: "absolute",
    left: 16,
    right: 16,
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
    borderWidth: StyleSheet.hairlineWidth,
  },
  name: { flex: 1 },
});
