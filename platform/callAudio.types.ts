/** What a call sounds like. Everything may be started and stopped any number of times. */
export interface CallAudio {
  /**
   * Sound as in a video call: out of the headphones, or else the loudspeaker. Android lets an app that was left hear and
   * see people only if it had permission by then, and shows this notice meanwhile. So start it again once they allow more.
   */
  start: (notice: string) => void;
  /** Ends whatever was started here, and lets the screen go dark again. */
  stop: () => void;
  /** Makes the other person heard. Phones do that by themselves. */
  hear: (stream: MediaStream) => void;
  /** Until it is stopped, as all tones. */
  startRingtone: () => void;
  stopRingtone: () => void;
  /** What a caller hears while it rings on the other side. */
  startRingback: () => void;
  stopRingback: () => void;
  keepScreenOn: () => void;
}
