import { StyleSheet, View } from "react-native";
import type { SwitchMarkProps } from "./SwitchMark.types";

/** Drawn without React Native's switch, which would be a second tab stop. */
export const SwitchMark = ({ value, on, off }: SwitchMarkProps) => (
  <View style={styles.mark} aria-hidden>
    <View style={[styles.track, { backgroundColor: value ? on : off }]} />
    <View style={[styles.thumb, value && styles.on]} />
  </View>
);

// React Native's types lack these properties of the web.
const glide: object = { transitionProperty: "background-color, transform", transitionDuration: "100ms" };

const styles = StyleSheet.create({
  mark: { width: 40, height: 20, justifyContent: "center", pointerEvents: "none" },
  track: { height: 14, borderRadius: 10, ...glide },
  thumb: {
    position: "absolute",
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: "#FFFFFF",
    boxShadow: "0 1px 3px rgba(0, 0, 0, 0.5)",
    ...glide,
  },
  on: { transform: [{ translateX: 20 }] },
});
