import { vibrateBriefly } from "platform/vibration";

/** A short vibration, to be called first when something is pressed. */
export function usePressFeedback(milliseconds = 8): () => void {
  return () => vibrateBriefly(milliseconds);
}
