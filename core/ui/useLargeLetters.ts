import { useWindowDimensions } from "react-native";

/** Whether so few letters fit into the screen's width that what else stands side by side needs a line for each. */
export function useLargeLetters(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 300;
}
