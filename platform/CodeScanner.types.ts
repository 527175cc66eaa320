import type { ComponentType } from "react";
import type { StyleProp, ViewStyle } from "react-native";

interface CodeScannerProps {
  /** Called repeatedly while a code is visible. */
  onCode: (text: string) => void;
  /** Turns on the torch, if there is one. */
  isLit?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Preview of the back camera that detects QR codes and barcodes. The camera runs while this is mounted. */
export type CodeScannerComponent = ComponentType<CodeScannerProps>;

/** Asks for the camera permission if necessary, and resolves with whether it is granted. */
export type AskForCamera = () => Promise<boolean>;
