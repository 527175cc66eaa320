import { useVisualPolicy } from "core/frame/useVisualPolicy";
import { useTranslation } from "core/language/useTranslation";
import { createMotions, MovingView } from "core/ui/motion";
import { Text } from "core/ui/Text";
import { Pressable, StyleSheet, View } from "react-native";
import type { PortalWidget } from "../../layout/portalLayout";
import { findWidgetMeta } from "../catalogue";

interface Props {
  widget: PortalWidget;
  /** The widget wiggles, can be removed, and doesn't answer presses. */
  isEditMode: boolean;
  onRemove: () => void;
}

/** A widget on the canvas. */
export function PortalWidgetWrapper({ widget, isEditMode, onRemove }: Props) {
  const { t } = useTranslation();
  const { allowShimmer } = useVisualPolicy();
  const meta = findWidgetMeta(widget);
  const isMoving = isEditMode && allowShimmer;
  const removal = meta ? `${t("common.remove")}: ${t(meta.titleKey)}` : t("common.remove");
  return (
    <MovingView style={[styles.frame, isMoving && motions.turn]}>
      <MovingView style={isMoving && motions.breathe}>
        <View style={isEditMode && styles.still}>{meta?.widget}</View>
        {isEditMode ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={removal}
            onPress={onRemove}
            style={styles.remove}
          >
            <View style={styles.minus}>
              <Text style={styles.sign}>−</Text>
            </View>
          </Pressable>
        ) : null}
      </MovingView>
    </MovingView>
  );
}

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
  // Large enough for the button of a widget that this version doesn't know.
  frame: { margin: 4, minWidth: 44, minHeight: 44 },
  still: { pointerEvents: "none" },
  // A finger's breadth around the small circle that is seen.
  remove: {
    position: "absolute",
    left: -18,
    top: -18,
    width: 44,
    height: 44,
    alignItems: "center",
    justifyContent: "center",
  },
  minus: {
    width: 24,
    height: 24,
    borderRadius: 12,
    borderWidth: 1.5,
    borderColor: "#FFFFFF",
    backgroundColor: "rgba(0,0,0,0.7)",
    alignItems: "center",
    justifyContent: "center",
  },
  sign: { color: "#FFFFFF", fontSize: 18, lineHeight: 20, fontWeight: "700" },
});
