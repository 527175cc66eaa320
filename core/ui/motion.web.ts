import { StyleSheet, View } from "react-native";
import { getRound } from "./keyframes";
import type { CreateMotions, Motion } from "./motion.types";

export const MovingView = View;

export const softColors: object = {
  transitionProperty: "background-color, border-color",
  transitionDuration: "200ms",
};

const wantsCalm = window.matchMedia("(prefers-reduced-motion: reduce)").matches;

export const createMotions: CreateMotions = (motions) => {
  const styles = Object.entries<Motion>(motions).map(([name, motion]) => [name, createStyle(motion)]);
  return StyleSheet.create(Object.fromEntries(styles));
};

function createStyle(motion: Motion): object {
  const { to, delay = 0, easing = "ease-out", isEndless } = motion;
  if (wantsCalm) return isEndless ? {} : to;
  const { frames, duration, direction } = getRound(motion);
  return {
    animationKeyframes: frames,
    animationDuration: `${duration}ms`,
    animationDelay: `${delay}ms`,
    animationTimingFunction: easing,
    animationFillMode: "both",
    ...(isEndless && { animationIterationCount: "infinite", animationDirection: direction }),
  };
}
