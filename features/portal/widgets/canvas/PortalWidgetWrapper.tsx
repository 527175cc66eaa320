/*
 * Looks up what to draw for a stored widget and adds the behaviour of edit mode around it. The
 * content and the remove button share two nested moving views, so the button wiggles along with
 * its widget. While editing, the content is out of reach and touches go to the surrounding drag
 * item or the button.
 */
import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { createMotions, MovingView } from "core/ui/motion";
import { Reachable } from "core/ui/Reachable";
import { StyleSheet } from "react-native";
import { RemoveButton } from "../../grid/tiles/RemoveButton";
import type { PortalWidget } from "../../layout/portalLayout";
import { findWidgetMeta } from "../catalogue";

interface Props {
  widget: PortalWidget;
  /** In edit mode the widget wiggles, can be removed, and ignores presses. */
  isEditMode: boolean;
  /**
   * Carries no id, so the caller has to bind it to this widget.
   */
  onRemove: () => void;
}

/** A widget on the canvas. */
export function PortalWidgetWrapper({ widget, isEditMode, onRemove }: Props) {
  const { t } = useTranslation();
  const { allowShimmer } = useVisualPolicy();
  // Undefined for a kind outside the catalogue. The frame then stays empty and the button falls
  // back to a general name, so the widget can still be removed.
  const meta = findWidgetMeta(widget);
  // Editing works the same if shimmer isn't allowed, just without the movement.
  const isMoving = isEditMode && allowShimmer;
  return (
    <MovingView style={[styles.frame, isMoving && motions.turn]}>
      <MovingView style={isMoving && motions.breathe}>
        <Reachable isReachable={!isEditMode} style={isEditMode && styles.still}>
          {meta?.widget}
        </Reachable>
        {isEditMode ? (
          <RemoveButton
            isLarge
            name={t(meta?.titleKey ?? "portal.grid.widget")}
            onPress={onRemove}
            style={styles.remove}
          />
        ) : null}
      </MovingView>
    </MovingView>
  );
}

/**
 * Both motions animate `transform`, so they need a view each: on a single one, the rotation and
 * the scale would replace each other. Their unequal durations keep them from running in step.
 */
const motions = createMotions({
  turn: {
    from: { transform: [{ rotate: "-0.5deg" }] },
    to: { transform: [{ rotate: "0.5deg" }] },
    duration: 90,
    easing: "linear",
    isEndless: true,
  },
  breathe: {
    from: { transform: [{ scale: 0.99 }] },
    to: { transform: [{ scale: 1.01 }] },
    duration: 110,
    easing: "linear",
    isEndless: true,
  },
});

const styles = StyleSheet.create({
  // Leaves room for the remove button of an unknown widget, which has no content.
  frame: { margin: 4, minWidth: 44, minHeight: 44 },
  still: { pointerEvents: "none" },
  remove: { left: -18, top: -18 },
});
