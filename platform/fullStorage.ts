let tell = () => {};

/** Registers the listener that shows a warning when the storage is full. */
export function watchFullStorage(listener: () => void): void {
  tell = listener;
}

/** Call when something entered or chosen by the user couldn't be stored. */
export const noteFullStorage = (): void => tell();
