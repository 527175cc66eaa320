/*
 * Keeps both pages in a row twice the window's width and moves that row sideways. The shared value
 * `offset` is the position in pages, 0 for the grid and 1 for the widgets; the finger, the spring
 * after its release and the effect on a page change all write it. The current page belongs to the
 * parent: a swipe reports its target through `onSwipe`, and the new page comes back as a prop.
 */
import { EdgeSwipes } from "core/frame/EdgeSwipes";
import { Reachable } from "core/ui/Reachable";
import { ignoreClick } from "platform/ignoreClick";
import { type ReactNode, useContext, useEffect } from "react";
import { Platform, StyleSheet, useWindowDimensions, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { findSwipeTarget } from "./findSwipeTarget";
import type { PortalPageName } from "./SwitchLog";

interface Props {
  page: PortalPageName;
  isAnimated: boolean;
  /** Disables swiping, while a drag or an overlay is active. */
  isLocked: boolean;
  onSwipe: (target: PortalPageName) => void;
  grid: ReactNode;
  widgets: ReactNode;
}

const glide = { stiffness: 260, damping: 32, overshootClamping: true };

/** Two pages side by side, switched by swiping. Both stay mounted. */
export function PortalPager({ page, isAnimated, isLocked, onSwipe, grid, widgets }: Props) {
  const { width } = useWindowDimensions();
  const edgeSwipes = useContext(EdgeSwipes);
  const place = page === "widgets" ? 1 : 0;
  const offset = useSharedValue(place);

  useEffect(() => {
    offset.set(isAnimated ? withSpring(place, glide) : place);
  }, [offset, place, isAnimated]);

  // Also called without a target, because the click has to be ignored even when the row slides
  // back.
  const finish = (target?: PortalPageName) => {
    ignoreClick(); // would hit whatever is under the finger
    if (target) onSwipe(target);
  };
  // A drag by -100 on the grid at width 400 sets the offset to 0.25. The limits 0 and 1 keep the
  // row from leaving the window.
  const swipe = Gesture.Pan()
    .enabled(!isLocked)
    // The opposite direction is left to the app's edge swipes.
    .activeOffsetX(page === "widgets" ? 8 : -8)
    .failOffsetY([-12, 12])
    .simultaneousWithExternalGesture(...edgeSwipes)
    .onUpdate(({ translationX }) => offset.set(Math.min(1, Math.max(0, place - translationX / width))))
    .onFinalize(({ translationX, velocityX }, isWhole) => {
      // A gesture that failed or was cancelled ends here too, with `isWhole` false, and the row
      // returns to its place.
      const target = isWhole ? findSwipeTarget(page, translationX, velocityX) : undefined;
      const end = target ? 1 - place : place;
      // Converts points to pages per second. The sign flips because a finger moving left raises
      // the offset: -800 at width 400 becomes 2.
      offset.set(withSpring(end, { ...glide, velocity: -velocityX / width }));
      if (isWhole) scheduleOnRN(finish, target);
    });
  const row = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.get() * width }] }));
  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={styles.window}>
        <Animated.View style={[styles.row, { width: 2 * width }, row]}>
          <Reachable isReachable={page === "portal"} style={styles.page}>
            {grid}
          </Reachable>
          <Reachable isReachable={page === "widgets"} style={styles.page}>
            {widgets}
          </Reachable>
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  // With "hidden", browsers would scroll to the other page when one of its buttons gets the focus.
  window: { flex: 1, overflow: (Platform.OS === "web" ? "clip" : "hidden") as "hidden" },
  row: { flex: 1, flexDirection: "row" },
  page: { flex: 1 },
});
