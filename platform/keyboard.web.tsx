import { Fragment } from "react";
import { View } from "react-native";
import type { KeyboardAvoidingViewProps } from "react-native-keyboard-controller";

/** Browsers scroll the focused field into view themselves. */
export function KeyboardAvoidingView({ style, children }: KeyboardAvoidingViewProps) {
  return <View style={style}>{children}</View>;
}

export const KeyboardProvider = Fragment;
