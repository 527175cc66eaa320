import type { PerformanceMode, RuntimePerformanceState } from "core/settings/storedSettings";

export type AuraIntensity = "high" | "medium" | "low";

export interface AuraEffectConfig {
  intensity: AuraIntensity;
  disableHeavyEffects: boolean;
}

/**
 * Intensity of the background gradient. Separate from the other effects, since it is cheap: it stays on when they are
 * off.
 */
export function resolveAuraEffectConfig(
  mode: PerformanceMode,
  state?: RuntimePerformanceState,
): AuraEffectConfig {
  if (mode === "high_quality") return { intensity: "high", disableHeavyEffects: false };
  const isSparing = mode === "battery_saver" || state?.isAutoDegraded === true;
  return { intensity: isSparing ? "low" : "medium", disableHeavyEffects: isSparing };
}
