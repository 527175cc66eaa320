import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { createMotions, MovingView } from "core/ui/motion";
import { Pressable } from "core/ui/Pressable";
import { MaxFontScale } from "core/ui/Text";
import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { RemoveButton } from "./RemoveButton";

export interface TileProps {
  /** In edit mode the tile wiggles, can be removed, and ignores presses. */
  isEditMode?: boolean;
  onPress: () => void;
  /** Called after a long press of half a second. */
  onLongPress?: () => void;
  onRemove?: () => void;
}

interface Props extends TileProps {
  /** Label for screen readers. */
  name: string;
  /** Width of the surface. */
  side: number;
  hasLabel?: boolean;
  children: ReactNode;
}

/** Shared base of service and folder tiles: press feedback and edit mode. */
export function Tile({ name, side, hasLabel = true, isEditMode = false, children, ...actions }: Props) {
  const { allowShimmer } = useVisualPolicy();
  const isMoving = isEditMode && allowShimmer;
  return (
    <MovingView style={[styles.column, hasLabel && styles.labelled, isMoving && motions.turn]}>
      <MovingView style={isMoving && motions.breathe}>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={name}
          delayLongPress={500}
          onPress={actions.onPress}
          // Without a handler a long press would count as a press when released.
          onLongPress={actions.onLongPress ?? ignore}
          style={({ pressed }) => [styles.content, pressed && !isEditMode && styles.pressed]}
        >
          <MaxFontScale value={1}>{children}</MaxFontScale>
        </Pressable>
      </MovingView>
      {isEditMode && actions.onRemove ? (
        <RemoveButton
          name={name}
          onPress={actions.onRemove}
          style={[styles.remove, { marginLeft: -side / 2 - 18 }]}
        />
      ) : null}
    </MovingView>
  );
}

const ignore = () => {};

const motions = createMotions({
  turn: {
    from: { transform: [{ rotate: "-2deg" }] },
    to: { transform: [{ rotate: "2deg" }] },
    duration: 80,
    easing: "linear",
    isEndless: true,
  },
  breathe: {
    from: { transform: [{ scale: 0.98 }] },
    to: { transform: [{ scale: 1.02 }] },
    duration: 100,
    easing: "linear",
    isEndless: true,
  },
});

const styles = StyleSheet.create({
  column: { alignItems: "center" },
  labelled: { marginVertical: 8 },
  content: { alignItems: "center" },
  pressed: { opacity: 0.7, transform: [{ scale: 0.95 }] },
  remove: { left: "50%", top: -18 },
});
