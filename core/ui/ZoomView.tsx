/*
 * Lets the user enlarge content and move it around within a clipped frame. The three gestures
 * write to one shared `place`, from which the animated style is derived. Pinching and moving first
 * copy it to `start`, since their updates report the total change since the gesture began. Offsets
 * are measured from the centre of the view, whose size comes from its layout.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector } from "react-native-gesture-handler";
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from "react-native-reanimated";

const max = 3;
const still = { scale: 1, x: 0, y: 0 };

/** Zooms its content up to three times, by pinching or a double tap. */
export function ZoomView({ children }: { children: ReactNode }) {
  const size = useSharedValue({ width: 0, height: 0 });
  const place = useSharedValue(still);
  const start = useSharedValue(still);

  /** Limits the position so that the content always covers the view. */
  const lay = (scale: number, x: number, y: number) => {
    "worklet";
    const { width, height } = size.get();
    const keep = (value: number, length: number) => {
      // Scaling from the centre adds the same overhang on both sides: at width 300 and scale 2,
      // the content can move 150 either way. At scale 1 there is no room, which centres it.
      const room = (length * (scale - 1)) / 2;
      return Math.min(Math.max(value, -room), room);
    };
    return { scale, x: keep(x, width), y: keep(y, height) };
  };
  /** Keeps the point under the finger in place. */
  const zoom = (from: typeof still, scale: number, fingerX: number, fingerY: number) => {
    "worklet";
    const { width, height } = size.get();
    const [x, y] = [fingerX - width / 2, fingerY - height / 2];
    const growth = scale / from.scale;
    // With width 300, a finger at 250 is 100 right of the centre. Doubling the scale from rest
    // gives x = 100 - 100 * 2 = -100, so that point stays put unless `lay` limits the offset.
    return lay(scale, x - (x - from.x) * growth, y - (y - from.y) * growth);
  };
  const keepStart = () => {
    "worklet";
    start.set(place.get());
  };

  const pinch = Gesture.Pinch()
    .onStart(keepStart)
    .onUpdate(({ scale, focalX, focalY }) => {
      const from = start.get();
      place.set(zoom(from, Math.min(Math.max(from.scale * scale, 1), max), focalX, focalY));
    });
  const move = Gesture.Pan()
    .maxPointers(1)
    .onTouchesMove((_, touch) => {
      // Unzoomed content can't be moved, so the gesture is left to the surroundings, e.g. for turning pages.
      if (place.get().scale === 1) touch.fail();
    })
    .onStart(keepStart)
    .onUpdate(({ translationX, translationY }) => {
      const { scale, x, y } = start.get();
      place.set(lay(scale, x + translationX, y + translationY));
    });
  const twice = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd(({ x, y }) => {
      const from = place.get();
      place.set(withTiming(from.scale > 1 ? still : zoom(from, 2, x, y), { duration: 200 }));
    });

  const look = useAnimatedStyle(() => {
    const { scale, x, y } = place.get();
    // The translation comes before the scale, so offsets stay in units of the view and aren't
    // multiplied by the zoom.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });
  return (
    <GestureDetector gesture={Gesture.Simultaneous(pinch, move, twice)} touchAction="none">
      <View
        collapsable={false}
        style={styles.view}
        onLayout={({ nativeEvent }) => size.set(nativeEvent.layout)}
      >
        <Animated.View style={[styles.content, look]}>{children}</Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1, overflow: "hidden" },
  content: { flex: 1, alignItems: "center", justifyContent: "center" },
});
