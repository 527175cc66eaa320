/*
 * Moves a sheet by a single animated value, `drop`, its distance below the resting place. It
 * starts at the window's height and springs to 0; dragging the grip changes it, and the shade
 * fades along with it.
 */
import { useEffect, useState } from "react";
import { Animated, PanResponder, Platform, useWindowDimensions } from "react-native";

const useNativeDriver = Platform.OS !== "web";
const rise = { toValue: 0, damping: 28, stiffness: 300, useNativeDriver };

/** Slide-in animation and drag gesture of a sheet. A flick or a long drag downwards closes it. */
export function useSheetMotion(onClose: () => void, asksFirst = false) {
  const { height } = useWindowDimensions();
  const [drop] = useState(() => new Animated.Value(height));
  useEffect(() => Animated.spring(drop, rise).start(), [drop]);

  const settle = () => Animated.spring(drop, rise).start();
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: (_, { dy }) => dy > 10,
    onPanResponderMove(_, { dy }) {
      if (dy > 0) drop.setValue(dy);
    },
    onPanResponderRelease(_, { dy, vy }) {
      // Either is enough: a flick of 30 points at 0.8 points per ms closes the sheet as well.
      const isClosing = dy > 80 || vy > 0.5;
      if (!isClosing || asksFirst) settle();
      if (!isClosing) return;
      // The sheet is already springing back, so it is in place if `onClose` leaves it open.
      if (asksFirst) return onClose();
      Animated.timing(drop, { toValue: height, duration: 200, useNativeDriver }).start(onClose);
    },
    onPanResponderTerminate: settle,
  });
  return {
    grip: panHandlers,
    sheet: { transform: [{ translateY: drop }] },
    shade: {
      opacity: drop.interpolate({ inputRange: [0, height], outputRange: [1, 0], extrapolate: "clamp" }),
    },
  };
}
