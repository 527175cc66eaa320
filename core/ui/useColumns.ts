import { useWindowDimensions } from "react-native";
import { useLargeLetters } from "./useLargeLetters";

/**
 * Of cards side by side: two on every phone, more where cards would become far wider than their pictures are high. Large
 * letters need twice the room.
 */
export function useColumns(): number {
  const { width } = useWindowDimensions();
  return useLargeLetters() ? Math.max(Math.floor(width / 360), 1) : Math.max(Math.floor(width / 240), 2);
}
