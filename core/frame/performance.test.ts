import { Platform } from "react-native";
import { resolveAuraEffectConfig } from "./auraEffects";
import { getAndroidVisualPolicy, getBlurAmountForPolicy } from "./performance";

const calm = { isAutoDegraded: false };
const degraded = { isAutoDegraded: true };

// The aura has its own rule: it stays on when Android phones get no other effects.
test.each([
  ["android", "high_quality", calm, 16, 850, "high"],
  ["android", "high_quality", degraded, 0, 0, "high"],
  ["android", "adaptive", calm, 0, 0, "medium"],
  ["android", "adaptive", degraded, 0, 0, "low"],
  ["android", "battery_saver", calm, 0, 0, "low"],
  ["ios", "battery_saver", degraded, 20, 1000, "low"],
  ["ios", "adaptive", calm, 20, 1000, "medium"],
] as const)("%s, %s, %j", (platform, mode, state, blur, crossfade, aura) => {
  jest.replaceProperty(Platform, "OS", platform);
  const policy = getAndroidVisualPolicy(mode, state);
  expect(policy).toMatchObject({ enableBlur: blur > 0, maxBlurAmount: blur, crossfadeDurationMs: crossfade });
  expect([-5, 8, 30].map((wanted) => getBlurAmountForPolicy(policy, wanted))).toEqual([
    0,
    Math.min(8, blur),
    blur,
  ]);
  expect(resolveAuraEffectConfig(mode, state)).toEqual({
    intensity: aura,
    disableHeavyEffects: aura === "low",
  });
});
