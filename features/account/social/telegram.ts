/*
 * Signs in or links an account through Telegram in two steps. A start request yields a state and a
 * page to launch; when the user comes back through a callback address, a finalize function checks
 * it against that state and sends it to the server. Nothing is stored here, so the caller must
 * keep the state between the steps. Sign-in requests skip the session handling, while those for
 * linking keep it.
 */
import { apiClient } from "core/api/apiClient";
import { ApiFailure } from "core/api/failure";
import type { Json } from "core/api/records";
import { getDeviceId } from "platform/device";
import { doesTelegramAuthCallbackStateMatch, isTelegramAuthCallbackUrl } from "../callbackLinks";
import { readLink, readSignIn, type SocialLinkResult, type SocialSignInResult } from "./answers";
import { readParameter } from "./readParameter";
import { readWord } from "./readWord";

const asGuest = { __skipAuthSession: true };

export async function createTelegramAuthSession(): Promise<TelegramAuthSession> {
  const body = { deviceId: await getDeviceId() };
  const { data } = await apiClient.post("/auth/telegram/mobile/start", body, asGuest);
  return readSession(data, "TELEGRAM_AUTH_START_RESPONSE_INVALID");
}

export async function createTelegramLinkSession(): Promise<TelegramAuthSession> {
  const { data } = await apiClient.post("/auth/telegram/link/start", { deviceId: await getDeviceId() });
  return readSession(data, "TELEGRAM_LINK_START_RESPONSE_INVALID");
}

export type TelegramAuthSession = ReturnType<typeof readSession>;
function readSession(data: Json, failureCode: string) {
  // Missing values and texts such as "null" become "", so the check below rejects them as well.
  // Only expiresAt may be absent.
  const [state, launchUrl] = [readWord(data.state), readWord(data.launchUrl)];
  if (!state || !launchUrl) throw new Error(failureCode);
  return { state, launchUrl, expiresAt: readWord(data.expiresAt) || undefined };
}

export async function finalizeTelegramSignIn(
  address: string,
  expectedState: string,
): Promise<SocialSignInResult> {
  // Stays outside whenReady: a wrong address fails before anything is sent, and each retry posts
  // the same body.
  const body = await readCallback(address, expectedState);
  const { data } = await whenReady(() => apiClient.post("/auth/telegram/mobile/exchange", body, asGuest));
  return readSignIn(data, "TELEGRAM_LOGIN_RESPONSE_INVALID");
}

export async function finalizeTelegramLink(
  address: string,
  expectedState: string,
): Promise<SocialLinkResult> {
  const body = await readCallback(address, expectedState);
  const { data } = await whenReady(() => apiClient.post("/auth/telegram/link", body));
  return readLink(data, "TELEGRAM_LINK_RESPONSE_INVALID");
}

/**
 * Checks the kind of address first, then whether it has a state, and last whether that state
 * belongs to this attempt, so each failure gets its own code. The device ID is fetched only once
 * all three checks have passed.
 */
async function readCallback(address: string, expectedState: string): Promise<object> {
  if (!isTelegramAuthCallbackUrl(address)) throw new Error("TELEGRAM_CALLBACK_URL_INVALID");
  const state = readWord(readParameter(address, "state"));
  if (!state) throw new Error("TELEGRAM_AUTH_STATE_MISSING");
  if (!doesTelegramAuthCallbackStateMatch(address, expectedState)) {
    throw new Error("TELEGRAM_AUTH_STATE_MISMATCH");
  }
  // Unlike the state, the code is optional. An empty one becomes undefined, so no blank code is
  // passed on.
  const code = readWord(readParameter(address, "code")) || undefined;
  return { state, code, deviceId: await getDeviceId() };
}

/**
 * In milliseconds, between two tries.
 */
const pause = 400;

/** Retries while our server hasn't heard from Telegram yet: the user can be back sooner. */
async function whenReady<Answer>(post: () => Promise<Answer>, triesLeft = 5): Promise<Answer> {
  try {
    return await post();
  } catch (error) {
    // Starting from 5, the count reaches 0 on the sixth request, after 5 * 400 = 2000 ms of
    // pauses. That failure, or an earlier one of another kind, goes to the caller unchanged.
    if (triesLeft === 0 || !isNotReady(error)) throw error;
    await new Promise((resolve) => setTimeout(resolve, pause));
    return whenReady(post, triesLeft - 1);
  }
}

function isNotReady(error: unknown): boolean {
  if (!(error instanceof Error)) return false;
  // Only an ApiFailure is asked for a code. Other errors can still match by their message, which
  // must be equal to the whole text apart from spaces around it.
  const code = error instanceof ApiFailure ? readWord(error.errorCode) : "";
  return (
    code === "TELEGRAM_MOBILE_AUTH_NOT_READY" ||
    readWord(error.message) === "Telegram mobile auth is not ready yet"
  );
}
