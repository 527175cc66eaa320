import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** Shows the video of a stream, filling the view. Its sound is played by `callAudio.ts`. */
export interface VideoViewProps {
  stream?: MediaStream;
  /** Mirrored, for the user's own front camera. */
  mirrored?: boolean;
  /** Rendered above other videos. */
  onTop?: boolean;
  /** Continues in picture-in-picture when the app goes to the background on iPhones. Only one view at a time. */
  leavesApp?: boolean;
  /** Shown in picture-in-picture while there is no video. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}
