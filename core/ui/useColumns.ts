import { useWindowDimensions } from "react-native";
import { useLargeLetters } from "./useLargeLetters";

/**
 * Number of columns in a grid of cards: two on phones, more in wide windows. The larger the font size, the fewer columns.
 */
export function useColumns(): number {
  const { width, fontScale } = useWindowDimensions();
  return useLargeLetters()
    ? Math.max(Math.floor(width / 360), 1)
    : Math.max(Math.floor(width / fontScale / 240), 2);
}
