import { getSession } from "core/session/session";
import { continueVisit, getVisit } from "core/session/visit";
import { storedValue } from "core/storage/storedValue";

export type CallbackProvider = "vk" | "telegram";
/** Whether somebody wants to sign in, or to add a way of signing in to their account. */
export type SocialAuthFlow = "login" | "link";

interface PendingSocialAuthEntry {
  provider: CallbackProvider;
  flow: SocialAuthFlow;
  state: string;
  /** When the attempt began, in milliseconds. */
  updatedAt: number;
  /** In which visit. Attempts of earlier versions don't say. */
  visit?: string;
}

type Entries = Record<string, PendingSocialAuthEntry>;

const lifetime = 30 * 60_000;

/** The person leaves the app for VK or Telegram, and may come back to a fresh start of it. */
function getStore() {
  const { user } = getSession();
  // What one person began must not add their VK account to the next one's.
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

/** The state of the attempt that is still waiting for its callback, or "". */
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

/** Whoever comes back from the provider into a new start of the app is the one who began. */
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
