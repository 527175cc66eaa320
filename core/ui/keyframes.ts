/*
 * Turns a motion into one repeatable cycle, with any rest built into its keyframes.
 */
import type { Motion } from "./motion.types";

/** Keyframes, duration and direction of one cycle of an animation. */
export function getRound({ from, to, duration, isEndless, rest }: Motion) {
  if (!from || !rest) {
    const direction = isEndless === "again" ? "normal" : "alternate";
    return { frames: from ? { from, to } : { to }, duration, direction };
  }
  // Duration 300 and rest 400 give a cycle of 1000: there at 30%, back at 60%, then still.
  const whole = 2 * duration + rest;
  const turn = (100 * duration) / whole;
  const frames = { "0%": from, [`${turn}%`]: to, [`${2 * turn}%`]: from, "100%": from };
  return { frames, duration: whole, direction: "normal" };
}
