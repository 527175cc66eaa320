import { PixelRatio } from "react-native";

/** The user's font scale: 2 means twice the default size. */
export const getFontScale = (): number => PixelRatio.getFontScale();
