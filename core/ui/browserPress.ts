import type { PressableProps } from "react-native";

/** Phones need nothing more. Its sibling for browsers tells what they do. */
export const browserPress = (_: PressableProps): object => ({});
