import { useEffect } from "react";
import { useAnimatedStyle, useSharedValue, withSpring, withTiming } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";

/** Slides and fades the sheet in and out. Calls `onGone` once it is hidden. */
export function useFolderMotion(isLeaving: boolean, onGone: () => void) {
  const drop = useSharedValue(48);
  const opacity = useSharedValue(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: animates only when the sheet opens and closes
  useEffect(() => {
    const leave = { duration: 160 };
    drop.set(isLeaving ? withTiming(48, leave) : withSpring(0, { damping: 18, stiffness: 170, mass: 1 }));
    opacity.set(
      isLeaving
        ? withTiming(0, leave, (isWhole) => {
            if (isWhole) scheduleOnRN(onGone);
          })
        : withTiming(1, { duration: 220 }),
    );
  }, [isLeaving]);
  return {
    shade: useAnimatedStyle(() => ({ opacity: opacity.get() })),
    sheet: useAnimatedStyle(() => ({
      opacity: opacity.get(),
      transform: [{ translateY: drop.get() }],
    })),
  };
}
