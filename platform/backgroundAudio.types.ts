/** Sound that continues in the background, with metadata for the system's media controls. */
export interface Sound {
  /** URL, or URI of a local file. */
  address: string;
  title: string;
  artist: string;
  /** URL of a picture. */
  artwork: string;
  /** Live streams have no duration, and resume with the current broadcast after a pause. */
  isLive: boolean;
  /** HTTP headers; not supported in browsers. */
  headers?: Record<string, string>;
}

/** "loading" until playback starts, "buffering" if the connection is too slow later. */
export type PlaybackState = "loading" | "buffering" | "playing" | "paused" | "stopped" | "ended";

export interface PlaybackProgress {
  /** In seconds. */
  position: number;
  /** In seconds; 0 while unknown and for live streams. */
  duration: number;
}

export interface BackgroundAudioListener {
  onState: (state: PlaybackState) => void;
  /** Called several times a second during playback. */
  onProgress: (progress: PlaybackProgress) => void;
  /** Called with the player's error message, which may be empty. */
  onFailure: (message: string) => void;
}

/**
 * The app's only background player. The system's media controls (lock screen, headset, keyboard) act on it directly.
 */
export interface BackgroundAudio {
  /** Replaces the sound. Resets position and speed, and waits for `play`. */
  load: (sound: Sound) => void;
  /** Stops playback, releases the player and removes it from the lock screen. */
  close: () => void;
  play: () => Promise<void>;
  pause: () => void;
  /** Pauses and rewinds. */
  stop: () => void;
  /** In seconds. */
  seekTo: (position: number) => Promise<void>;
  /** 1 is the normal speed. The pitch doesn't change. */
  setRate: (rate: number) => void;
  /** From 0 to 1. */
  setVolume: (volume: number) => void;
}

export type OpenBackgroundAudio = (listener: BackgroundAudioListener) => Promise<BackgroundAudio>;
