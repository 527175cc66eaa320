import { useTheme } from "core/ui/useTheme";
import { ActivityIndicator, StyleSheet, View } from "react-native";

/** Stands in for the portal while an Android phone is still busy with its start. */
export function StartUpShell({ onLayout }: { onLayout: () => void }) {
  const { colors } = useTheme().brand;
  return (
    <View style={styles.shell} onLayout={onLayout}>
      <ActivityIndicator size="large" color={colors.primary} />
    </View>
  );
}

// The colour of the splash that was seen just before.
const styles = StyleSheet.create({
  shell: { flex: 1, alignItems: "center", justifyContent: "center", backgroundColor: "#F8F3EA" },
});
