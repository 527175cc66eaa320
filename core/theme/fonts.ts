import { fontStack } from "platform/fonts";
import type { TextStyle } from "react-native";

export type FontFamily = "Playfair Display" | "Cinzel" | "Nunito";

/** Available weights: Nunito all three; Cinzel 400 and 700, without Cyrillic; Playfair Display 700. */
export function fontStyle(family: FontFamily, weight: 400 | 600 | 700): TextStyle {
  // Its default old-style digits make a 0 look like an "o".
  const figures: TextStyle = family === "Playfair Display" ? { fontVariant: ["lining-nums"] } : {};
  return { fontFamily: fontStack(family), fontWeight: `${weight}`, ...figures };
}
