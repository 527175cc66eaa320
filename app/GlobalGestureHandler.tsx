import { EdgeSwipes } from "core/frame/EdgeSwipes";
import { heldTouch } from "core/frame/heldTouch";
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector, GestureHandlerRootView } from "react-native-gesture-handler";
import { makeMutable } from "react-native-reanimated";
import { scheduleOnRN } from "react-native-worklets";
import { edgeWidth, useEdgeSwipes } from "./useEdgeSwipes";

/** Handles swipes from the screen edges, on every screen. */
export function GlobalGestureHandler({ children }: PropsWithChildren) {
  const onSwipe = useEdgeSwipes();
  const swipes = [
    createSwipe({ left: 0, width: edgeWidth }, onSwipe),
    createSwipe({ right: 0, width: edgeWidth }, onSwipe),
  ];
  return (
    <GestureHandlerRootView style={styles.fill}>
      <GestureDetector gesture={Gesture.Race(...swipes)}>
        <View style={styles.fill} collapsable={false}>
          <EdgeSwipes value={swipes}>{children}</EdgeSwipes>
        </View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}

/** Where the touch began. `translationX` won't do: iOS counts it from the moment when the gesture is recognised. */
const from = makeMutable(0);

/** Starts only within the given zone, and fails if a component is dragged by the same touch (`heldTouch`). */
function createSwipe(
  zone: { left: 0; width: number } | { right: 0; width: number },
  onSwipe: (from: number, to: number) => void,
) {
  return Gesture.Pan()
    .hitSlop(zone)
    .activeOffsetX([-10, 10])
    .failOffsetY([-20, 20])
    .onBegin(({ absoluteX }) => {
      from.set(absoluteX);
    })
    .onTouchesMove((_, touch) => {
      if (heldTouch.get()) touch.fail();
    })
    .onEnd(({ absoluteX }, isWhole) => {
      if (isWhole) scheduleOnRN(onSwipe, from.get(), absoluteX);
    });
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
