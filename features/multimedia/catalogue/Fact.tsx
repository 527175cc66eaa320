/*
 * Renders a small icon and caption side by side, both in the secondary colour. The `icon` prop is
 * renamed to `Icon` because JSX treats lower-case tags as built-in elements.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

/** Icon with a short text, such as a year, duration or view count. */
export function Fact({ icon: Icon, title }: { icon: LucideIcon; title: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.fact}>
      <Icon size={14} color={colors.textSecondary} />
      <Text kind="caption" tone="secondary" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

/**
 * Tabular figures give all digits the same width, so a changing number doesn't make the text
 * jitter.
 */
const styles = StyleSheet.create({
  fact: { flexDirection: "row", alignItems: "center", gap: 4 },
  title: { fontVariant: ["tabular-nums"] },
});
