/*
 * Turns touches and screen reader actions into a value from 0 to 1, while the visible slider is
 * drawn elsewhere. A touch first stores the area's left edge, then each move is measured against
 * that edge and the last layout width, reported through `onSlide`, and the release is reported
 * through `onChange`. `heldTouch` stays true from the start of the gesture until its release or
 * termination.
 */
import { heldTouch } from "core/frame/heldTouch";
import { useRef } from "react";
import { type AccessibilityActionEvent, type GestureResponderEvent, StyleSheet, View } from "react-native";
import type { SlideAreaProps } from "./Slider.types";
import { isStrayTap } from "./strayTap";

/** Touch area of a `Slider`, transparent above its drawing. */
export function SlideArea({ label, value, valueText, disabled, onSlide, onChange }: SlideAreaProps) {
  const width = useRef(1);
  const begin = useRef(0);

  // Clamped, because the finger may leave the area. With the edge at 40 and a width of 200, a
  // `pageX` of 90 gives 0.25.
  const read = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(1, Math.max(0, (nativeEvent.pageX - begin.current) / width.current));
  // Skips `onSlide`, as there is no gesture. From 0.95 an increment gives 1, not 1.05.
  const step = ({ nativeEvent }: AccessibilityActionEvent) =>
    onChange(Math.min(1, Math.max(0, value + (nativeEvent.actionName === "increment" ? 0.1 : -0.1))));

  return (
    <View
      accessible
      accessibilityRole="adjustable"
      accessibilityLabel={label}
      accessibilityValue={{ min: 0, max: 100, now: Math.round(value * 100), text: valueText }}
      accessibilityState={{ disabled }}
      accessibilityActions={[{ name: "increment" }, { name: "decrement" }]}
      onAccessibilityAction={step}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      onStartShouldSetResponder={(event) => !disabled && !isStrayTap(label, event)}
      onResponderTerminationRequest={() => false} // otherwise the surrounding list takes over the gesture
      onResponderGrant={(event) => {
        heldTouch.set(true);
        begin.current = event.nativeEvent.pageX - event.nativeEvent.locationX;
        onSlide(read(event));
      }}
      onResponderMove={(event) => onSlide(read(event))}
      onResponderRelease={(event) => {
        heldTouch.set(false);
        onChange(read(event));
      }}
      onResponderTerminate={() => heldTouch.set(false)}
      style={styles.area}
    />
  );
}

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, top: -8, bottom: -8 },
});
