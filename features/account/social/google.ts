import { apiClient } from "core/api/apiClient";
import { APP_ENV } from "core/api/config";
import { log } from "core/log";
import { buildValue } from "platform/buildValues";
import { getDeviceId } from "platform/device";
import type { GoogleSignIn } from "platform/googleSignIn.types";
import { loadCode } from "platform/lazyCode";
import { readLink, readSignIn, type SocialLinkResult, type SocialSignInResult } from "./answers";
import { readWord } from "./readWord";

/** Opens Google's sign-in, and signs in here with its token. */
export async function signInWithGoogle(): Promise<SocialSignInResult> {
  return logIn(await askForToken());
}

/** Finishes a sign-in whose response was lost, if Google still has it. */
export async function resumeGoogleSignIn(): Promise<SocialSignInResult | undefined> {
  const idToken = await findToken(await getGoogleSignIn());
  return idToken ? logIn(idToken) : undefined;
}

export async function linkGoogleAccount(): Promise<SocialLinkResult> {
  const { data } = await apiClient.post("/auth/google/link", { idToken: await askForToken() });
  return readLink(data, "GOOGLE_LINK_RESPONSE_INVALID");
}

async function logIn(idToken: string): Promise<SocialSignInResult> {
  const body = { idToken, deviceId: await getDeviceId() };
  const { data } = await traced("backendLogin", () =>
    apiClient.post("/auth/google/login", body, { __skipAuthSession: true }),
  );
  return readSignIn(data, "GOOGLE_LOGIN_RESPONSE_INVALID");
}

async function askForToken(): Promise<string> {
  const native = await traced("ensureGoogleConfigured", getGoogleSignIn);
  await traced("hasPlayServices", native.checkServices);
  const answer = await traced("sdkSignIn", native.signIn);
  if (!answer) throw new Error("GOOGLE_SIGNIN_CANCELLED");
  const idToken = readWord(answer.idToken) || (await findToken(native));
  if (!idToken) throw new Error("GOOGLE_ID_TOKEN_MISSING");
  return idToken;
}

/** On some phones the sign-in itself returns no token, but one of these sources does. */
async function findToken(native: GoogleSignIn): Promise<string> {
  const pass = (step: string) => (error: unknown) => log.failure(`[GoogleAuth] ${step} failed`, error);
  return (
    readWord(native.getCurrentToken()) ||
    readWord(await native.fetchToken().catch(pass("getTokens"))) ||
    readWord(await native.signInSilently().catch(pass("signInSilently")))
  );
}

let configuredKit: GoogleSignIn | undefined;

async function getGoogleSignIn(): Promise<GoogleSignIn> {
  if (configuredKit) return configuredKit;
  // Without its native module the package throws as soon as it is loaded.
  const { googleSignIn } = await loadCode(() => import("platform/googleSignIn")).catch((error) => {
    log.failure("[GoogleAuth] The package can't be loaded:", error);
    return { googleSignIn: undefined };
  });
  if (!googleSignIn) throw new Error("GOOGLE_SDK_NOT_AVAILABLE");
  googleSignIn.configure({
    webClientId: readWord(buildValue("GOOGLE_WEB_CLIENT_ID")) || undefined,
    iosClientId: readWord(buildValue("GOOGLE_IOS_CLIENT_ID")) || undefined,
    offlineAccess: APP_ENV === "production",
  });
  configuredKit = googleSignIn;
  return googleSignIn;
}

/** Logs each step, as Google's native module doesn't always respond: the log then shows where it got stuck. */
async function traced<Result>(step: string, work: () => Promise<Result>): Promise<Result> {
  log.info(`[GoogleAuth] ${step}:start`);
  const result = await work();
  log.info(`[GoogleAuth] ${step}:done`);
  return result;
}
