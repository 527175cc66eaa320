import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

/** How many things wait. Draws nothing when none do. */
export function Badge({ count }: { count: number }) {
  const { colors } = useTheme();
  if (count <= 0) return null;
  return (
    <View style={[styles.badge, { backgroundColor: colors.danger }]}>
      <Text kind="caption" style={styles.count}>
        {count > 99 ? "99+" : count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: { minWidth: 20, height: 20, borderRadius: 10, paddingHorizontal: 5, justifyContent: "center" },
  count: { color: "#FFFFFF", fontWeight: "700", fontSize: 12, lineHeight: 16, textAlign: "center" },
});
