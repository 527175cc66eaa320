/*
 * Builds animation styles for Reanimated from plain motion descriptions. Each named motion gets
 * its frames and cycle length from `getRound`, to which timing and repetition are added, so the
 * result has the same names as the input.
 */
import type { ViewStyle } from "react-native";
import Animated, { type CSSAnimationProperties, type CSSTransitionProperties } from "react-native-reanimated";
import { getRound } from "./keyframes";
import type { CreateMotions, Motion } from "./motion.types";

export const MovingView = Animated.View;

/** Animates colour changes of a `MovingView`. */
export const softColors = {
  transitionProperty: ["backgroundColor", "borderColor"],
  transitionDuration: 200,
} satisfies CSSTransitionProperties as ViewStyle;

export const createMotions: CreateMotions = (motions) => {
  const styles = Object.entries<Motion>(motions).map(([name, motion]) => [name, createStyle(motion)]);
  return Object.fromEntries(styles);
};

function createStyle(motion: Motion): ViewStyle {
  const { delay = 0, easing = "ease-out", isEndless, times } = motion;
  const { frames, duration, direction } = getRound(motion);
  // An alternating iteration goes only one way, so `times: 3` needs 6 iterations. The fill mode
  // "both" shows the first frame during the delay, and keeps the last one after the end.
  const style = {
    animationName: frames,
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: easing,
    animationFillMode: "both",
    ...(isEndless && { animationIterationCount: "infinite", animationDirection: direction }),
    ...(times && { animationIterationCount: 2 * times, animationDirection: direction }),
  } as CSSAnimationProperties;
  return style as ViewStyle;
}
