import type { ViewStyle } from "react-native";
import Animated, { type CSSAnimationProperties, type CSSTransitionProperties } from "react-native-reanimated";
import type { CreateMotions, Motion } from "./motion.types";

export const MovingView = Animated.View;

/** Lets the colours of a `MovingView` change softly. */
export const softColors = {
  transitionProperty: ["backgroundColor", "borderColor"],
  transitionDuration: 200,
} satisfies CSSTransitionProperties as ViewStyle;

export const createMotions: CreateMotions = (motions) => {
  const styles = Object.entries<Motion>(motions).map(([name, motion]) => [name, createStyle(motion)]);
  return Object.fromEntries(styles);
};

function createStyle({ from, to, duration, delay = 0, easing = "ease-out", isEndless }: Motion): ViewStyle {
  const style: CSSAnimationProperties = {
    animationName: from ? { from, to } : { to },
    animationDuration: duration,
    animationDelay: delay,
    animationTimingFunction: easing,
    animationFillMode: "both",
    ...(isEndless && {
      animationIterationCount: "infinite",
      animationDirection: isEndless === "again" ? "normal" : "alternate",
    }),
  };
  return style as ViewStyle;
}
