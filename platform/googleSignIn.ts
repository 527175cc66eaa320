/*
 * Adapts the native Google sign-in package to the `GoogleSignIn` interface: a cancelled sign-in
 * becomes undefined, and a missing user or id token becomes "".
 */
import { GoogleSignin } from "@react-native-google-signin/google-signin";
import type { GoogleSignIn } from "./googleSignIn.types";

export const googleSignIn: GoogleSignIn | undefined = {
  configure: (settings) => GoogleSignin.configure({ ...settings, forceCodeForRefreshToken: false }),
  async checkServices() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  },
  async signIn() {
    const { type, data } = await GoogleSignin.signIn();
    return type === "cancelled" ? undefined : { idToken: data.idToken ?? "" };
  },
  getCurrentToken: () => GoogleSignin.getCurrentUser()?.idToken ?? "",
  fetchToken: async () => (await GoogleSignin.getTokens()).idToken,
  // Without a saved sign-in `data` is null, so this resolves with "".
  signInSilently: async () => (await GoogleSignin.signInSilently()).data?.idToken ?? "",
};
