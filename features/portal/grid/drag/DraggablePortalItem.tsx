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
  /** Only then it can be dragged. */
  isEditMode: boolean;
  /** Hands over how the item moves, for whoever draws it in another place meanwhile. */
  onDragStart: (id: string, lift: Lift) => void;
  /**
   * Says where in the window the finger let go, or nothing when the system has broken the drag off. The item stays there
   * until the answer, and so glides to its new place at once.
   */
  onDragEnd: (id: string, point?: Point) => Promise<void> | void;
  /** A hold of one second, in edit mode too. */
  onSecondaryLongPress?: () => void;
  /** Begins to arrange the items, for whoever has no finger to hold them with. */
  onMenuKey?: () => void;
  style?: ComponentProps<typeof Animated.View>["style"];
  /** The item's resting place: what moves is inside. */
  ref?: Ref<View>;
  children: ReactNode;
}

export interface Lift {
  /** The item's resting place. */
  getView: () => View | null;
  x: SharedValue<number>;
  y: SharedValue<number>;
  scale: SharedValue<number>;
  /** Set it while the item is drawn elsewhere: here it can't be seen then. */
  isElsewhere: SharedValue<boolean>;
}

/** Makes a tile or a widget follow the finger, and glide to a new place in its list. */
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
    // The others begin to move with the next frame.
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

/** In place of a ref: gestures are put together while drawing, when none may be handed around. */
function keepView() {
  let kept: View | null = null;
  return {
    keep: (view: View | null) => {
      kept = view;
    },
    getView: () => kept,
  };
}

/** Quick, with a trace of a swing. */
const spring = { damping: 12, stiffness: 160, mass: 0.4 };
// The way back from the finger and the way to another place have one pace: together they make a straight line.
const duration = 280;
const pace = [0.2, 0.8, 0.3, 1] as const;
const glide = LinearTransition.duration(duration).easing(Easing.bezier(...pace));
const wayHome = { duration, easing: Easing.bezierFn(...pace) };

const styles = StyleSheet.create({ place: { pointerEvents: "box-none" } });
