let tell = () => {};

/** For the one place that tells people that their words aren't kept. */
export function watchFullStorage(listener: () => void): void {
  tell = listener;
}

/** To be called when something that people have written or chosen couldn't be stored. */
export const noteFullStorage = (): void => tell();
