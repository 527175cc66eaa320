import type { ReactNode } from "react";
import { Platform, StyleSheet, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

/** Rendered above all screens. Touches outside its content go through to them. */
export function AppOverlay({ children }: { children: ReactNode }) {
  const content = <View style={styles.place}>{children}</View>;
  // On iOS, modal screens would cover anything rendered at the root.
  if (Platform.OS !== "ios") return content;
  return <FullWindowOverlay {...notModal}>{content}</FullWindowOverlay>;
}

/** Keeps the screens below accessible to screen readers. */
const notModal = { unstable_accessibilityContainerViewIsModal: false };

const styles = StyleSheet.create({ place: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" } });
