import type { ReactNode } from "react";
import { Modal, Platform, StyleSheet, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";

interface Props {
  /** Called by the phone's own way back, and by Escape. */
  onClose: () => void;
  /** Doesn't fade in: what stands in it comes by a movement of its own. */
  isStill?: boolean;
  children: ReactNode;
}

/**
 * Lies over everything else: dialogs, sheets and menus stand in it. Mount it only while it is open.
 * iOS opens no Modal from the root over a modal screen, hence the overlay there.
 */
export function Layer({ onClose, isStill, children }: Props) {
  if (Platform.OS === "ios") {
    return (
      <FullWindowOverlay>
        <View style={StyleSheet.absoluteFill}>{children}</View>
      </FullWindowOverlay>
    );
  }
  return (
    <Modal
      transparent
      animationType={isStill ? "none" : "fade"}
      statusBarTranslucent
      navigationBarTranslucent
      onRequestClose={onClose}
    >
      {children}
    </Modal>
  );
}
