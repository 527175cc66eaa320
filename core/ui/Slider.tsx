/*
 * Draws a line and a thumb for a value and lays an invisible `SlideArea` on top for input. While a
 * drag is running, the position comes from local state, so the thumb follows the finger even if
 * the parent ignores `onSlide`. `onChange` drops that state, and the parent's `value` counts
 * again.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { SlideArea } from "./SlideArea";
import type { SlideAreaProps } from "./Slider.types";
import { useTheme } from "./useTheme";

interface Props
  extends Omit<SlideAreaProps, "onSlide" | "onFocusChange">,
    Partial<Pick<SlideAreaProps, "onSlide">> {
  color?: string;
}

/** Slider for a value from 0 to 1, e.g. a playback position or the volume. */
export function Slider({ value, color, disabled, onSlide, onChange, ...area }: Props) {
  const { colors } = useTheme();
  // Undefined unless a drag is running. A dragged position of 0 still counts, because `??` only
  // skips null and undefined.
  const [sliding, setSliding] = useState<number>();
  const [isFocused, setFocused] = useState(false);
  const shown = Math.min(1, Math.max(0, sliding ?? value));
  const tint = { backgroundColor: color ?? colors.accent };
  return (
    <View style={[styles.slider, disabled && styles.disabled]}>
      <View style={[styles.line, styles.rest, tint]} />
      <View style={[styles.line, tint, { width: `${shown * 100}%` }]} />
      <View
        style={[
          styles.thumb,
          tint,
          { left: `${shown * 100}%` },
          isFocused && { boxShadow: `0 0 0 3px ${colors.background}, 0 0 0 6px ${colors.focusRing}` },
        ]}
      />
      <SlideArea
        {...area}
        value={shown}
        disabled={disabled}
        onFocusChange={setFocused}
        onSlide={(chosen) => {
          setSliding(chosen);
          onSlide?.(chosen);
        }}
        onChange={(chosen) => {
          // From here on the thumb shows `value`: if the parent keeps 0.2 after a drag to 0.7, it
          // jumps back to 0.2.
          setSliding(undefined);
          onChange(chosen);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { height: 28, marginHorizontal: 7, justifyContent: "center" },
  disabled: { opacity: 0.45 },
  line: { position: "absolute", height: 4, borderRadius: 2 },
  rest: { width: "100%", opacity: 0.28 },
  thumb: { position: "absolute", width: 14, height: 14, marginLeft: -7, borderRadius: 7 },
});
