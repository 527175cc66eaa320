type Hold = () => void;

let present: Hold | undefined;

/** Audio focus within the app: a sound that starts silences the one before it. */
export const soundFocus = {
  /** `hold` silences the sound when the next one starts. Calls and recordings give none: nothing interrupts them. */
  take(hold?: Hold): void {
    const last = present;
    present = hold;
    if (last !== hold) last?.();
  },
  /** The sound has ended or was paused, so the next one has nothing to silence. */
  leave(hold: Hold): void {
    if (present === hold) present = undefined;
  },
};
