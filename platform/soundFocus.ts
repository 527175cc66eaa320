let hold = () => {};

/** One sound speaks at a time: a film, a voice message or a call holds the music that goes on over all screens. */
export const soundFocus = {
  /** Tells how the music is held. */
  lend(holdIt: () => void): void {
    hold = holdIt;
  },
  take: (): void => hold(),
};
