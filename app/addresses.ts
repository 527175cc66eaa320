import { linking } from "./links";

/** Links open their screens. Phones draw nothing while the splash is seen. */
export const useAddresses = (_isLoggedIn: boolean) => ({ start: { linking }, isQuiet: false });
