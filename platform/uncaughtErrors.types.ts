/** Tells every error that nothing caught, before the platform deals with it. Gives back how to stop. */
export type WatchUncaughtErrors = (onError: (error: unknown, isFatal: boolean) => void) => () => void;
