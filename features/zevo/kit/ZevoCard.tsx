/*
 * Draws a rounded, bordered box and tells the content which ink suits it. The tone selects
 * background and border, and LightInk is set to false for "surface" only, which ZevoText, useInk
 * and ZevoProgressBar read further down.
 */
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { ZEVO_COLORS, type ZevoTone } from "./colors";
import { LightInk } from "./ZevoText";

interface Props {
  tone?: ZevoTone;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const looks: Record<ZevoTone, ViewStyle> = {
  surface: { backgroundColor: ZEVO_COLORS.surface, borderColor: ZEVO_COLORS.border },
  gold: { backgroundColor: "rgba(199,148,47,0.16)", borderColor: "rgba(255,221,166,0.3)" },
  night: { backgroundColor: ZEVO_COLORS.veil, borderColor: "rgba(255,244,224,0.12)" },
};

/**
 * The caller's style comes last and therefore wins over the base and tone styles.
 */
export function ZevoCard({ tone = "surface", style, children }: Props) {
  return (
    <LightInk value={tone !== "surface"}>
      <View style={[styles.card, looks[tone], style]}>{children}</View>
    </LightInk>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: 22, borderWidth: 1, padding: 16, gap: 12 },
});
