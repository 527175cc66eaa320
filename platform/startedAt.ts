/** Timestamp of the app's start. */
export const startedAt = Date.now();
