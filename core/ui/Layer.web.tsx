import { Modal } from "react-native";
import type { LayerProps } from "./Layer.types";

/** Lies over everything else. Its sibling for phones tells more. */
export function Layer({ onClose, isStill, children }: LayerProps) {
  return (
    <Modal transparent animationType={isStill ? "none" : "fade"} onRequestClose={onClose}>
      {children}
    </Modal>
  );
}
