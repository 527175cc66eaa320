import { apiClient } from "core/api/apiClient";
import { ApiFailure, isRefusal } from "core/api/failure";
import { log } from "core/log";
import { readFromEither } from "core/storage/bothStores";
import { forgetPerson, storedValue } from "core/storage/storedValue";
import { getDeviceId } from "platform/device";
import { ACCOUNT_DELETED, getAuthTokens, getRefusedTokens } from "./tokens";
import type { AuthTokens } from "./user";
import { readStoredUserId } from "./whoIsHere";

/** What the server must know to end a session, and the pushes that come with it. */
interface Farewell extends Pick<AuthTokens, "accessToken" | "refreshToken" | "sessionId"> {
  userId?: number;
  pushToken?: string;
  deviceId?: string;
}

/** Those that got no answer: the line was lost, or the app was closed. */
const unanswered = storedValue<Farewell[]>("farewells", { initial: [], isSecret: true });

let farewell: Promise<unknown> = Promise.resolve();

/** Ends with the requests of past sign-outs: they would take the pushes of whoever has signed in since. */
export const waitForFarewell = (): Promise<unknown> => farewell;

/**
 * Tells the server that this device's session ends, however long that takes. The tokens are read before this returns:
 * they can be forgotten at once.
 */
export function sayFarewell(): void {
  const work = readFarewell().then(
    (own) => own && Promise.all([unanswered.update((all) => [...all, own]), say(own)]),
  );
  farewell = Promise.all([farewell, work.catch(noteFailure("keep the farewell"))]);
}

/** Says again what the server hasn't answered, and tells whether there was anything. */
export async function repeatFarewells(): Promise<boolean> {
  await farewell;
  const waiting = await unanswered.get();
  farewell = Promise.all([farewell, ...waiting.map(say)]);
  await farewell;
  return waiting.length > 0;
}

async function readFarewell(): Promise<Farewell | undefined> {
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

async function say({ userId, accessToken, ...session }: Farewell): Promise<void> {
  const { pushToken: token, deviceId, refreshToken, sessionId } = session;
  const headers = { Authorization: `Bearer ${accessToken}` };
  /** Returns whether the server has answered, be it with a refusal. */
  const tell = async (path: string, body: object, what: string): Promise<boolean> => {
    try {
      await apiClient.post(path, body, { headers, __skipAuthSession: true, outlivesPage: true });
      return true;
    } catch (error) {
      noteFailure(what)(error);
      const isDeleted = error instanceof ApiFailure && error.code === ACCOUNT_DELETED;
      if (isDeleted && userId) await forgetPerson(userId).catch(noteFailure("forget a deleted account"));
      return isRefusal(error);
    }
  };
  const answers = await Promise.all([
    (token || deviceId) &&
      tell("/push-tokens/unregister", { token, deviceId }, "unregister push token on logout"),
    (refreshToken || sessionId) && tell("/auth/logout", session, "sync logout session"),
  ]);
  if (answers.includes(false)) return;
  const isOther = (one: Farewell) => one.accessToken !== accessToken;
  await unanswered.update((all) => all.filter(isOther)).catch(noteFailure("forget the farewell"));
}

const noteFailure = (what: string) => (error: unknown) =>
  log.failure(`[UserContext] Failed to ${what}:`, error);
