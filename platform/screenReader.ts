import { AccessibilityInfo } from "react-native";

/** Says what has happened to whoever listens to the screen, once they have heard the present sentence. */
export const tellScreenReader = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
