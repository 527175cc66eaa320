import { buildValue } from "./buildValues";
import type { GoogleSignInKit } from "./googleSignIn.types";

// The page that stands in for Google. Only our own server for trying the app has one.
const page = buildValue("GOOGLE_STAND_IN_URL");

export const googleSignIn: GoogleSignInKit | undefined = page
  ? {
      configure() {},
      async checkServices() {},
      signIn: () => askIn(page),
      getCurrentToken: () => "",
      fetchToken: async () => "",
      signInSilently: async () => "",
    }
  : undefined;

/** Opens a page that sends back an id token, an empty one from whoever doesn't want to. */
function askIn(address: string): Promise<{ idToken: string } | undefined> {
  const popup = window.open(address, "google", "popup,width=460,height=680");
  if (!popup) throw new Error("The browser opened no window");
  return new Promise((resolve) => {
    const finish = (idToken: string) => {
      clearInterval(watch);
      window.removeEventListener("message", listen);
      resolve(idToken ? { idToken } : undefined);
    };
    const listen = ({ source, data }: MessageEvent) => {
      if (source === popup && typeof data?.googleIdToken === "string") finish(data.googleIdToken);
    };
    // It closes right after its answer, which may still be on its way.
    const watch = setInterval(() => popup.closed && setTimeout(finish, 500, ""), 500);
    window.addEventListener("message", listen);
  });
}
