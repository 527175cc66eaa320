import { buildValue } from "./buildValues";
import type { GoogleSignIn } from "./googleSignIn.types";

// A page that simulates Google's sign-in. Only provided by the local development server.
const page = buildValue("GOOGLE_STAND_IN_URL");

export const googleSignIn: GoogleSignIn | undefined = page
  ? {
      configure() {},
      async checkServices() {},
      signIn: () => askIn(page),
      getCurrentToken: () => "",
      fetchToken: async () => "",
      signInSilently: async () => "",
    }
  : undefined;

/** Opens the sign-in page in a popup, which sends back an id token, or an empty one if the user cancelled. */
function askIn(address: string): Promise<{ idToken: string } | undefined> {
  const popup = window.open(address, "google", "popup,width=460,height=680");
  if (!popup) throw new Error("The browser blocked the popup");
  return new Promise((resolve) => {
    const finish = (idToken: string) => {
      clearInterval(watch);
      window.removeEventListener("message", listen);
      resolve(idToken ? { idToken } : undefined);
    };
    const listen = ({ source, data }: MessageEvent) => {
      if (source === popup && typeof data?.googleIdToken === "string") finish(data.googleIdToken);
    };
    // The popup closes right after sending its message, which may arrive later.
    const watch = setInterval(() => popup.closed && setTimeout(finish, 500, ""), 500);
    window.addEventListener("message", listen);
  });
}
