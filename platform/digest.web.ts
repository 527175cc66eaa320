/** Only needed for a sign-in method of the Android app. */
export const sha256 = (_text: string): string => {
  throw new Error("Not supported in browsers");
};
