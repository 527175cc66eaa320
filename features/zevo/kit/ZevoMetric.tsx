/*
 * Shows a value above its caption. The colours depend on the tone prop alone and not on the
 * LightInk context, so a caller on a gold or night card has to pass "light" itself.
 */
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS } from "./colors";

interface Props {
  label: string;
  value: string;
  /** Colour of the text: "light" is for dark cards. */
  tone?: "dark" | "light";
}

const inks = {
  dark: { value: ZEVO_COLORS.ink, label: "rgba(42,24,16,0.68)" },
  light: { value: ZEVO_COLORS.parchment, label: "rgba(255,244,224,0.72)" },
};

export function ZevoMetric({ label, value, tone = "dark" }: Props) {
  return (
    <View style={styles.metric}>
      <Text style={[styles.value, { color: inks[tone].value }]}>{value}</Text>
      <Text kind="caption" style={[styles.label, { color: inks[tone].label }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * Metrics in a row share its width equally; in a wrapping row, the minimum of 90 moves them to a
 * new line.
 */
const styles = StyleSheet.create({
  metric: { flex: 1, minWidth: 90 },
  value: { fontSize: 20, lineHeight: 26, fontWeight: "800" },
  label: { fontSize: 12, lineHeight: 16 },
});
