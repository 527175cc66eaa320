/** Phones keep what is open until the app is ended on purpose. */
export const holdPage = () => () => {};
