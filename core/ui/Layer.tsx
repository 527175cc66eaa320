import { useLiveValue } from "core/liveValue";
import { useIsSeen } from "core/navigation/useIsSeen";
import { systemSheet } from "platform/systemSheet";
import { Modal, Platform, StyleSheet, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";
import type { LayerProps } from "./Layer.types";
import { CardName } from "./Touchable";

/**
 * Modal layer with a focus trap, above everything else. Dialogs, sheets and menus use it. Mount it only while it is
 * open. If another screen opens above it, e.g. from a notification, it hides until the user returns. On iOS it is a
 * window overlay, as a `Modal` at the root doesn't open above a modal screen.
 */
export function Layer({ onClose, isStill, isLeaving = false, ...props }: LayerProps) {
  const isCovered = !useIsSeen() && !isLeaving;
  const isBehind = useLiveValue(systemSheet) || isCovered;
  const children = <CardName value="">{props.children}</CardName>;
  if (Platform.OS === "ios") {
    return (
      <FullWindowOverlay unstable_accessibilityContainerViewIsModal={!isBehind}>
        <View style={[StyleSheet.absoluteFill, isBehind && styles.hidden]}>{children}</View>
      </FullWindowOverlay>
    );
  }
  return (
    <Modal
      visible={!isCovered}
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

const styles = StyleSheet.create({ hidden: { opacity: 0, pointerEvents: "none" } });
