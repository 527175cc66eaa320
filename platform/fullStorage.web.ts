export { watchFullStorage } from "./localTexts";

/** In browsers, `localTexts` detects it. */
export const noteFullStorage = (): void => {};
