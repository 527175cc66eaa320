import { useCloseOnBack } from "core/navigation/useCloseOnBack";
import { Modal } from "react-native";
import type { LayerProps } from "./Layer.types";

/** Lies over everything else. Its sibling for phones tells more. */
export function Layer({ onClose, staysOnEscape, isStill, isLeaving = false, children }: LayerProps) {
  useCloseOnBack(!isLeaving, onClose, staysOnEscape);
  return (
    <Modal transparent animationType={isStill ? "none" : "fade"}>
      {children}
    </Modal>
  );
}
