import { useWindowDimensions } from "react-native";
import { useLargeLetters } from "./useLargeLetters";

/**
 * Of cards side by side: two on every phone, more where cards would become far wider than their pictures are high. The
 * larger the letters, the more room each card needs.
 */
export function useColumns(): number {
  const { width, fontScale } = useWindowDimensions();
  return useLargeLetters()
    ? Math.max(Math.floor(width / 360), 1)
    : Math.max(Math.floor(width / fontScale / 240), 2);
}
