import type { ReactNode } from "react";
// @ts-expect-error react-dom's types would be an extra package for one function.
import { createPortal } from "react-dom";
import { StyleSheet, View, type ViewStyle } from "react-native";

/** Rendered above all screens and layers. See the version for phones. */
export const AppOverlay = ({ children }: { children: ReactNode }) =>
  createPortal(<View style={styles.place}>{children}</View>, document.body);

const styles = StyleSheet.create({
  place: {
    ...StyleSheet.absoluteFill,
    position: "fixed",
    zIndex: 10_000,
    pointerEvents: "box-none",
  } as unknown as ViewStyle,
});
