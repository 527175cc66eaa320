import { API_PATH } from "core/api/config";
import { ApiFailure, Declined, REFRESH_PATH } from "core/api/failure";
import { exchange, type HttpAnswer } from "core/api/http";
import { text } from "core/api/records";
import { readJson, readRecord } from "core/api/request";
import { createListeners } from "core/listeners";
import { isPresent, writeToAsyncStore, writeToFastStore } from "core/storage/bothStores";
import { fastStoreDeleteMultiple, fastStoreGetString, isFastStoreLasting } from "core/storage/fastStore";
import { asyncStore } from "platform/asyncStore";
import { getDeviceId } from "platform/device";
import { waitForOtherTabs, withTabLock } from "platform/otherTabs";
import { assertSameAccount, noteOwnAccount } from "./storedAccount";
import type { AuthTokens } from "./user";

/** Access token of the developer's session, which works without a server. */
export const DEV_OFFLINE_ACCESS_TOKEN = "tst-unplugged-ident-mark";

const storedKeys = ["token", "refreshToken", "accessTokenExpiresAt", "refreshTokenExpiresAt", "sessionId"];

let session = 0;

/**
 * Changes with every sign-in and sign-out, but not with a token refresh. Compare it to detect late responses for a
 * previous user.
 */
export const getSessionNumber = (): number => session;

const sessionEnds = createListeners();

/**
 * Awaits one step of a longer operation. Rejects with `Declined` on a sign-out, so that the next step isn't sent in the
 * name of the next user. Requests of `apiClient` already include this.
 */
export function inSession<Result>(step: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const stop = sessionEnds.add(() => reject(new Declined("Signed out meanwhile")));
    step.then(resolve, reject).finally(stop);
  });
}

function changeSessionNumber(): void {
  session++;
  sessionEnds.emit();
}

export function normalizeAuthTokens(value: unknown): AuthTokens | undefined {
  if (typeof value !== "object" || value === null) return undefined;
  const given = value as Record<string, unknown>;
  const accessToken = readText(given.accessToken) ?? readText(given.token);
  if (!accessToken) return undefined;
  return {
    accessToken,
    refreshToken: readText(given.refreshToken),
    accessTokenExpiresAt: readText(given.accessTokenExpiresAt),
    refreshTokenExpiresAt: readText(given.refreshTokenExpiresAt),
    sessionId: readSessionId(given.sessionId),
  };
}

function readText(value: unknown): string | undefined {
  if (typeof value === "number" && Number.isFinite(value)) return String(value);
  return (typeof value === "string" && value.trim()) || undefined;
}

function readSessionId(value: unknown): number | undefined {
  const id = typeof value === "string" ? Number.parseInt(value, 10) : value;
  return typeof id === "number" && Number.isFinite(id) && id > 0 ? id : undefined;
}

/**
 * The current tokens. Read from storage each time, since another tab may have changed them. Throws if they belong to
 * another account than the one shown in this tab.
 */
export async function getAuthTokens(): Promise<AuthTokens | undefined> {
  const tokens = readStoredTokens() ?? (await moveOpenTokens());
  assertSameAccount(); // must come last, as a sign-in stores the tokens last
  return tokens;
}

export async function getAccessToken(): Promise<string | undefined> {
  return (await getAuthTokens())?.accessToken;
}

function readStoredTokens(): AuthTokens | undefined {
  return readTokens(fastStoreGetString);
}

function readTokens(read: (key: string) => string | null | undefined): AuthTokens | undefined {
  const present = storedKeys.map((key) => [key, read(key)] as const).filter(([, text]) => isPresent(text));
  return normalizeAuthTokens(Object.fromEntries(present));
}

/**
 * The asynchronous store isn't encrypted. Tokens are only there if the phone's key store has failed, or from an earlier
 * version of the app.
 */
async function moveOpenTokens(): Promise<AuthTokens | undefined> {
  const present = session;
  const found = new Map(await asyncStore.multiGet(storedKeys));
  const tokens = readTokens((key) => found.get(key));
  if (tokens && session === present && !readStoredTokens()) await storeTokens(tokens);
  return readStoredTokens();
}

/**
 * If the key store failed during the last run, the fast store has an outdated session. Then the asynchronous store has
 * the current one.
 */
export async function forgetOutdatedSession(): Promise<void> {
  const openToken = isFastStoreLasting ? await asyncStore.getItem("token").catch(() => null) : null;
  if (openToken !== null) fastStoreDeleteMultiple([...storedKeys, "user", "active_math_id"]);
}

