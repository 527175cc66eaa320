import { ignoreClick } from "platform/ignoreClick";
import { type ComponentProps, type ReactNode, type Ref, useImperativeHandle, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, {
  Easing,
  LinearTransition,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withSpring,
  withTiming,
} from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import type { Point } from "./measure";
import { useDragKeys } from "./useDragKeys";
import { useHeldTouch } from "./useHeldTouch";

interface Props {
  id: string;
  /** Items can be dragged only in edit mode. */
  isEditMode: boolean;
  /** `lift` contains the drag's animated values, so that the item can be rendered elsewhere meanwhile. */
  onDragStart: (id: string, lift: Lift) => void;
  /**
   * Called with the window coordinates of the drop, or without if the system cancelled the drag. The item stays there
   * until the promise resolves, then moves straight to its new position.
   */
  onDragEnd: (id: string, point?: Point) => Promise<void> | void;
  /** Called after a long press of one second, also in edit mode. */
  onSecondaryLongPress?: () => void;
  /** Starts edit mode from the keyboard, with the context menu key. */
  onMenuKey?: () => void;
  style?: ComponentProps<typeof Animated.View>["style"];
  /** The item's layout position; the drag only transforms its content. */
  ref?: Ref<View>;
  children: ReactNode;
}

export interface Lift {
  /** View at the item's layout position. */
  getView: () => View | null;
  x: SharedValue<number>;
  y: SharedValue<number>;
  scale: SharedValue<number>;
  /** Set to true while the item is rendered elsewhere: it is hidden here then. */
  isElsewhere: SharedValue<boolean>;
}

/** Makes a tile or widget draggable, and animates it to its new position in the list. */
export function DraggablePortalItem({
  id,
  isEditMode,
  onSecondaryLongPress,
  onMenuKey,
  onDragStart,
  onDragEnd,
  style,
  ref,
  children,
}: Props) {
  const [{ keep, getView }] = useState(keepView);
  useImperativeHandle(ref, () => getView() as View, [getView]);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const scale = useSharedValue(1);
  const isElsewhere = useSharedValue(false);
  const isHeld = useSharedValue(false);
  useHeldTouch(getView, isEditMode, isHeld.get);
  useDragKeys(getView, {
    isEditMode,
    onMenuKey,
    onDrop: (point) => void onDragEnd(id, point),
  });

  const start = () => onDragStart(id, { getView, x, y, scale, isElsewhere });
  const end = async (point?: Point) => {
    ignoreClick();
    await onDragEnd(id, point);
    // The other items start moving with the next frame.
    requestAnimationFrame(() => {
      x.set(withTiming(0, wayHome));
      y.set(withTiming(0, wayHome));
    });
  };

  const hold = Gesture.LongPress()
    .enabled(onSecondaryLongPress !== undefined)
    .minDuration(1000)
    .onStart(() => {
      scale.set(withSequence(withTiming(1.25, { duration: 100 }), withSpring(1.15, spring)));
      if (onSecondaryLongPress) scheduleOnRN(onSecondaryLongPress);
    })
    .onEnd(() => {
      scheduleOnRN(ignoreClick);
    })
    .onFinalize(() => {
      if (!isHeld.get()) scale.set(withSpring(1, spring));
    });
  const drag = Gesture.Pan()
    .enabled(isEditMode)
    .activateAfterLongPress(260)
    .onStart(() => {
      isHeld.set(true);
      scale.set(withSpring(1.15, spring));
      scheduleOnRN(start);
    })
    .onUpdate(({ translationX, translationY }) => {
      x.set(translationX);
      y.set(translationY);
    })
    .onEnd(({ absoluteX, absoluteY }, isWhole) => {
      scheduleOnRN(end, isWhole ? { x: absoluteX, y: absoluteY } : undefined);
    })
    .onFinalize(() => {
      isHeld.set(false);
      isElsewhere.set(false);
      scale.set(withSpring(1, spring));
    });

  const stacking = useAnimatedStyle(() => ({ zIndex: scale.get() > 1 ? 1000 : 1 }));
  const moving = useAnimatedStyle(() => ({
    opacity: isElsewhere.get() ? 0 : isHeld.get() ? 0.9 : 1,
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return (
    <Animated.View layout={glide} style={[style, styles.place, stacking]}>
      <GestureDetector gesture={Gesture.Simultaneous(hold, drag)} touchAction="pan-y">
        <View ref={keep} collapsable={false}>
          <Animated.View style={moving}>{children}</Animated.View>
        </View>
      </GestureDetector>
    </Animated.View>
  );
}

/** Replaces a ref: gestures are built during render, when refs must not be passed on. */
function keepView() {
  let kept: View | null = null;
  return {
    keep: (view: View | null) => {
      kept = view;
    },
    getView: () => kept,
  };
}

/** Fast, with a slight overshoot. */
const spring = { damping: 12, stiffness: 160, mass: 0.4 };
// Both animations share their timing, the return from the drop and the move to the new position, so the sum is a
// straight path.
const duration = 280;
const pace = [0.2, 0.8, 0.3, 1] as const;
const glide = LinearTransition.duration(duration).easing(Easing.bezier(...pace));
const wayHome = { duration, easing: Easing.bezierFn(...pace) };

const styles = StyleSheet.create({ place: { pointerEvents: "box-none" } });
