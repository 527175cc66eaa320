import type { PressableProps } from "react-native";

/** Phones need no additional props. See the version for browsers. */
export const browserPress = (_: PressableProps): object => ({});
