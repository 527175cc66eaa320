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
import { forgetPerson, welcomePerson } from "core/storage/storedValue";
import { reloadTab } from "platform/otherTabs";
import { sayFarewell } from "./farewell";
import { mergeProfile } from "./mergeProfile";
import {
  accountEnds,
  clearAuthTokens,
  forgetOutdatedSession,
  getAccessToken,
  saveAuthTokens,
} from "./tokens";
import type { AuthTokens, GodModeMathFilter, PortalBlueprint, User } from "./user";
import { isChangedElsewhere, noteOwnAccount, readStoredUserId, refuseIfChanged } from "./whoIsHere";

export interface SessionState {
  user?: User;
  /** The stored session is being read. */
  isLoading: boolean;
  /** Another tab has signed this browser in or out: this one only shows what it has. */
  isChangedElsewhere: boolean;
  /** The portal should play its start-up loader. */
  shouldShowPortalBootLoader: boolean;
  roleDescriptor?: PortalBlueprint;
  godModeFilters: GodModeMathFilter[];
  /** The organisation by which god mode filters now. */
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
  // Every text on the screen is drawn anew when this changes.
  state = replaceEqualDeep(before, { ...before, ...values });
  if (state !== before) listeners.tell();
}

/** Answers that arrive late must not reach the next person. */
const isStillHere = (user: User | undefined) => state.user?.ID === user?.ID;

/** Reads who was signed in when the app was last open. */
export async function restoreSession(): Promise<void> {
  try {
    await forgetOutdatedSession();
    const userText = await readFromEither("user");
    // Only what was found: in another tab somebody may be signing in at this moment.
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

/** A text that broke off takes the session with it. */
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
 * Makes somebody the signed-in user. The tokens are those of the answer to the sign-in, or the access token alone;
 * without any the user's record is replaced and the session goes on.
 */
export async function login(user: User, tokens?: string | Partial<AuthTokens>): Promise<void> {
  if (!id(user.ID)) throw new Error("The server's answer names no user");
  trace("start");
  const { isOther, storing } = storeAccount(user, tokens);
  trace("fastStore:done");
  // Without waiting, so that no late answer for the last person finds them still here.
  changeSession({ ...(isOther && nobody), user, shouldShowPortalBootLoader: true });
  trace("setUser:done");
  await storing;
  trace("asyncStore:done");
}

/**
 * Keeps a new account for the next start of the app. Nobody is signed in before its profile has been filled in; whoever
 * has signed in meanwhile stays.
 */
export async function keepNewAccount(user: User, tokens: Partial<AuthTokens>): Promise<void> {
  if (state.user) return;
  const { storing } = storeAccount(user, tokens);
  changeSession(nobody);
  await storing;
}

/** Puts an account in the place of the last one. The fast store has changed when this returns. */
function storeAccount(user: User, tokens?: string | Partial<AuthTokens>) {
  refuseIfChanged();
  // The tokens can be lost without a sign-out; then the last person's things are still here.
  const isOther = readStoredUserId() !== user.ID;
  if (isOther) clearCaches();
  welcomePerson(user.ID);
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

/** Shows a developer how far a sign-in came. */
function trace(step: string): void {
  if (__DEV__) log.info(`[GoogleAuth] UserContext.login:${step}`);
}

function clearCaches(): void {
  clearContactsSnapshots();
  queryClient.clear();
}

async function clearSession(): Promise<void> {
  if (isChangedElsewhere()) return reloadTab(); // what is stored by now is somebody else's
  changeSession(nobody);
  clearCaches();
  await Promise.all([
    clearAuthTokens(),
    writeToBoth({ user: undefined, pushToken: undefined, active_math_id: undefined }),
  ]);
}

/** Signs out, here and at once: the server is told meanwhile. The heartbeat and the socket may want it as well. */
export async function logout(): Promise<void> {
  if (!state.user) return;
  if (!isChangedElsewhere()) sayFarewell();
  await clearSession();
  log.info("[UserContext] Session cleared (Logged out)");
}

/** Fails with a text for the user, who then stays signed in. */
export async function deleteAccount(): Promise<void> {
  const { user } = state;
  await accountService.deleteAccountNow();
  await forgetAccount(user?.ID);
}

accountEnds.add(() => void forgetAccount(readStoredUserId()));

/** The account is no more, so nothing of it stays here, even if its owner has signed out meanwhile. */
async function forgetAccount(userId?: number): Promise<void> {
  if (userId === readStoredUserId()) await clearSession();
  const note = (error: unknown) => log.failure("[UserContext] Failed to clear what the device keeps:", error);
  if (userId) await forgetPerson(userId).catch(note);
  log.info("[UserContext] Session cleared (Account deleted)");
}

/** Reads the signed-in user's own entry in the directory. */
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

/** Changes what is known of the signed-in user. A late answer about somebody else changes nothing. */
export async function updateUserProfile(changes: Partial<User>): Promise<void> {
  if (state.user && (changes.ID ?? state.user.ID) === state.user.ID)
    await keepUser({ ...state.user, ...changes });
}

const keepUser = (user: User) => keep({ user }, { user: JSON.stringify(user) });

export const setActiveMath = (activeMathId?: string) =>
  keep({ activeMathId }, { active_math_id: activeMathId });

/** Unless by now it would be kept for somebody else. */
async function keep(values: Partial<SessionState>, texts: Record<string, string | undefined>): Promise<void> {
  if (isChangedElsewhere()) return;
  changeSession(values);
  await writeToBoth(texts);
}
