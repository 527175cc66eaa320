import { replaceEqualDeep } from "@tanstack/react-query";
import { accountService } from "core/account/accountService";
import { id } from "core/api/records";
import { clearContactsSnapshots } from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { createListeners } from "core/listeners";
import { log } from "core/log";
import { queryClient } from "core/query/queryClient";
import { readFromEither, writeToBoth, writeToFastStore } from "core/storage/bothStores";
import { rememberFirstAccount } from "core/storage/firstAccount";
import { allowPersonalData, deletePersonalData } from "core/storage/storedValue";
import { reloadTab } from "platform/otherTabs";
import { mergeProfile } from "./mergeProfile";
import { signOutOnServer } from "./serverSignOut";
import { assertSameAccount, isChangedElsewhere, noteOwnAccount, readStoredUserId } from "./storedAccount";
import {
  accountDeleted,
  clearAuthTokens,
  forgetOutdatedSession,
  getAccessToken,
  saveAuthTokens,
} from "./tokens";
import type { AuthTokens, GodModeMathFilter, PortalBlueprint, User } from "./user";

export interface SessionState {
  user?: User;
  /** The stored session is being restored. */
  isLoading: boolean;
  /** Another tab has signed in or out: this one shows its data, but sends no requests. */
  isChangedElsewhere: boolean;
  /** The portal should show its animated loading screen. */
  shouldShowPortalBootLoader: boolean;
  roleDescriptor?: PortalBlueprint;
  godModeFilters: GodModeMathFilter[];
  /** The tradition chosen in god mode. */
  activeMathId?: string;
}

const nobody: SessionState = {
  user: undefined,
  isLoading: false,
  isChangedElsewhere: false,
  shouldShowPortalBootLoader: false,
  roleDescriptor: undefined,
  godModeFilters: [],
  activeMathId: undefined,
};

let state: SessionState = { ...nobody, isLoading: true };
const listeners = createListeners();

export const getSession = (): SessionState => state;

export const subscribeSession = listeners.add;

export function changeSession(values: Partial<SessionState>): void {
  const before = state;
  // Structural sharing: an unchanged session doesn't re-render its subscribers.
  state = replaceEqualDeep(before, { ...before, ...values });
  if (state !== before) listeners.emit();
}

/** Guards against late responses for a previous user. */
const isStillHere = (user: User | undefined) => state.user?.ID === user?.ID;

/** Restores the stored session at the start of the app. */
export async function restoreSession(): Promise<void> {
  try {
    await forgetOutdatedSession();
    const userText = await readFromEither("user");
    // Only if found: another tab may be signing in at the moment.
    if (userText) writeToFastStore({ user: userText });
    noteOwnAccount();
    const token = await getAccessToken();
    const activeMathId = await readFromEither("active_math_id");
    if (activeMathId) writeToFastStore({ active_math_id: activeMathId });
    changeSession({ activeMathId });
    if (userText && token) changeSession({ user: await readUser(userText) });
    await rememberFirstAccount(state.user?.ID);
  } catch (error) {
    log.failure("[UserContext] Failed to load user from storage", error);
  }
  changeSession({ isLoading: false });
}

/** If the stored user can't be parsed, the session is cleared. */
async function readUser(text: string): Promise<User | undefined> {
  try {
    const user: User | null = JSON.parse(text);
    return user && id(user.ID) ? user : undefined;
  } catch {
    log.warn("[UserContext] Failed to parse saved user, clearing storage");
    await clearSession();
    return undefined;
  }
}

/**
 * Signs a user in. `tokens` is the response of the sign-in, or only an access token. Without it, the user record is
 * replaced and the session continues.
 */
export async function login(user: User, tokens?: string | Partial<AuthTokens>): Promise<void> {
  if (!id(user.ID)) throw new Error("The response contains no user id");
  trace("start");
  const { isOther, storing } = storeAccount(user, tokens);
  trace("fastStore:done");
  // Before awaiting the storage, so that late responses for the previous user are ignored.
  changeSession({ ...(isOther && nobody), user, shouldShowPortalBootLoader: true });
  trace("setUser:done");
  await storing;
  trace("asyncStore:done");
}

/**
 * Stores a new account so that it is signed in at the next start. It isn't signed in before its profile has been
 * completed. Does nothing if a user is signed in.
 */
