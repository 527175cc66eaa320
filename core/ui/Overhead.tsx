import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

/** Lies over every screen and leaves them in use: touches beside its content go through. */
export function Overhead({ children }: { children: ReactNode }) {
  const content = <View style={styles.place}>{children}</View>;
  // There modal screens would cover whatever stands at the root.
  if (Platform.OS !== "ios") return content;
  return <FullWindowOverlay {...notModal}>{content}</FullWindowOverlay>;
}

/** Screen readers go on reading the screens, too. */
const notModal = { unstable_accessibilityContainerViewIsModal: false };

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" } });
