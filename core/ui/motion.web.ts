/*
 * Builds the same named animation styles for browsers, as CSS keyframes. Motions normally take
 * their cycle from `getRound`, while fast endless ones are written out as one long cycle. Each
 * look is then converted to CSS text where it has transforms. If the user prefers reduced motion,
 * no keyframes are created at all.
 */
import { StyleSheet, View } from "react-native";
import { getRound } from "./keyframes";
import type { CreateMotions, Motion } from "./motion.types";

export const MovingView = View;

export const softColors: object = {
  transitionProperty: "background-color, border-color",
  transitionDuration: "200ms",
};

/**
 * Read once when the module loads, so a later change of the setting has no effect until the page
 * is reloaded.
 */
const wantsCalm = window.matchMedia("(prefers-reduced-motion: reduce)").matches;

export const createMotions: CreateMotions = (motions) => {
  const styles = Object.entries<Motion>(motions).map(([name, motion]) => [name, createStyle(motion)]);
  return StyleSheet.create(Object.fromEntries(styles));
};

function createStyle(motion: Motion): object {
  const { to, delay = 0, easing = "ease-out", isEndless, times } = motion;
  // A repeated motion is dropped entirely, but a single one must still apply its final look, or
  // content that fades in could stay hidden.
  if (wantsCalm) return isEndless || times ? {} : to;
  const { frames, duration, direction } = isTrembling(motion) ? writeOut(motion) : getRound(motion);
  return {
    animationKeyframes: Object.fromEntries(
      Object.entries(frames).map(([step, look]) => [step, writeLook(look)]),
    ),
    animationDuration: `${duration}ms`,
    animationDelay: `${delay}ms`,
    animationTimingFunction: easing,
    animationFillMode: "both",
    ...(isEndless && { animationIterationCount: "infinite", animationDirection: direction }),
    ...(times && { animationIterationCount: 2 * times, animationDirection: direction }),
  };
}

/** Back and forth several times a second. */
const isTrembling = ({ from, duration, isEndless, rest }: Motion) =>
  isEndless === true && !rest && duration < 250 && from !== undefined;

/**
 * Each cycle of an animation fires a React event, which costs more than the animation itself. So many cycles are
 * combined into one.
 */
function writeOut({ from, to, duration }: Motion) {
  // Duration 100 gives 50 steps, one cycle of 5000 ms. The count is always even, so the last step
  // is `from` again and the next cycle continues without a jump.
  const count = 2 * Math.ceil(2500 / duration);
  const steps = Array.from({ length: count + 1 }, (_, step) => {
    return [`${(100 * step) / count}%`, (step % 2 === 0 && from) || to] as const;
  });
  return { frames: Object.fromEntries(steps), duration: count * duration, direction: "normal" };
}

/** As a CSS string, since react-native-web (0.21) drops arrays of transforms from keyframes. */
function writeLook({ transform, ...look }: Motion["to"]): object {
  if (!Array.isArray(transform)) return { ...look, transform };
  const steps = transform.flatMap((step) =>
    Object.entries(step).map(([name, value]) => {
      // CSS needs a unit for lengths, whereas a scale is a bare number and strings such as "45deg"
      // bring their own.
      const isLength = name.startsWith("translate") && typeof value === "number";
      return `${name}(${value}${isLength ? "px" : ""})`;
    }),
  );
  return { ...look, transform: steps.join(" ") };
}
