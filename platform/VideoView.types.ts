import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** The pictures of a stream, filling the view. Its sound is played by platform/callAudio.ts. */
export interface VideoViewProps {
  stream?: MediaStream;
  /** As people know themselves from a mirror. */
  mirrored?: boolean;
  /** Lies above other videos. */
  onTop?: boolean;
  /** Goes on in a small window when the app is left on iPhones. One view at a time. */
  leavesApp?: boolean;
  /** What the small window shows while there is no video. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}
