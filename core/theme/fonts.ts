import { fontStack } from "platform/fonts";
import type { TextStyle } from "react-native";

export type FontFamily = "Playfair Display" | "Cinzel" | "Nunito";

/** Nunito comes in all three weights, Cinzel in 400 and 700 but without Cyrillic letters, Playfair Display in 700. */
export function fontStyle(family: FontFamily, weight: 400 | 600 | 700): TextStyle {
  // In its own figures a 0 reads like an "o".
  const figures: TextStyle = family === "Playfair Display" ? { fontVariant: ["lining-nums"] } : {};
  return { fontFamily: fontStack(family), fontWeight: `${weight}`, ...figures };
}
