import { StyleSheet, View } from "react-native";
import { MaxFontScale, Text } from "./Text";

/** Number of unread or pending items. Renders nothing for 0. */
export function Badge({ count }: { count: number }) {
  if (count <= 0) return null;
  return (
    <View style={styles.badge}>
      <MaxFontScale value={1}>
        <Text kind="caption" style={styles.count}>
          {count > 99 ? "99+" : count}
        </Text>
      </MaxFontScale>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 20,
    height: 20,
    borderRadius: 10,
    paddingHorizontal: 5,
    justifyContent: "center",
    // White text on the theme's red has too little contrast in dark mode.
    backgroundColor: "#E53E3E",
  },
  count: { color: "#FFFFFF", fontWeight: "700", fontSize: 12, lineHeight: 16, textAlign: "center" },
});
