import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface FilmViewProps {
  /** A file or a stream of the web, or a file of this device. */
  address: string;
  /** What the system shows while it plays with the app left, and what screen readers call it. */
  title: string;
  isPaused?: boolean;
  /** 1 is the usual speed. */
  rate?: number;
  /** Shows all of the picture ("contain", unless told otherwise), or fills the view with it. */
  fit?: "contain" | "cover";
  isLooping?: boolean;
  isMuted?: boolean;
  /** Shows the system's own buttons over the picture. */
  hasControls?: boolean;
  /** Goes on playing while the app is left. */
  outlivesApp?: boolean;
  onLoad?: () => void;
  onBuffering?: (isBuffering: boolean) => void;
  /** In seconds; the duration is 0 for a broadcast. */
  onProgress?: (position: number, duration: number) => void;
  onEnd?: () => void;
  /** Gives the player's own words, which may be none. */
  onFailure?: (message: string) => void;
  /** Told when the person or the system has played or paused it. */
  onPlaying?: (isPlaying: boolean) => void;
  ref?: Ref<FilmControls>;
  style?: StyleProp<ViewStyle>;
}

export interface FilmControls {
  /** In seconds. */
  seekTo(position: number): void;
}
