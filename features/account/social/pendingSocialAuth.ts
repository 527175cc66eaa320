import { getSession } from "core/session/session";
import { continueVisit, getVisit } from "core/session/visit";
import { storedValue } from "core/storage/storedValue";

export type CallbackProvider = "vk" | "telegram";
/** Whether the user signs in, or links another account. */
export type SocialAuthFlow = "login" | "link";

interface PendingSocialAuthEntry {
  provider: CallbackProvider;
  flow: SocialAuthFlow;
  state: string;
  /** Start of the attempt, in milliseconds. */
  updatedAt: number;
  /** Visit in which it started. Missing in attempts of earlier versions. */
  visit?: string;
}

type Entries = Record<string, PendingSocialAuthEntry>;

const lifetime = 30 * 60_000;

/** Stored, as the user leaves the app for VK or Telegram and may return to a restarted one. */
function getStore() {
  const { user } = getSession();
  // Stored per user, or one user's attempt could link a VK account for the next.
  const name = `@selvara/pending-social-auth${user ? `@${user.ID}` : ""}`;
  return storedValue<Entries>(name, { initial: {}, read: readEntries, write: writeEntries });
}

export async function rememberPendingSocialAuthState(
  provider: CallbackProvider,
  flow: SocialAuthFlow,
  state: string,
): Promise<void> {
  const entry = { provider, flow, state: state.trim(), updatedAt: Date.now(), visit: getVisit() };
  if (entry.state) await getStore().update((entries) => ({ ...entries, [keyOf(provider, flow)]: entry }));
}

/** Returns the state of the attempt that waits for its callback, or "". */
export async function getPendingSocialAuthState(
  provider: CallbackProvider,
  flow: SocialAuthFlow,
): Promise<string> {
  const entries = await getStore()
    .get()
    .catch(() => ({}) as Entries);
  const entry = entries[keyOf(provider, flow)];
  if (!entry) return "";
  if (isWaiting(entry, provider, flow)) return entry.state.trim();
  await clearPendingSocialAuthState(provider, flow);
  return "";
}

/** Continues the visit of an attempt after a restart: only the user who started it returns from the provider. */
export async function continuePendingVisit(provider: CallbackProvider, flow: SocialAuthFlow): Promise<void> {
  const { visit } = (await getStore().get())[keyOf(provider, flow)] ?? {};
  if (visit) continueVisit(visit);
}

export async function clearPendingSocialAuthState(
  provider: CallbackProvider,
  flow: SocialAuthFlow,
): Promise<void> {
  await getStore().update(({ [keyOf(provider, flow)]: _, ...others }) => others);
}

const keyOf = (provider: CallbackProvider, flow: SocialAuthFlow) => `${flow}:${provider}`;

function isWaiting(entry: PendingSocialAuthEntry, provider: CallbackProvider, flow: SocialAuthFlow): boolean {
  const { state, updatedAt } = entry;
  const isOwn = entry.provider === provider && entry.flow === flow;
  return isOwn && typeof state === "string" && state.trim() !== "" && Date.now() - updatedAt <= lifetime;
}

function readEntries(text: string): Entries {
  const entries: unknown = JSON.parse(text);
  return typeof entries === "object" && entries !== null && !Array.isArray(entries)
    ? (entries as Entries)
    : {};
}

function writeEntries(entries: Entries): string | undefined {
  return Object.keys(entries).length > 0 ? JSON.stringify(entries) : undefined;
}
