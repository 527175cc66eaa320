/** When the app began to start. */
export const startedAt = Date.now();
