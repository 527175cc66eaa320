/*
 * Shows an accent-coloured icon with a text beside it, and makes the text bold and accent-coloured
 * if `isStrong` is set.
 */
import { Text } from "core/ui/Text";
import { useTheme } from "core/ui/useTheme";
import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";

interface Props {
  icon: LucideIcon;
  text: string;
  lines?: number;
  /** Stands out from the other lines. */
  isStrong?: boolean;
}

/** One fact about an ad. */
export function IconLine({ icon: Icon, text, lines, isStrong }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <Icon size={17} color={colors.accent} style={styles.icon} />
      <Text
        kind="label"
        tone={isStrong ? "accent" : "primary"}
        lines={lines}
        style={[styles.text, isStrong && styles.strong]}
      >
        {text}
      </Text>
    </View>
  );
}

/**
 * A long text wraps within the width left by the icon, because of `flex: 1`. `flex-start` keeps
 * the icon beside the first line instead of centring it on the whole text.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  icon: { marginTop: 1 },
  text: { flex: 1 },
  strong: { fontWeight: "700" },
});
