/** Sounds of a call. All methods can be called repeatedly. */
export interface CallAudio {
  /**
   * Starts the audio session of a call: headphones, or else the loudspeaker. On Android it also starts a foreground
   * service with this notification. That only covers permissions already granted, so call it again after further ones.
   */
  start: (notice: string) => void;
  /** Ends the audio session and all tones, and lets the screen turn off again. */
  stop: () => void;
  /** Plays the other user's audio. Phones do that automatically. */
  playStream: (stream: MediaStream) => void;
  /** Loops until it is stopped, like all tones. */
  startRingtone: () => void;
  stopRingtone: () => void;
  /** Ringback tone for the caller. */
  startRingback: () => void;
  stopRingback: () => void;
  keepScreenOn: () => void;
}
