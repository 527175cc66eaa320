/** Called for each uncaught error, before the platform's own handler. Returns an unsubscribe function. */
export type WatchUncaughtErrors = (onError: (error: unknown, isFatal: boolean) => void) => () => void;
