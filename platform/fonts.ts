/**
 * The fonts are embedded in the app (see `expo-font` in app.config.ts). The system provides fallbacks for missing
 * scripts.
 */
export const fontStack = (family: string): string => family;

/** Number of times that a font has arrived late, which changes the height of texts. */
export const useLateFonts = (): number => 0;
