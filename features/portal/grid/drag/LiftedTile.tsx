/*
 * Draws the dragged tile a second time, in a layer that covers the parent. The layer and the
 * tile's original view are measured after mounting, and the difference gives the copy's place.
 * Once the copy is rendered, `isElsewhere` hides the original. Both use the same shared values
 * from `lift`, so the copy continues the movement without a jump.
 */
import { type ReactNode, useEffect, useLayoutEffect, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { useAnimatedStyle } from "react-native-reanimated";
import type { Lift } from "./DraggablePortalItem";
import { measureInWindow, type Rectangle } from "./measure";

/**
 * Renders the dragged tile above everything else in its parent. At its own position it would be clipped by the page and
 * covered by the dock.
 */
export function LiftedTile({ lift, children }: { lift: Lift; children: ReactNode }) {
  const layer = useRef<View>(null);
  const [place, setPlace] = useState<Rectangle>();
  const { getView, x, y, scale, isElsewhere } = lift;

  // Window coordinates are converted to the layer's: a tile at y = 250 in a layer at y = 90 gets
  // `top` 160. `getView` returns the view around the transformed content, so the drag doesn't
  // distort the result. If a measurement is missing, no copy appears and the original stays
  // visible.
  useEffect(() => {
    void Promise.all([measureInWindow(layer.current), measureInWindow(getView())]).then(([origin, tile]) => {
      if (origin && tile) setPlace({ ...tile, x: tile.x - origin.x, y: tile.y - origin.y });
    });
  }, [getView]);
  // Waits for the render that contains the copy. Hiding the original any earlier would make the
  // tile disappear for a moment.
  useLayoutEffect(() => {
    if (place) isElsewhere.set(true);
  }, [place, isElsewhere]);

  const moving = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: scale.get() }],
  }));
  return (
    <View ref={layer} style={[StyleSheet.absoluteFill, styles.layer]}>
      {place ? (
        <Animated.View style={[styles.tile, { left: place.x, top: place.y, width: place.width }, moving]}>
          {children}
        </Animated.View>
      ) : null}
    </View>
  );
}

/**
 * The opacity equals that of a held item in `DraggablePortalItem`, so the switch to the copy
 * doesn't show.
 */
const styles = StyleSheet.create({
  layer: { pointerEvents: "none" },
  tile: { position: "absolute", opacity: 0.9 },
});
