import { fontStack } from "platform/fonts";
import type { TextStyle } from "react-native";

export type FontFamily = "Playfair Display" | "Cinzel" | "Nunito";

/** Nunito comes in all three weights, Cinzel in 400 and 700, Playfair Display in 700. */
export function fontStyle(family: FontFamily, weight: 400 | 600 | 700): TextStyle {
  return { fontFamily: fontStack(family), fontWeight: `${weight}` };
}

/** Cinzel has no Cyrillic letters: names and titles that hold some are set whole in Playfair Display. */
export function cinzelFor(text: string): FontFamily {
  return /[\u0400-\u04FF]/.test(text) ? "Playfair Display" : "Cinzel";
}
