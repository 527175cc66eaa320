/**
 * The fonts are embedded in the app (see `expo-font` in app.config.ts). The system provides fallbacks for missing
 * scripts.
 */
export const fontStack = (family: string): string => family;
