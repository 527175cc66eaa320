import { BRAND_COLORS } from "core/theme/colors";
import { LinearGradient } from "expo-linear-gradient";
import { Platform, StyleSheet, View, type ViewStyle } from "react-native";
import type { AuraEffectConfig, AuraIntensity } from "./auraEffects";

export type ScreenVariant = "default" | "settings" | "portal" | "chat" | "media" | "market";

interface Props extends AuraEffectConfig {
  mode: "light" | "dark";
  variant: ScreenVariant;
}

const glowStrength: Record<AuraIntensity, number> = { high: 1, medium: 0.72, low: 0.48 };

/** Soft light behind a screen: a warm ground, a saffron glow above, a golden one below, and rays over both. */
export function ScreenAuraBackground({ mode, variant, intensity, disableHeavyEffects }: Props) {
  const isPortal = variant === "portal";
  const colors = mode === "dark" ? dark : isPortal ? lightPortal : light;
  // Portal pages bring much colour of their own.
  const opacity = glowStrength[intensity] * (isPortal ? 0.74 : 1);
  const hasRays = !disableHeavyEffects && (Platform.OS === "ios" || intensity === "high");
  return (
    <View style={[StyleSheet.absoluteFill, styles.aura]}>
      <LinearGradient
        style={StyleSheet.absoluteFill}
        colors={colors.ground}
        start={[0.05, 0.03]}
        end={[0.95, 1]}
      />
      <View style={[styles.top, colors.top, { opacity }]} />
      <View style={[styles.bottom, colors.bottom, { opacity }]} />
      {hasRays ? (
        <LinearGradient
          style={[StyleSheet.absoluteFill, { opacity: colors.raysOpacity }]}
          colors={colors.rays}
        />
      ) : null}
    </View>
  );
}

type Stops = readonly [string, string, string];

interface AuraColors {
  ground: Stops;
  top: ViewStyle;
  bottom: ViewStyle;
  rays: Stops;
  raysOpacity: number;
}

/** Strongest in the middle of its view, gone at the edge. */
function glow(...colors: string[]): ViewStyle {
  // React Native still calls experimental what browsers have long had.
  const name = Platform.OS === "web" ? "backgroundImage" : "experimental_backgroundImage";
  return { [name]: `radial-gradient(circle closest-side, ${colors.join()})` };
}

const dark: AuraColors = {
  ground: ["#18120A", "#20170D", "#171109"],
  top: glow("rgba(255,153,51,0.24)", "rgba(255,153,51,0.08)", "rgba(255,153,51,0)"),
  bottom: glow("rgba(244,197,66,0.2)", "rgba(244,197,66,0.06)", "rgba(244,197,66,0)"),
  rays: ["rgba(255,215,145,0.12)", "rgba(255,215,145,0.04)", "rgba(255,215,145,0)"],
  raysOpacity: 0.45,
};

const light: AuraColors = {
  ground: ["#FFFCF4", "#FAF7F0", "#F8F2E4"],
  top: glow(BRAND_COLORS.glowSaffron, "rgba(255,153,51,0.08)", "rgba(255,153,51,0)"),
  bottom: glow(BRAND_COLORS.glowGold, "rgba(244,197,66,0.08)", "rgba(244,197,66,0)"),
  rays: ["rgba(255,209,120,0.26)", "rgba(255,209,120,0.1)", "rgba(255,209,120,0)"],
  raysOpacity: 0.45,
};

const lightPortal: AuraColors = {
  ...light,
  ground: ["#F6E9D3", "#F3E1BE", "#EEDAB5"],
  rays: ["rgba(244,197,66,0.16)", "rgba(255,209,120,0.06)", "rgba(255,209,120,0)"],
  raysOpacity: 0.24,
};

const styles = StyleSheet.create({
  aura: { overflow: "hidden", pointerEvents: "none" },
  top: { position: "absolute", width: 540, height: 540, top: -260, left: -120 },
  bottom: { position: "absolute", width: 620, height: 620, bottom: -360, right: -200 },
});
