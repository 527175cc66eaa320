import { useEffect, useState } from "react";
import { Animated, PanResponder, Platform, useWindowDimensions } from "react-native";

const useNativeDriver = Platform.OS !== "web";

/** The drawer comes in from the right and follows a finger back there. A flick or a long way closes it. */
export function useDrawerMotion(onClose: () => void) {
  const window = useWindowDimensions();
  const width = Math.min(window.width * 0.75, 400);
  const [progress] = useState(() => new Animated.Value(0));
  const run = (toValue: 0 | 1, duration: number) =>
    Animated.timing(progress, { toValue, duration, useNativeDriver });

  useEffect(() => {
    Animated.timing(progress, { toValue: 1, duration: 300, useNativeDriver }).start();
  }, [progress]);

  const { panHandlers } = PanResponder.create({
    // Takes the touch from the list when it moves to the side.
    onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => dx > 10 && dx > Math.abs(dy) * 1.5,
    onPanResponderMove: (_, { dx }) => progress.setValue(1 - Math.min(Math.max(dx / width, 0), 1)),
    onPanResponderRelease(_, { dx, vx }) {
      if (dx > 100 || vx > 0.5) run(0, 150).start(onClose);
      else run(1, 200).start();
    },
    onPanResponderTerminate: () => run(1, 200).start(),
  });
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [width, 0] });
  return { drag: panHandlers, panel: { width, transform: [{ translateX }] }, shade: { opacity: progress } };
}
