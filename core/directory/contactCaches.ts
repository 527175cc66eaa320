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

/** The lists of one person's directory: page by page, and whole. */
export const contactsKeys = {
  all: (userId: Owner, search = "", cities: string[] = []) =>
    ["contacts", userId, "all", search, cities.join(",")] as const,
  friends: (userId: Owner, search = "") => ["contacts", userId, "friends", search] as const,
  blocked: (userId: Owner, search = "") => ["contacts", userId, "blocked", search] as const,
  /** Friends, blocked people, requests for friendship and cities to choose from, without pages. */
  whole: (userId: Owner, list: "friends" | "blocked" | "requests" | "cities") =>
    ["contacts-meta", userId, list] as const,
};

/** The first page of an unfiltered list, kept so that the contacts draw at once on the next start. */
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

/** Keeps the first page as it has just come from the server; reading it on the first frame stays cheap. */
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
    log.failure("Failed to keep a snapshot of the contacts:", error); // a full browser store, say
  }
}

/** What a paged query shows until the server has answered. */
export function buildContactsSnapshotInitialData(
  snapshot: ContactsSnapshot | undefined,
): InfiniteData<ContactsPage, number | undefined> | undefined {
  if (!snapshot) return undefined;
  return { pages: snapshot.pages, pageParams: snapshot.pageParams.map((cursor) => cursor ?? undefined) };
}

export function clearContactsSnapshots(): void {
  fastStoreDeleteMultiple(fastStore.getAllKeys().filter((key) => key.startsWith(snapshotPrefix)));
}

/** After a change to what the directory shows: the lists are read again when they are next seen. */
export async function invalidateContactsCaches(cache: QueryClient): Promise<void> {
  clearContactsSnapshots();
  await Promise.all([
    cache.invalidateQueries({ queryKey: ["contacts"], refetchType: "none" }),
    cache.invalidateQueries({ queryKey: ["contacts-meta"], refetchType: "none" }),
  ]);
}

/** The same, and what is on the screen is read again now. */
export async function renewContacts(cache: QueryClient): Promise<void> {
  // An answer that was on its way since before the change would undo what is shown already.
  const isKnown = ({ state }: Query) => state.data !== undefined;
  const stop = (name: string) => cache.cancelQueries({ queryKey: [name], predicate: isKnown });
  const renew = (name: string) => cache.invalidateQueries({ queryKey: [name] });
  const all = ["contacts", "contacts-meta"];
  await Promise.all(all.map(stop));
  clearContactsSnapshots();
  await Promise.all(all.map(renew));
}
