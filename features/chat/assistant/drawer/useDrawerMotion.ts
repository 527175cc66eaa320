import { useEffect, useState } from "react";
import { Animated, PanResponder, Platform, useWindowDimensions } from "react-native";

const useNativeDriver = Platform.OS !== "web";

/** Slides the drawer in from the right. It follows a swipe back; a flick or a long swipe closes it. */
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
    // Takes the touch over from the list when it moves sideways.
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
