import { log } from "core/log";
import { chime } from "platform/chime";
import { vibratePattern } from "platform/vibration";

const pause = 3000;
let lastAt = 0;

/** Plays a sound and vibrates. Calls within three seconds count as one. */
export function ring(): void {
  const now = Date.now();
  if (Math.abs(now - lastAt) < pause) return;
  lastAt = now;
  vibratePattern([100, 100, 100]);
  chime().catch((error) => log.failure("The sound of a notice failed:", error));
}
