import type { WatchUncaughtErrors } from "./uncaughtErrors.types";

/** Browsers write such errors into their own console. */
export const watchUncaughtErrors: WatchUncaughtErrors = () => () => {};
