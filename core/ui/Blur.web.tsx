/*
 * Covers its parent with a view whose CSS `backdrop-filter` blurs by `amount` pixels, whatever the
 * `mode`.
 */
import { StyleSheet, View, type ViewStyle } from "react-native";
import type { BlurProps } from "./Blur.types";

export function Blur({ amount = 20 }: BlurProps) {
  const filter = { backdropFilter: `blur(${amount}px)` } as ViewStyle;
  return <View style={[StyleSheet.absoluteFill, styles.blur, filter]} />;
}

const styles = StyleSheet.create({ blur: { pointerEvents: "none" } });
