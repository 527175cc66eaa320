import { apiClient } from "core/api/apiClient";
import { ApiFailure, isRefusal } from "core/api/failure";
import { log } from "core/log";
import { readFromEither } from "core/storage/bothStores";
import { deletePersonalData, storedValue } from "core/storage/storedValue";
import { getDeviceId } from "platform/device";
import { readStoredUserId } from "./storedAccount";
import { ACCOUNT_DELETED, getAuthTokens, getRefusedTokens } from "./tokens";
import type { AuthTokens } from "./user";

/** Data for ending a session on the server, with its push notifications. */
interface SignOut extends Pick<AuthTokens, "accessToken" | "refreshToken" | "sessionId"> {
  userId?: number;
  pushToken?: string;
  deviceId?: string;
}

/** Sign-outs that the server hasn't confirmed yet, since the connection failed or the app was closed. */
const unconfirmed = storedValue<SignOut[]>("farewells", { initial: [], isSecret: true });

let pending: Promise<unknown> = Promise.resolve();

/**
 * Resolves after pending sign-out requests. A later sign-in must wait for them, or they would unregister its push
 * token.
 */
export const waitForServerSignOut = (): Promise<unknown> => pending;

/**
 * Ends this device's session on the server, in the background. The tokens are read before this returns, so the caller
 * can delete them at once.
 */
export function signOutOnServer(): void {
  const work = readSignOut().then(
    (own) => own && Promise.all([unconfirmed.update((all) => [...all, own]), send(own)]),
  );
  pending = Promise.all([pending, work.catch(noteFailure("store a sign-out"))]);
}

/** Retries unconfirmed sign-outs. Returns whether there were any. */
export async function retryServerSignOuts(): Promise<boolean> {
  await pending;
  const waiting = await unconfirmed.get();
  pending = Promise.all([pending, ...waiting.map(send)]);
  await pending;
  return waiting.length > 0;
}

async function readSignOut(): Promise<SignOut | undefined> {
  const userId = readStoredUserId();
  const refused = getRefusedTokens();
  const [tokens = refused, pushToken, deviceId] = await Promise.all([
    getAuthTokens(),
    readFromEither("pushToken"),
    getDeviceId().catch(() => ""),
  ]);
  if (!tokens) return undefined;
  const { accessToken, refreshToken, sessionId } = tokens;
  return { userId, accessToken, refreshToken, sessionId, pushToken, deviceId: deviceId || undefined };
}

async function send({ userId, accessToken, ...session }: SignOut): Promise<void> {
  const { pushToken: token, deviceId, refreshToken, sessionId } = session;
  const headers = { Authorization: `Bearer ${accessToken}` };
  /** Returns whether the server has responded, even with an error. */
  const send = async (path: string, body: object, what: string): Promise<boolean> => {
    try {
      await apiClient.post(path, body, { headers, __skipAuthSession: true, outlivesPage: true });
      return true;
    } catch (error) {
      noteFailure(what)(error);
      const isDeleted = error instanceof ApiFailure && error.code === ACCOUNT_DELETED;
      if (isDeleted && userId)
        await deletePersonalData(userId).catch(noteFailure("delete the data of a deleted account"));
      return isRefusal(error);
    }
  };
  const answers = await Promise.all([
    (token || deviceId) &&
      send("/push-tokens/unregister", { token, deviceId }, "unregister push token on logout"),
    (refreshToken || sessionId) && send("/auth/logout", session, "sync logout session"),
  ]);
  if (answers.includes(false)) return;
  const isOther = (one: SignOut) => one.accessToken !== accessToken;
  await unconfirmed.update((all) => all.filter(isOther)).catch(noteFailure("delete a stored sign-out"));
}

const noteFailure = (what: string) => (error: unknown) =>
  log.failure(`[UserContext] Failed to ${what}:`, error);
