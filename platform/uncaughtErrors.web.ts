import type { WatchUncaughtErrors } from "./uncaughtErrors.types";

/** Browsers log uncaught errors themselves. */
export const watchUncaughtErrors: WatchUncaughtErrors = () => () => {};
