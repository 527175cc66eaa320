import type { ReactNode } from "react";
// @ts-expect-error Its types would be a package of their own, for this one function.
import { createPortal } from "react-dom";
import { StyleSheet, View, type ViewStyle } from "react-native";

/** Lies over every screen and every `Layer`, and leaves them in use. Its sibling for phones tells more. */
export const Overhead = ({ children }: { children: ReactNode }) =>
  createPortal(<View style={styles.place}>{children}</View>, document.body);

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    position: "fixed",
    zIndex: 10_000,
    pointerEvents: "box-none",
  } as unknown as ViewStyle,
});
