let tell = () => {};

/** Sets the listener that tells the user that this device has no room left. */
export function watchFullStorage(listener: () => void): void {
  tell = listener;
}

/** Called when a text couldn't be stored. */
export function noteFullStorage(key: string): void {
  if (!isCopy(key)) tell();
}

/** Whether the server has this text, too: it gives way to what only this device has. */
export const isCopy = (key: string): boolean => /cache|snapshot|chat_inbox/.test(key);
