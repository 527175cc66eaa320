/** Anything that can be paused, such as the players of browsers and native modules. */
interface Sound {
  pause: () => unknown;
}

let present: Sound | undefined;

/** Audio focus within the app: a sound that starts pauses the previous one. */
export const soundFocus = {
  /** Calls and recordings pass no sound, as they must not be paused. */
  take(sound?: Sound): void {
    const last = present;
    present = sound;
    if (last !== sound) last?.pause();
  },
  /** Call it when the sound has ended or was paused. */
  leave(sound: Sound): void {
    if (present === sound) present = undefined;
  },
};
