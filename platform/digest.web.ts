/** Only the app for Android proves by a digest who it is. */
export const sha256 = (_text: string): string => {
  throw new Error("Browsers sign nobody in this way");
};
