import { EdgeSwipes } from "core/frame/EdgeSwipes";
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { Gesture, GestureDetector, GestureHandlerRootView } from "react-native-gesture-handler";
import { edgeWidth, useEdgeSwipes } from "./useEdgeSwipes";

/** Listens for swipes from the edges on every screen. */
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

/** Begins in the given zone only, so that whatever else moves sideways keeps its touches. */
function createSwipe(
  zone: { left: 0; width: number } | { right: 0; width: number },
  onSwipe: (from: number, to: number) => void,
) {
  // Not `translationX`, which iOS counts from the moment when the gesture is recognised.
  let from = 0;
  return Gesture.Pan()
    .runOnJS(true)
    .hitSlop(zone)
    .activeOffsetX([-10, 10])
    .failOffsetY([-20, 20])
    .onBegin(({ absoluteX }) => {
      from = absoluteX;
    })
    .onEnd(({ absoluteX }, isWhole) => {
      if (isWhole) onSwipe(from, absoluteX);
    });
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
