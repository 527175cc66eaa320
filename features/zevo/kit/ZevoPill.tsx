/*
 * Shows a short label in a rounded capsule. The tone sets fill, border and ink together and the
 * LightInk context is not read, so a night pill keeps its light text even on a light surface card.
 */
import { Text } from "core/ui/Text";
import { StyleSheet, View } from "react-native";
import { ZEVO_COLORS, type ZevoTone } from "./colors";

const looks = {
  surface: { fill: "rgba(255,250,238,0.82)", border: ZEVO_COLORS.border, ink: ZEVO_COLORS.ink },
  gold: { fill: "rgba(255,221,166,0.18)", border: "rgba(255,221,166,0.34)", ink: ZEVO_COLORS.parchment },
  night: { fill: "rgba(42,24,16,0.65)", border: "rgba(255,244,224,0.16)", ink: ZEVO_COLORS.parchment },
};

export function ZevoPill({ label, tone = "surface" }: { label: string; tone?: ZevoTone }) {
  const { fill, border, ink } = looks[tone];
  return (
    <View style={[styles.pill, { backgroundColor: fill, borderColor: border }]}>
      <Text kind="caption" style={[styles.label, { color: ink }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The radius of 999 exceeds half the height, which makes the ends fully round. In a column,
 * flex-start keeps the pill from stretching to the full width.
 */
const styles = StyleSheet.create({
  pill: {
    alignSelf: "flex-start",
    flexShrink: 1,
    borderRadius: 999,
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 5,
  },
  label: { fontSize: 12, lineHeight: 17, fontWeight: "700" },
});
