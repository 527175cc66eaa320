import type { LucideIcon } from "lucide-react-native";
import { StyleSheet, View } from "react-native";
import { Text } from "./Text";
import { useTheme } from "./useTheme";

interface Props {
  icon: LucideIcon;
  text: string;
  lines?: number;
  /** Highlights the line. */
  isStrong?: boolean;
  /** Allows copying, e.g. of an address. */
  selectable?: boolean;
}

/** A fact with an icon: a date, a place, a person. */
export function IconLine({ icon: Icon, text, lines, isStrong, selectable }: Props) {
  const { colors } = useTheme();
  return (
    <View style={styles.line}>
      <Icon size={17} color={colors.accent} style={styles.icon} />
      <Text
        kind="label"
        tone={isStrong ? "accent" : "primary"}
        lines={lines}
        selectable={selectable}
        style={[styles.text, isStrong && styles.strong]}
      >
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "flex-start", gap: 8 },
  icon: { marginTop: 1 },
  text: { flex: 1 },
  strong: { fontWeight: "700" },
});
