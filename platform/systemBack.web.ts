/** Browsers tell of their way back through the history: app/addresses.web.ts. */
export const watchSystemBack = (_: () => unknown) => () => {};
