import { linking } from "./links";

/** Deep links open their screens. Phones render nothing beneath the splash. */
export const useAddresses = (_isLoggedIn: boolean) => ({
  containerProps: { linking },
  canRenderEarly: false,
});
