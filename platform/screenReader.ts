import { AccessibilityInfo } from "react-native";

/** Announces a text with the screen reader, after the current sentence. */
export const tellScreenReader = (text: string): void => AccessibilityInfo.announceForAccessibility(text);
