import { PixelRatio } from "react-native";

/** How much larger than usual somebody has set letters: 2 is twice as large. */
export const getLetterSize = (): number => PixelRatio.getFontScale();
