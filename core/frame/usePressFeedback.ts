import { vibrateBriefly } from "platform/vibration";

/** Returns a function that vibrates briefly. Call it first in the press handler. */
export function usePressFeedback(milliseconds = 8): () => void {
  "use memo"; // The compiler skips hooks that call no other hooks, so each render would create a new handler.
  return () => vibrateBriefly(milliseconds);
}
