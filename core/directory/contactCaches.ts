import type { InfiniteData, Query, QueryClient } from "@tanstack/react-query";
import { log } from "core/log";
import {
  fastStore,
  fastStoreDeleteMultiple,
  fastStoreGetString,
  fastStoreSetString,
} from "core/storage/fastStore";
import type { ContactsPage } from "./contact";

export const CONTACTS_CACHE_STALE_TIME_MS = 300_000;
export const CONTACTS_CACHE_GC_TIME_MS = 3_600_000;
export const CONTACTS_SNAPSHOT_TTL_MS = 86_400_000;
export const CONTACTS_CITIES_CACHE_TIME_MS = 86_400_000;
export const CONTACTS_AVATAR_PRELOAD_LIMIT = 12;

export type ContactsKind = "all" | "friends" | "blocked";
type Owner = number | undefined;

/** Query keys of a user's contact lists: paginated and complete ones. */
export const contactsKeys = {
  all: (userId: Owner, search = "", cities: string[] = []) =>
    ["contacts", userId, "all", search, cities.join(",")] as const,
  friends: (userId: Owner, search = "") => ["contacts", userId, "friends", search] as const,
  blocked: (userId: Owner, search = "") => ["contacts", userId, "blocked", search] as const,
  /** Complete lists: friends, blocked users, friend requests, and cities for the filter. */
  whole: (userId: Owner, list: "friends" | "blocked" | "requests" | "cities") =>
    ["contacts-meta", userId, list] as const,
};

/** First page of an unfiltered list, stored so that the contacts show at once on the next start. */
export interface ContactsSnapshot {
  updatedAt: number;
  pages: ContactsPage[];
  pageParams: (number | null)[];
}

const snapshotPrefix = "contacts_snapshot_";
const nameSnapshot = (kind: ContactsKind, userId: number) => `${snapshotPrefix}${kind}_v1@${userId}`;

export function readContactsSnapshot(kind: ContactsKind, userId: number): ContactsSnapshot | undefined {
  const snapshot = readJson(fastStoreGetString(nameSnapshot(kind, userId)));
  const { updatedAt, pages, pageParams } = snapshot ?? {};
  if (typeof updatedAt !== "number" || !Array.isArray(pages) || !Array.isArray(pageParams)) return undefined;
  return Date.now() - updatedAt <= CONTACTS_SNAPSHOT_TTL_MS ? { updatedAt, pages, pageParams } : undefined;
}

function readJson(text = "null"): Partial<ContactsSnapshot> | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

/** Stores the first page only, so that reading it on the first frame stays cheap. */
export function writeContactsSnapshot(
  kind: ContactsKind,
  userId: number,
  { pages, pageParams }: InfiniteData<ContactsPage>,
): void {
  if (!pages[0]) return;
  const cursor = typeof pageParams[0] === "number" ? pageParams[0] : null;
  const snapshot: ContactsSnapshot = { updatedAt: Date.now(), pages: [pages[0]], pageParams: [cursor] };
  try {
    fastStoreSetString(nameSnapshot(kind, userId), JSON.stringify(snapshot));
  } catch (error) {
    log.failure("Failed to keep a snapshot of the contacts:", error); // e.g. the browser's storage is full
  }
}

/** Initial data of a paginated query, shown until the server has responded. */
export function buildContactsSnapshotInitialData(
  snapshot: ContactsSnapshot | undefined,
): InfiniteData<ContactsPage, number | undefined> | undefined {
  if (!snapshot) return undefined;
  return { pages: snapshot.pages, pageParams: snapshot.pageParams.map((cursor) => cursor ?? undefined) };
}

export function clearContactsSnapshots(): void {
  fastStoreDeleteMultiple(fastStore.getAllKeys().filter((key) => key.startsWith(snapshotPrefix)));
}

/** Call after a change to the contacts: marks the lists as stale, they are fetched when next shown. */
export async function invalidateContactsCaches(cache: QueryClient): Promise<void> {
  clearContactsSnapshots();
  await Promise.all([
    cache.invalidateQueries({ queryKey: ["contacts"], refetchType: "none" }),
    cache.invalidateQueries({ queryKey: ["contacts-meta"], refetchType: "none" }),
  ]);
}

/** Like `invalidateContactsCaches`, but fetches the visible lists at once. */
export async function renewContacts(cache: QueryClient): Promise<void> {
  // A response requested before the change would undo what is already shown.
  const isKnown = ({ state }: Query) => state.data !== undefined;
  const stop = (name: string) => cache.cancelQueries({ queryKey: [name], predicate: isKnown });
  const renew = (name: string) => cache.invalidateQueries({ queryKey: [name] });
  const all = ["contacts", "contacts-meta"];
  await Promise.all(all.map(stop));
  clearContactsSnapshots();
  await Promise.all(all.map(renew));
}
