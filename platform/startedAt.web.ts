/** When the browser was told to open the page: its script comes later. */
export const startedAt = performance.timeOrigin;
