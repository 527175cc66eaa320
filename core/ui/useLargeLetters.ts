import { useWindowDimensions } from "react-native";

/** Whether letters are so large that what else stands side by side needs a line for each. */
export const useLargeLetters = (): boolean => useWindowDimensions().fontScale >= 1.5;