/** Replaces all stored values; those missing in the new record are removed. */
async function storeTokens({ accessToken, refreshToken, sessionId, ...expiry }: AuthTokens): Promise<void> {
  const open = { ...expiry, sessionId: sessionId?.toString() };
  const secret = { token: accessToken, refreshToken };
  const nothing = { token: undefined, refreshToken: undefined };
  writeToFastStore({ ...secret, ...open });
  noteOwnAccount();
  await writeToAsyncStore({ ...(isFastStoreLasting ? nothing : secret), ...open });
}

/** Starts a session with the tokens of a sign-in. Does nothing if there is no access token. */
export async function saveAuthTokens(value: unknown): Promise<AuthTokens | undefined> {
  const tokens = normalizeAuthTokens(value);
  if (!tokens) return undefined;
  refused = undefined;
  changeSessionNumber();
  await storeTokens(tokens);
  return tokens;
}

export async function clearAuthTokens(): Promise<void> {
  changeSessionNumber();
  const nothing = Object.fromEntries(storedKeys.map((key) => [key, undefined]));
  writeToFastStore(nothing);
  noteOwnAccount();
  // If the fast store is unavailable, it may return later with this session. The text "null" marks it as ended.
  await writeToAsyncStore({ ...nothing, token: isFastStoreLasting ? undefined : "null" });
}

/** Error code for a deleted account. All other errors of a refresh only end the session. */
export const ACCOUNT_DELETED = "account_deleted";

/** Fires when the signed-in user's account was deleted, e.g. on another device. */
export const accountDeleted = createListeners();

/** Status codes that mean the refresh token is invalid. After any other error it can be used again. */
const refusals = [400, 401, 403, 404];

let refused: AuthTokens | undefined;

/**
 * Tokens with which the last session ended, until the next sign-in. If the last refresh response was lost, the server
 * may still consider that session valid, and send it notifications.
 */
export const getRefusedTokens = (): AuthTokens | undefined => refused;

let pendingRefresh: Promise<AuthTokens | undefined> | undefined;

/**
 * Refreshes the tokens. Concurrent callers share one request. Resolves with undefined if the server rejects the refresh
 * token, which ends the session. Throws on network and server errors, which don't end it.
 */
export function refreshAuthTokens(): Promise<AuthTokens | undefined> {
  pendingRefresh ??= refresh().finally(() => {
    pendingRefresh = undefined;
  });
  return pendingRefresh;
}

async function refresh(): Promise<AuthTokens | undefined> {
  const spent = await getAuthTokens();
  return spent?.refreshToken ? withTabLock(() => buyTokens(spent)) : undefined;
}

/** Most servers accept a refresh token only once: a second tab finds the new tokens in the storage. */
async function buyTokens(spent: AuthTokens): Promise<AuthTokens | undefined> {
  const { refreshToken, sessionId } = spent;
  const isReplaced = () => readStoredTokens()?.refreshToken !== refreshToken;
  if (isReplaced()) return getAuthTokens();
  const deviceId = await getDeviceId().catch(() => "");
  const request = { method: "POST", path: REFRESH_PATH };
  const answer = await post(request.path, { refreshToken, sessionId, deviceId });
  const isRefused = refusals.includes(answer.status);
  if (isRefused && !isReplaced()) await waitForOtherTabs();
  // The stored tokens have changed: a sign-in, a sign-out, or another tab's refresh. This response is outdated.
  if (isReplaced()) return getAuthTokens();
  if (isRefused) {
    if (text(readJson(answer.text)?.code) === ACCOUNT_DELETED) accountDeleted.emit();
    refused = spent;
    await clearAuthTokens();
    return undefined;
  }
  if (answer.status < 200 || answer.status > 299)
    throw new ApiFailure({ ...answer, body: readJson(answer.text), request });
  const tokens = normalizeAuthTokens(readRecord(answer, request));
  if (tokens) await storeTokens(tokens);
  return tokens;
}

/** Not through `apiClient`, which would respond to a 401 with a refresh. */
function post(path: string, body: object): Promise<HttpAnswer> {
  return exchange({
    method: "POST",
    address: API_PATH + path,
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
    outlivesPage: true,
  });
}

export function isOfflineDevAccessToken(token: string | null | undefined): boolean {
  return token?.trim() === DEV_OFFLINE_ACCESS_TOKEN;
}
