import { useWindowDimensions } from "react-native";

/**
 * Whether the font size is so large, relative to the screen's width, that elements must be stacked instead of side by
 * side.
 */
export function useLargeFont(): boolean {
  const { width, fontScale } = useWindowDimensions();
  return width / fontScale < 300;
}
