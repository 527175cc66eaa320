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
import { hearOtherTabs, inOneTab } from "platform/otherTabs";
import type { AuthTokens } from "./user";
import { noteOwnAccount, refuseIfChanged } from "./whoIsHere";

/** The access token of the developer's session, which has no server. */
export const DEV_OFFLINE_ACCESS_TOKEN = "tst-unplugged-ident-mark";

const storedKeys = ["token", "refreshToken", "accessTokenExpiresAt", "refreshTokenExpiresAt", "sessionId"];

let session = 0;

/** Another number after every sign-in and sign-out, but not after a refresh: it tells whose a late answer is. */
export const getSessionNumber = (): number => session;

const sessionEnds = createListeners();

/**
 * Waits for a step of something longer. Whoever signs out no longer waits: the step itself goes on, but the next one never
 * goes out in the name of whoever comes next. The calls of `apiClient` wait like this by themselves.
 */
export function inSession<Result>(step: Promise<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    const stop = sessionEnds.add(() => reject(new Declined("Signed out meanwhile")));
    step.then(resolve, reject).finally(stop);
  });
}

function changeSessionNumber(): void {
  session++;
  sessionEnds.tell();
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
 * The tokens in force. Read from the store each time, since another tab may have changed them. Fails when they are no longer
 * those of whom this tab shows.
 */
export async function getAuthTokens(): Promise<AuthTokens | undefined> {
  const tokens = readStoredTokens() ?? (await moveOpenTokens());
  refuseIfChanged(); // only now: whoever signs in stores the tokens last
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
 * The asynchronous store isn't encrypted. Tokens lie there only while there is no better place: the phone's key store has
 * failed, or an earlier version of the app left them.
 */
async function moveOpenTokens(): Promise<AuthTokens | undefined> {
  const present = session;
  const found = new Map(await asyncStore.multiGet(storedKeys));
  const tokens = readTokens((key) => found.get(key));
  if (tokens && session === present && !readStoredTokens()) await storeTokens(tokens);
  return readStoredTokens();
}

/** After a start in which the phone's key store failed the fast store knows the session before. The other one is right. */
export async function forgetOutdatedSession(): Promise<void> {
  const openToken = isFastStoreLasting ? await asyncStore.getItem("token").catch(() => null) : null;
  if (openToken !== null) fastStoreDeleteMultiple([...storedKeys, "user", "active_math_id"]);
}

/** Keeps exactly the given values: what a new record lacks is forgotten. */
async function storeTokens({ accessToken, refreshToken, sessionId, ...expiry }: AuthTokens): Promise<void> {
  const open = { ...expiry, sessionId: sessionId?.toString() };
  const secret = { token: accessToken, refreshToken };
  const nothing = { token: undefined, refreshToken: undefined };
  writeToFastStore({ ...secret, ...open });
  noteOwnAccount();
  await writeToAsyncStore({ ...(isFastStoreLasting ? nothing : secret), ...open });
}

/** Begins a session with the tokens of a sign-in. Without an access token nothing changes. */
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
  // The fast store may come back with a session that has ended by now: this tells it.
  await writeToAsyncStore({ ...nothing, token: isFastStoreLasting ? undefined : "null" });
}

/** What the server says when there is no such account any more. Every other refusal only ends the session. */
export const ACCOUNT_DELETED = "account_deleted";

/** Told when the signed-in person's account has been deleted, on another device perhaps. */
export const accountEnds = createListeners();

/** With these the server turns down a refresh token. Any other trouble passes, and the token is good again. */
const refusals = [400, 401, 403, 404];

let refused: AuthTokens | undefined;

/**
 * Those with which the last session has ended, as long as nobody has signed in since. After a lost answer the server may still
 * count that session, and its pushes, as good.
 */
export const getRefusedTokens = (): AuthTokens | undefined => refused;

let pendingRefresh: Promise<AuthTokens | undefined> | undefined;

/**
 * Buys new tokens, once for everybody who asks meanwhile. Gives none when the server refuses, which ends the session,
 * and fails when the server can't be reached or is in trouble, which doesn't.
 */
export function refreshAuthTokens(): Promise<AuthTokens | undefined> {
  pendingRefresh ??= refresh().finally(() => {
    pendingRefresh = undefined;
  });
  return pendingRefresh;
}

async function refresh(): Promise<AuthTokens | undefined> {
  const spent = await getAuthTokens();
  return spent?.refreshToken ? inOneTab(() => buyTokens(spent)) : undefined;
}

/** Most servers take a refresh token only once: the tab that comes second finds the answer to the first in the store. */
async function buyTokens(spent: AuthTokens): Promise<AuthTokens | undefined> {
  const { refreshToken, sessionId } = spent;
  const isReplaced = () => readStoredTokens()?.refreshToken !== refreshToken;
  if (isReplaced()) return getAuthTokens();
  const deviceId = await getDeviceId().catch(() => "");
  const request = { method: "POST", path: REFRESH_PATH };
  const answer = await post(request.path, { refreshToken, sessionId, deviceId });
  const isRefused = refusals.includes(answer.status);
  if (isRefused && !isReplaced()) await hearOtherTabs();
  // Somebody signed out or in meanwhile, or another tab was faster: this answer is about tokens of the past.
  if (isReplaced()) return getAuthTokens();
  if (isRefused) {
    if (text(readJson(answer.text)?.code) === ACCOUNT_DELETED) accountEnds.tell();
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

/** Not through the client, which would answer a refusal with a refresh. */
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
