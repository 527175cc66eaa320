/*
 * Sets the fixed palette of the charity area and wraps Screen in a Look that hands it down. The
 * wrapper spreads the caller's props after its own backdrop, so a caller can replace the backdrop.
 */
import { Screen } from "core/ui/Screen";
import { Look } from "core/ui/useTheme";
import type { ComponentProps } from "react";
import { StyleSheet, View } from "react-native";

export const gold = "#FFD700";
export const green = "#4CAF50";

/** Gradient of donate buttons. */
export const goldGradient = [gold, "#F5B301"] as const;

const colors = {
  background: "#121212",
  surface: "#1E1E1E",
  surfaceElevated: "#1E1E1E",
  border: "#333333",
  accent: gold,
  accentSoft: "rgba(255, 215, 0, 0.14)",
  focusRing: gold,
  success: green,
};

/** Screen of the charity area: gold on black, in light mode too. */
export const SevaScreen = (props: ComponentProps<typeof Screen>) => (
  <Look value={{ mode: "dark", role: "devotee", colors }}>
    <Screen backdrop={<View style={[StyleSheet.absoluteFill, styles.ground]} />} {...props} />
  </Look>
);

/**
 * Uses the palette's own background, so the backdrop and the themed colours can't drift apart.
 */
const styles = StyleSheet.create({ ground: { backgroundColor: colors.background } });
