import { vibrateBriefly } from "platform/vibration";

/** A short vibration, to be called first when something is pressed. */
export function usePressFeedback(milliseconds = 8): () => void {
  "use memo"; // The compiler passes over hooks that call no others, and every handler would be new at each drawing.
  return () => vibrateBriefly(milliseconds);
}
