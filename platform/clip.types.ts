export interface ClipState {
  /** In milliseconds. */
  position: number;
  /** In milliseconds; 0 while unknown. */
  duration: number;
  hasEnded: boolean;
}

/** Player for a remote or local sound. */
export interface Clip {
  /** Continues from the current position. */
  play: () => Promise<void>;
  pause: () => void;
  /** In milliseconds. */
  seek: (position: number) => Promise<void>;
  /** Stops playback and releases the player. */
  close: () => void;
}

interface Listener {
  /** Called several times a second during playback. */
  onChange: (state: ClipState) => void;
  onFailure: () => void;
}

export type OpenClip = (address: string, listener: Listener) => Promise<Clip>;
