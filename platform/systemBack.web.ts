/** In browsers `app/addresses.web.ts` handles the back button through the history. */
export const watchSystemBack = (_: () => unknown) => () => {};
