import { log } from "core/log";
import { chime } from "platform/chime";
import { vibratePattern } from "platform/vibration";

const pause = 3000;
let lastAt = 0;

/** Heard, and felt in a pocket, by whoever looks elsewhere. What several pieces of the app tell of at once rings once. */
export function ring(): void {
  const now = Date.now();
  if (Math.abs(now - lastAt) < pause) return;
  lastAt = now;
  vibratePattern([100, 100, 100]);
  chime().catch((error) => log.failure("The sound of a notice failed:", error));
}
