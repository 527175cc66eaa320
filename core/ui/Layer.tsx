import { useLiveValue } from "core/liveValue";
import { useIsSeen } from "core/navigation/useIsSeen";
import { systemSheet } from "platform/systemSheet";
import { Modal, Platform, StyleSheet, View } from "react-native";
import { FullWindowOverlay } from "react-native-screens";
import type { LayerProps } from "./Layer.types";
import { CardName } from "./Touchable";

/**
 * Lies over everything else (a modal, with its focus trap): dialogs, sheets and menus stand in it. Mount it only while it
 * is open. When something opens another screen meanwhile, a notice say, it makes room, and is there again on the way
 * back. iOS opens no Modal from the root over a modal screen, hence the overlay there.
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
