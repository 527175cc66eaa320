/** A sound that goes on while the app is left, with its name and picture where the system shows what plays. */
export interface Sound {
  /** An address of the web, or of a file on this device. */
  address: string;
  title: string;
  artist: string;
  /** The address of a picture. */
  artwork: string;
  /** A broadcast has no length, and goes on after a pause with what is sent by then. */
  isLive: boolean;
  /** Sent with the request where the platform can do so, which browsers can't. */
  headers?: Record<string, string>;
}

/** "loading" until the first sound, "buffering" when the line is too slow for the rest. */
export type PlaybackState = "loading" | "buffering" | "playing" | "paused" | "stopped" | "ended";

export interface PlaybackProgress {
  /** In seconds. */
  position: number;
  /** In seconds; 0 while it isn't known, and for a broadcast. */
  duration: number;
}

export interface BackgroundAudioListener {
  onState: (state: PlaybackState) => void;
  /** Told several times a second while it plays. */
  onProgress: (progress: PlaybackProgress) => void;
  /** Gives the player's own words, which may be none. */
  onFailure: (message: string) => void;
}

/** The one player of the app. The system's own controls (lock screen, headset, keyboard) reach it without us. */
export interface BackgroundAudio {
  /** Puts a sound in place of the last one, at its beginning and at the usual speed. It waits for `play`. */
  load: (sound: Sound) => void;
  /** Stops the sound, releases the player and removes it from the lock screen. */
  close: () => void;
  play: () => Promise<void>;
  pause: () => void;
  /** The sound stays, at its beginning. */
  stop: () => void;
  /** In seconds. */
  seekTo: (position: number) => Promise<void>;
  /** 1 is the usual speed. Voices keep their pitch. */
  setRate: (rate: number) => void;
  /** From 0 to 1. */
  setVolume: (volume: number) => void;
}

export type OpenBackgroundAudio = (listener: BackgroundAudioListener) => Promise<BackgroundAudio>;