export async function keepNewAccount(user: User, tokens: Partial<AuthTokens>): Promise<void> {
  if (state.user) return;
  const { storing } = storeAccount(user, tokens);
  changeSession(nobody);
  await storing;
}

/** Replaces the stored account. The fast store is already updated when this returns. */
function storeAccount(user: User, tokens?: string | Partial<AuthTokens>) {
  assertSameAccount();
  // Tokens can be lost without a sign-out, so the previous user's data may still be there.
  const isOther = readStoredUserId() !== user.ID;
  if (isOther) clearCaches();
  allowPersonalData(user.ID);
  const storing = Promise.all([
    isOther && writeToBoth({ user: undefined, active_math_id: undefined }),
    writeToBoth({ user: JSON.stringify(user) }),
    tokens && keepTokens(tokens),
  ]);
  noteOwnAccount();
  return { isOther, storing };
}

async function keepTokens(tokens: string | Partial<AuthTokens>): Promise<void> {
  trace(`saveAuthTokens:${typeof tokens}`);
  await saveAuthTokens(typeof tokens === "string" ? { accessToken: tokens } : tokens);
  trace("saveAuthTokens:done");
}

/** Logs the steps of a sign-in in development builds. */
function trace(step: string): void {
  if (__DEV__) log.info(`[GoogleAuth] UserContext.login:${step}`);
}

function clearCaches(): void {
  clearContactsSnapshots();
  queryClient.clear();
}

async function clearSession(): Promise<void> {
  if (isChangedElsewhere()) return reloadTab(); // another account is stored by now
  changeSession(nobody);
  clearCaches();
  await Promise.all([
    clearAuthTokens(),
    writeToBoth({ user: undefined, pushToken: undefined, active_math_id: undefined }),
  ]);
}

/**
 * Signs out immediately; the server is notified in the background. May be called repeatedly, e.g. by the heartbeat and
 * the WebSocket.
 */
export async function logout(): Promise<void> {
  if (!state.user) return;
  if (!isChangedElsewhere()) signOutOnServer();
  await clearSession();
  log.info("[UserContext] Session cleared (Logged out)");
}

/** Throws an error with a localized message if it fails; the user stays signed in then. */
export async function deleteAccount(): Promise<void> {
  const { user } = state;
  await accountService.deleteAccountNow();
  await forgetAccount(user?.ID);
}

accountDeleted.add(() => void forgetAccount(readStoredUserId()));

/** Deletes all data of a deleted account from the device, even if the user has signed out meanwhile. */
async function forgetAccount(userId?: number): Promise<void> {
  if (userId === readStoredUserId()) await clearSession();
  const note = (error: unknown) => log.failure("[UserContext] Failed to clear what the device keeps:", error);
  if (userId) await deletePersonalData(userId).catch(note);
  log.info("[UserContext] Session cleared (Account deleted)");
}

/** Updates the signed-in user from their directory entry. */
export async function loadUserProfile(): Promise<void> {
  const before = state.user;
  if (!before) return log.info("[UserContext] No user ID, skipping profile load");
  log.info(`[UserContext] Loading profile for user: ${before.ID}`);
  try {
    const contacts = await contactService.getContacts();
    const entry = contacts.find(({ ID }) => ID === before.ID);
    if (!entry || !state.user || !isStillHere(before)) return;
    await keepUser(mergeProfile(state.user, entry, before));
    log.info("[UserContext] Profile loaded successfully");
  } catch (error) {
    log.failure("[UserContext] Failed to load user profile:", error);
  }
}

/** Updates the signed-in user. Changes with another user's id are ignored. */
export async function updateUserProfile(changes: Partial<User>): Promise<void> {
  if (state.user && (changes.ID ?? state.user.ID) === state.user.ID)
    await keepUser({ ...state.user, ...changes });
}

const keepUser = (user: User) => keep({ user }, { user: JSON.stringify(user) });

export const setActiveMath = (activeMathId?: string) =>
  keep({ activeMathId }, { active_math_id: activeMathId });

/** Does nothing if another account is stored by now. */
async function keep(values: Partial<SessionState>, texts: Record<string, string | undefined>): Promise<void> {
  if (isChangedElsewhere()) return;
  changeSession(values);
  await writeToBoth(texts);
}
