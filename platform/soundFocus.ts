/** Anything that plays. The players of browsers and native kits fit as they are. */
interface Sound {
  pause: () => unknown;
}

let present: Sound | undefined;

/** Audio focus within the app: a sound that starts pauses the one before it. */
export const soundFocus = {
  /** Calls and recordings give no sound: nothing interrupts them. */
  take(sound?: Sound): void {
    const last = present;
    present = sound;
    if (last !== sound) last?.pause();
  },
  /** The sound has ended or was paused, so the next one has nothing to pause. */
  leave(sound: Sound): void {
    if (present === sound) present = undefined;
  },
};
