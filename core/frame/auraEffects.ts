import type { PerformanceMode, RuntimePerformanceState } from "core/settings/storedSettings";

export type AuraIntensity = "high" | "medium" | "low";

export interface AuraEffectConfig {
  intensity: AuraIntensity;
  disableHeavyEffects: boolean;
}

/**
 * How strong the aura behind a screen is. It has a rule of its own: it costs little, so it stays where the other
 * effects are off already.
 */
export function resolveAuraEffectConfig(
  mode: PerformanceMode,
  state?: RuntimePerformanceState,
): AuraEffectConfig {
  if (mode === "high_quality") return { intensity: "high", disableHeavyEffects: false };
  const isSparing = mode === "battery_saver" || state?.isAutoDegraded === true;
  return { intensity: isSparing ? "low" : "medium", disableHeavyEffects: isSparing };
}
