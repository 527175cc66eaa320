/** Timestamp of the navigation, which is earlier than the start of the script. */
export const startedAt = performance.timeOrigin;
