import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";

/** Lies over every screen and leaves them in use. Its sibling for phones tells more. */
export const Overhead = ({ children }: { children: ReactNode }) => (
  <View style={styles.place}>{children}</View>
);

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" } });
