import type { ComponentType } from "react";
import type { StyleProp, ViewStyle } from "react-native";

interface CodeScannerProps {
  /** Told what a code says, again and again for as long as it is seen. */
  onCode: (text: string) => void;
  /** The light beside the camera, where there is one. */
  isLit?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The picture of the back camera, which reads the codes on it. The camera runs for as long as this is mounted. */
export type CodeScannerComponent = ComponentType<CodeScannerProps>;

/** Tells whether the app may use the camera. The person is asked if they haven't been yet. */
export type AskForCamera = () => Promise<boolean>;
