export interface ClipState {
  /** In milliseconds. */
  position: number;
  /** In milliseconds; 0 while it isn't known. */
  duration: number;
  hasEnded: boolean;
}

/** A sound that can be played, from a server or from this device. */
export interface Clip {
  /** From where it stands. */
  play: () => Promise<void>;
  pause: () => void;
  /** Goes to a position in milliseconds. */
  seek: (position: number) => Promise<void>;
  /** Ends it and frees what it took. */
  close: () => void;
}

interface Listener {
  /** Told several times a second while it plays. */
  onChange: (state: ClipState) => void;
  onFailure: () => void;
}

export type OpenClip = (address: string, listener: Listener) => Promise<Clip>;
