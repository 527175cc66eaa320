/*
 * Draws a block that pulses between 30% and 60% opacity in place of content. The caller's style
 * comes last in the list, so it wins over the size props, the colour and the resting opacity,
 * which equals the pulse's starting value.
 */
import type { DimensionValue, StyleProp, ViewStyle } from "react-native";
import { createMotions, MovingView } from "./motion";
import { useTheme } from "./useTheme";

interface Props {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/** Animated placeholder for content that is loading. */
export function Skeleton({ width = "100%", height = 20, borderRadius = 4, style }: Props) {
  const { dark } = useTheme();
  const backgroundColor = dark ? "#CBD5E1" : "#94A3B8";
  return (
    <MovingView
      aria-hidden
      style={[{ opacity: 0.3, backgroundColor, width, height, borderRadius }, motions.pulse, style]}
    />
  );
}

const motions = createMotions({
  pulse: {
    from: { opacity: 0.3 },
    to: { opacity: 0.6 },
    duration: 1000,
    easing: "ease-in-out",
    isEndless: true,
  },
});
