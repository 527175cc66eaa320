import { ImpactFeedbackStyle, impactAsync } from "expo-haptics";
import { Platform, Vibration } from "react-native";

/** Short haptic feedback. */
export function vibrateBriefly(milliseconds: number): void {
  // iOS ignores durations and always vibrates for half a second. Its impact feedback is short enough.
  if (Platform.OS === "ios") void impactAsync(ImpactFeedbackStyle.Light);
  else Vibration.vibrate(milliseconds);
}

/** Vibrates in a pattern, noticeable in a pocket. In milliseconds, alternating between pause and vibration. */
export function vibratePattern(pattern: number[]): void {
  Vibration.vibrate(pattern);
}
