import type { Ref } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export interface FilmViewProps {
  /** URL of a video or stream, or a local file. */
  address: string;
  /** Accessible name, also shown by the system during background playback. */
  title: string;
  isPaused?: boolean;
  /** Playback speed; 1 is normal. */
  rate?: number;
  /** "contain" shows the whole picture, "cover" fills the view. */
  fit?: "contain" | "cover";
  isLooping?: boolean;
  isMuted?: boolean;
  /** Shows the system's media controls. */
  hasControls?: boolean;
  /** Continues playing in the background. */
  outlivesApp?: boolean;
  onLoad?: () => void;
  onBuffering?: (isBuffering: boolean) => void;
  /** In seconds. The duration is 0 for a live stream. */
  onProgress?: (position: number, duration: number) => void;
  onEnd?: () => void;
  /** Called with the player's error message, which may be empty. */
  onFailure?: (message: string) => void;
  /** Called when the user or the system has started or paused it. */
  onPlaying?: (isPlaying: boolean) => void;
  ref?: Ref<FilmControls>;
  style?: StyleProp<ViewStyle>;
}

export interface FilmControls {
  /** In seconds. */
  seekTo(position: number): void;
}
