import { ImpactFeedbackStyle, impactAsync } from "expo-haptics";
import { Platform, Vibration } from "react-native";

/** A tap that is felt, not heard. */
export function vibrateBriefly(milliseconds: number): void {
  // iOS knows no durations: its vibration always lasts half a second, its impacts are as short as this should be.
  if (Platform.OS === "ios") void impactAsync(ImpactFeedbackStyle.Light);
  else Vibration.vibrate(milliseconds);
}

/** Felt in a pocket: pauses and vibrations by turns, in milliseconds. */
export function vibratePattern(pattern: number[]): void {
  Vibration.vibrate(pattern);
}
