import { useWindowDimensions } from "react-native";
import { useLargeFont } from "./useLargeFont";

/**
 * Number of columns in a grid of cards: two on phones, more in wide windows. The larger the font size, the fewer columns.
 */
export function useColumns(): number {
  const { width, fontScale } = useWindowDimensions();
  return useLargeFont()
    ? Math.max(Math.floor(width / 360), 1)
    : Math.max(Math.floor(width / fontScale / 240), 2);
}
