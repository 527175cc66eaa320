import { StyleSheet, View } from "react-native";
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

function createStyle({ from, to, duration, delay = 0, easing = "ease-out", isEndless }: Motion): object {
  if (wantsCalm) return isEndless ? {} : to;
  return {
    animationKeyframes: from ? { from, to } : { to },
    animationDuration: `${duration}ms`,
    animationDelay: `${delay}ms`,
    animationTimingFunction: easing,
    animationFillMode: "both",
    ...(isEndless && {
      animationIterationCount: "infinite",
      animationDirection: isEndless === "again" ? "normal" : "alternate",
    }),
  };
}
