export { watchFullStorage } from "./localTexts";

/** A browser's store notices it by itself. */
export const noteFullStorage = (): void => {};
