import type { PerformanceMode, RuntimePerformanceState } from "core/settings/storedSettings";
import { Platform } from "react-native";

/** The chosen mode, or "battery_saver" while an Android phone drops frames. */
export function resolveEffectivePerformanceMode(
  mode: PerformanceMode,
  { isAutoDegraded }: RuntimePerformanceState,
): PerformanceMode {
  return Platform.OS === "android" && isAutoDegraded ? "battery_saver" : mode;
}

/** Which expensive effects a screen may draw. Only Android phones are limited. */
export interface AndroidVisualPolicy {
  enableBlur: boolean;
  maxBlurAmount: number;
  allowShimmer: boolean;
  allowGiftPulse: boolean;
  /** A new background picture fades in over the old one. */
  allowCrossfade: boolean;
  crossfadeDurationMs: number;
}

export function getAndroidVisualPolicy(
  mode: PerformanceMode,
  state: RuntimePerformanceState,
): AndroidVisualPolicy {
  if (Platform.OS !== "android") return allowEffects(20, 1000);
  return resolveEffectivePerformanceMode(mode, state) === "high_quality" ? allowEffects(16, 850) : noEffects;
}

export function getBlurAmountForPolicy({ maxBlurAmount }: AndroidVisualPolicy, requested: number): number {
  return Math.min(Math.max(requested, 0), maxBlurAmount);
}

function allowEffects(maxBlurAmount: number, crossfadeDurationMs: number): AndroidVisualPolicy {
  return {
    enableBlur: true,
    maxBlurAmount,
    allowShimmer: true,
    allowGiftPulse: true,
    allowCrossfade: true,
    crossfadeDurationMs,
  };
}

const noEffects: AndroidVisualPolicy = {
  enableBlur: false,
  maxBlurAmount: 0,
  allowShimmer: false,
  allowGiftPulse: false,
  allowCrossfade: false,
  crossfadeDurationMs: 0,
};
