/*
 * Checks the two places that hold contact lists, snapshots in the key-value store and queries in a
 * `QueryClient`, and what a change to the contacts does to both. The store is shared, so its
 * snapshots are cleared before each test. The query tests create their own client and clear it at
 * the end.
 */
import { QueryClient } from "@tanstack/react-query";
import { fastStore, fastStoreSetString } from "core/storage/fastStore";
import {
  CONTACTS_SNAPSHOT_TTL_MS,
  clearContactsSnapshots,
  contactsKeys,
  invalidateContactsCaches,
  readContactsSnapshot,
  renewContacts,
  writeContactsSnapshot,
} from "./contactCaches";

const page = (total: number) => ({ items: [], hasMore: false, total });

beforeEach(clearContactsSnapshots);
afterEach(() => jest.useRealTimers());

test("the first page of a list is cached for a day, for its owner", () => {
  jest.useFakeTimers({ now: 0 });
  writeContactsSnapshot("all", 1, { pages: [page(1), page(2)], pageParams: [undefined, 50] });
  // An empty list has no first page, so this call returns early and the snapshot above stays.
  writeContactsSnapshot("all", 1, { pages: [], pageParams: [] });
  // An age equal to the limit still counts as fresh; one millisecond more doesn't.
  jest.setSystemTime(CONTACTS_SNAPSHOT_TTL_MS);
  expect(readContactsSnapshot("all", 1)).toEqual({ updatedAt: 0, pages: [page(1)], pageParams: [null] });
  expect(readContactsSnapshot("all", 2)).toBeUndefined();
  jest.setSystemTime(CONTACTS_SNAPSHOT_TTL_MS + 1);
  expect(readContactsSnapshot("all", 1)).toBeUndefined();
});

// The first text fails to parse, the second has no fields, and the third lacks `pageParams`.
test.each(["{", "null", '{"updatedAt":0,"pages":[]}'])("a stored snapshot like %s is ignored", (text) => {
  writeContactsSnapshot("friends", 1, { pages: [page(1)], pageParams: [] });
  const [key = ""] = fastStore.getAllKeys().filter((name) => name.startsWith("contacts_snapshot_friends"));
  fastStoreSetString(key, text);
  expect(readContactsSnapshot("friends", 1)).toBeUndefined();
});

test("a change marks the lists as stale without fetching them", async () => {
  const cache = new QueryClient();
  const read = jest.fn(async () => page(1));
  const queryKey = contactsKeys.whole(1, "friends");
  await cache.fetchQuery({ queryKey, queryFn: read, staleTime: 60_000 });
  writeContactsSnapshot("friends", 1, { pages: [page(1)], pageParams: [] });
  await invalidateContactsCaches(cache);
  expect(readContactsSnapshot("friends", 1)).toBeUndefined();
  expect(read).toHaveBeenCalledTimes(1);
  // The data is younger than the stale time, so only the invalidation can cause this second
  // request.
  await cache.fetchQuery({ queryKey, queryFn: read, staleTime: 60_000 });
  expect(read).toHaveBeenCalledTimes(2);
  cache.clear();
});

test("a response requested before a change doesn't count as fresh", async () => {
  const cache = new QueryClient();
  const queryKey = contactsKeys.whole(1, "friends");
  let arrive = (_: string[]) => {};
  const late = () => new Promise<string[]>((resolve) => (arrive = resolve));
  cache.setQueryData(queryKey, ["Anna", "Boris"]);
  // The cancellation rejects this promise, and without the `catch` that would be an unhandled
  // rejection.
  void cache.fetchQuery({ queryKey, queryFn: late }).catch(() => {});
  cache.setQueryData(queryKey, ["Anna"]);
  const change = renewContacts(cache);
  // `renewContacts` cancels before its first `await`, so this answer, which still contains Boris,
  // arrives too late to be stored.
  arrive(["Anna", "Boris"]);
  await change;
  expect(cache.getQueryState(queryKey)).toMatchObject({ data: ["Anna"], isInvalidated: true });
  cache.clear();
});
