/** The app's build carries the fonts (see `expo-font` in app.config.ts); the phone finds scripts they lack by itself. */
export const fontStack = (family: string): string => family;
