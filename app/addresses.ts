import { linking } from "./links";

/** Links open their screens. */
export const useAddresses = () => ({ linking });
