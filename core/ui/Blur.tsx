import { BlurView } from "expo-blur";
import { Platform, StyleSheet } from "react-native";
import type { BlurProps } from "./Blur.types";

/** Too slow on Android, where the translucent colour above it has to do. */
export function Blur({ amount = 20, mode }: BlurProps) {
  if (Platform.OS === "android") return null;
  return <BlurView intensity={amount * 2} tint={mode} style={[StyleSheet.absoluteFill, styles.blur]} />;
}

const styles = StyleSheet.create({ blur: { pointerEvents: "none" } });
