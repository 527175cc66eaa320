/*
 * Builds the address of VK's sign-in page and turns the callback that comes back into a request to
 * our server. `createVKAuthSession` returns a state, which the caller must keep and hand to
 * `finalizeVKSignIn` or `finalizeVKLink` together with the callback address. Both finalizers share
 * `readCallback`, which throws before a request is made if the address, the state or the contents
 * are unfit. On Android the two halves are also joined by `verifiers`: the session stores a PKCE
 * verifier under its state, and the callback takes it out again.
 */
import { apiClient } from "core/api/apiClient";
import { buildValue } from "platform/buildValues";
import { getDeviceId } from "platform/device";
import { sha256 } from "platform/digest";
import { Platform } from "react-native";
import {
  doesVKAuthCallbackStateMatch,
  isVKAuthCallbackUrl,
  vkClientIds,
  vkRedirects,
} from "../callbackLinks";
import { readLink, readSignIn, type SocialLinkResult, type SocialSignInResult } from "./answers";
import { randomWord } from "./randomWord";
import { readParameter } from "./readParameter";
import { readWord } from "./readWord";

export interface VKAuthSession {
  /**
   * Comes back in the callback, and must be passed to the finalizer as `expectedState`.
   */
  state: string;
  authorizeUrl: string;
  /** The page opens outside the app. */
  presentation: "external";
}

/** PKCE verifiers by state, which VK requires on Android. Kept only for this run of the app. */
const verifiers = new Map<string, string>();

/** Starts a sign-in at VK. The user goes to its page, and returns to one of our callback addresses. */
export function createVKAuthSession(): VKAuthSession {
  const isAndroid = Platform.OS === "android";
  const kind = isAndroid ? "android" : "mobile";
  // Checked first, so a missing client ID leaves no verifier behind in the map.
  if (!vkClientIds[kind]) throw new Error("VK_CONFIG_MISSING");
  const state = `${Date.now()}_${randomWord(8)}`;
  // On Android `createChallenge` also stores the verifier while this object is built. Elsewhere
  // the spread of `false` adds no keys.
  const query = {
    client_id: vkClientIds[kind],
    redirect_uri: vkRedirects[kind],
    response_type: "code",
    display: "mobile",
    scope: readWord(buildValue("VK_SCOPE")) || "email",
    v: "5.199",
    state,
    ...(isAndroid && { code_challenge: createChallenge(state), code_challenge_method: "S256" }),
  };
  // Values are encoded one by one, so the `://` and `/` of the redirect address can't be taken for
  // parts of VK's own address.
  const pairs = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  const authorizeUrl = `${isAndroid ? vkIdPage : vkOAuthPage}?${pairs.join("&")}`;
  return { state, authorizeUrl, presentation: "external" };
}

/**
 * These constants stand below the function that uses them, which works because it reads them only
 * when called, after the module has loaded.
 */
const vkIdPage = readWord(buildValue("VK_ID_URL")) || "https://id.vk.com/authorize";
const vkOAuthPage = readWord(buildValue("VK_OAUTH_URL")) || "https://oauth.vk.com/authorize";

/**
 * Keeps the verifier under the state and returns only its hash. The hash goes into the page's
 * address, and the verifier itself is sent to our server later.
 */
function createChallenge(state: string): string {
  const verifier = randomWord(64);
  verifiers.set(state, verifier);
  return sha256(verifier);
}

export async function finalizeVKSignIn(address: string, expectedState: string): Promise<SocialSignInResult> {
  // The callback is read before the request, so an unfit one rejects here and never reaches the
  // server.
  const body = await readCallback(address, expectedState);
  const { data } = await apiClient.post("/auth/vk/login", body, { __skipAuthSession: true });
  return readSignIn(data, "VK_LOGIN_RESPONSE_INVALID");
}

export async function finalizeVKLink(address: string, expectedState: string): Promise<SocialLinkResult> {
  // Unlike the sign-in, this request goes without `__skipAuthSession`.
  const { data } = await apiClient.post("/auth/vk/link", await readCallback(address, expectedState));
  return readLink(data, "VK_LINK_RESPONSE_INVALID");
}

/** Returns what our server needs to verify the callback with VK. */
async function readCallback(address: string, expectedState: string): Promise<object> {
  // The order matters: the state is compared before VK's error is read, so an error that belongs
  // to another attempt is reported as a mismatch, not as a refusal.
  if (!isVKAuthCallbackUrl(address)) throw new Error("VK_CALLBACK_URL_INVALID");
  if (!doesVKAuthCallbackStateMatch(address, expectedState)) throw new Error("VK_AUTH_STATE_MISMATCH");
  const error = readParameter(address, "error");
  if (error) throw new VKRefusal(error, readParameter(address, "error_description"));

  // An empty word becomes undefined, so the `||` and `&&` checks below treat it as missing and
  // JSON leaves the key out.
  const read = (name: string) => readWord(readParameter(address, name)) || undefined;
  const code = read("code");
  const accessToken = read("access_token");
  if (!code && !accessToken) throw new Error("VK_ACCESS_TOKEN_OR_CODE_MISSING");
  // The address decides which client ID is sent, since it shows which of the two clients VK
  // answered. The PKCE proof is needed only for a code that came this way; an access token is sent
  // without it.
  const isAndroidApp = address.startsWith(vkRedirects.android);
  return {
    deviceId: await getDeviceId(),
    platform: findPlatform(address),
    clientId: isAndroidApp ? vkClientIds.android : vkClientIds.mobile,
    code,
    accessToken,
    email: read("email"),
    ...(isAndroidApp && code && takeProof(expectedState, read("device_id"))),
  };
}

/** VK's reason for refusing a sign-in. */
export class VKRefusal extends Error {
  /** In the user's language. Empty if VK sent none. */
  readonly words: string;

  constructor(error: string, description: string) {
    // The description is joined on only if there is one: `VK_AUTH_ERROR:denied`, or
    // `VK_AUTH_ERROR:denied:` followed by VK's words.
    super(["VK_AUTH_ERROR", error, ...(description ? [description] : [])].join(":"));
    this.words = description.trim();
  }
}

/**
 * An app's own redirect address settles the platform. For other addresses the running system
 * decides, and whatever isn't iOS counts as "android".
 */
function findPlatform(address: string): "android" | "ios" {
  if (address.startsWith(vkRedirects.android)) return "android";
  return address.startsWith(vkRedirects.ios) || Platform.OS === "ios" ? "ios" : "android";
}

/**
 * Both checks come before the removal, so a callback without a device ID leaves the verifier in
 * place for another try. After a success the same state can't be used again.
 */
function takeProof(state: string, vkDeviceId?: string): object {
  const codeVerifier = verifiers.get(state);
  if (!codeVerifier) throw new Error("VK_PKCE_SESSION_MISSING");
  if (!vkDeviceId) throw new Error("VK_DEVICE_ID_MISSING");
  verifiers.delete(state);
  return { state, codeVerifier, vkDeviceId };
}
