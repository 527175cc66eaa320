/*
 * Lays out an icon and a text in one row; the text takes the remaining width, so a long one wraps
 * beside the icon.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

export function Counter({ icon: Icon, text }: { icon: LucideIcon; text: string }) {
  const { inks } = useTheme();
  return (
    <View style={styles.counter}>
      <Icon size={20} color={inks.accent} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  counter: { flexDirection: "row", alignItems: "center", gap: 10 },
  text: { flex: 1 },
});
