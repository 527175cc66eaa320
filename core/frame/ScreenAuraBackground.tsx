import { BRAND_COLORS } from "core/theme/colors";
import { LinearGradient } from "expo-linear-gradient";
import { Platform, StyleSheet, View } from "react-native";
import type { AuraIntensity } from "./auraEffects";

export type ScreenVariant = "default" | "settings" | "portal" | "chat" | "media" | "market";

interface Props {
  mode: "light" | "dark";
  variant: ScreenVariant;
  intensity: AuraIntensity;
  /** Leaves out the rays, which cost another full-screen layer. */
  disableHeavyEffects: boolean;
}

const glowStrength = { high: 1, medium: 0.72, low: 0.48 };

/** Gradient background of a screen: a saffron glow from above, a golden sun from below, rays over both. */
export function ScreenAuraBackground({ mode, variant, intensity, disableHeavyEffects }: Props) {
  const isPortal = variant === "portal";
  const colors = mode === "dark" ? dark : isPortal ? lightPortal : light;
  // Portal screens have strong colours of their own.
  const opacity = glowStrength[intensity] * (isPortal ? 0.74 : 1);
  const hasRays = !disableHeavyEffects && (intensity === "high" || Platform.OS === "ios");
  return (
    <View style={[StyleSheet.absoluteFill, styles.aura]}>
      <LinearGradient
        style={StyleSheet.absoluteFill}
        colors={colors.ground}
        start={[0.05, 0.03]}
        end={[0.95, 1]}
      />
      <LinearGradient
        style={[styles.glow, { opacity }]}
        colors={colors.glow}
        start={[0.5, 0.1]}
        end={[0.5, 1]}
      />
      <LinearGradient
        style={[styles.sun, { opacity }]}
        colors={colors.sun}
        start={[0.4, 0.15]}
        end={[0.7, 1]}
      />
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
  glow: Stops;
  sun: Stops;
  rays: Stops;
  raysOpacity: number;
}

const dark: AuraColors = {
  ground: ["#18120A", "#20170D", "#171109"],
  glow: ["rgba(255,153,51,0.24)", "rgba(255,153,51,0.08)", "rgba(255,153,51,0)"],
  sun: ["rgba(244,197,66,0.2)", "rgba(244,197,66,0.06)", "rgba(244,197,66,0)"],
  rays: ["rgba(255,215,145,0.12)", "rgba(255,215,145,0.04)", "rgba(255,215,145,0)"],
  raysOpacity: 0.45,
};

const light: AuraColors = {
  ground: ["#FFFCF4", "#FAF7F0", "#F8F2E4"],
  glow: [BRAND_COLORS.glowSaffron, "rgba(255,153,51,0.08)", "rgba(255,153,51,0)"],
  sun: [BRAND_COLORS.glowGold, "rgba(244,197,66,0.08)", "rgba(244,197,66,0)"],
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
  glow: { position: "absolute", width: 540, height: 540, top: -260, left: -120, borderRadius: 999 },
  sun: { position: "absolute", width: 620, height: 620, bottom: -360, right: -200, borderRadius: 999 },
});
