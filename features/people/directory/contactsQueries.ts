/*
 * Builds the react-query options for the directory: the paged lists, the blocked people and the
 * city names. Nothing is fetched until a hook uses the options, and the keys decide which results
 * share a cache entry. An unfiltered list is tied to a snapshot in both directions: its first page
 * is written there after loading, and its initial data is read back from it.
 */
import { infiniteQueryOptions, queryOptions } from "@tanstack/react-query";
import { getJson } from "core/api/getJson";
import { getMediaUrl } from "core/api/media";
import { list, text } from "core/api/records";
import type { Contact } from "core/directory/contact";
import {
  buildContactsSnapshotInitialData,
  CONTACTS_AVATAR_PRELOAD_LIMIT,
  CONTACTS_CACHE_GC_TIME_MS,
  CONTACTS_CACHE_STALE_TIME_MS,
  CONTACTS_CITIES_CACHE_TIME_MS,
  type ContactsKind,
  contactsKeys,
  readContactsSnapshot,
  writeContactsSnapshot,
} from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { Image } from "expo-image";

type UserId = number | undefined;

const times = { staleTime: CONTACTS_CACHE_STALE_TIME_MS, gcTime: CONTACTS_CACHE_GC_TIME_MS };

/** One of the directory's lists, in pages. An unfiltered list starts with this device's last copy. */
export function contactsQuery(userId: UserId, kind: ContactsKind, search: string, cities: string[] = []) {
  // Only an unfiltered list may touch the snapshot, or a search result would later appear as the
  // whole list.
  const isWhole = search === "" && cities.length === 0;
  const snapshot = () => (userId && isWhole ? readContactsSnapshot(kind, userId) : undefined);
  return infiniteQueryOptions({
    queryKey: kind === "all" ? contactsKeys.all(userId, search, cities) : contactsKeys[kind](userId, search),
    queryFn: async ({ pageParam }) => {
      const query = { limit: 50, cursor: pageParam, tab: kind, q: search, cities };
      const page = await contactService.getContactsPage(query);
      // Only the first page has no cursor. Later pages are left out, so the snapshot holds a
      // single page with its matching page parameter.
      if (userId && isWhole && !pageParam) {
        writeContactsSnapshot(kind, userId, { pages: [page], pageParams: [undefined] });
        if (kind === "all") preloadPictures(page.items);
      }
      return page;
    },
    initialPageParam: undefined as number | undefined,
    // Undefined tells react-query that there are no more pages, so a cursor sent along with a
    // false hasMore isn't followed.
    getNextPageParam: ({ hasMore, nextCursor }) => (hasMore ? nextCursor : undefined),
    initialData: () => buildContactsSnapshotInitialData(snapshot()),
    // Staleness is measured from the time the snapshot was saved, so an old copy appears at once
    // and still counts as due for a reload.
    initialDataUpdatedAt: () => snapshot()?.updatedAt,
    ...times,
  });
}

function preloadPictures(contacts: Contact[]): void {
  const first = contacts.slice(0, CONTACTS_AVATAR_PRELOAD_LIMIT);
  // Contacts without a picture address turn into an empty array, which flatMap removes. The
  // prefetch isn't awaited, so the page doesn't wait for its pictures.
  void Image.prefetch(first.flatMap(({ avatarUrl }) => getMediaUrl(avatarUrl) ?? []));
}

export const blockedQuery = (userId: UserId) =>
  queryOptions({
    queryKey: contactsKeys.whole(userId, "blocked"),
    queryFn: contactService.getBlockedUsers,
    ...times,
  });

/** Every city where a member lives. */
export const citiesQuery = (userId: UserId) =>
  queryOptions({
    queryKey: contactsKeys.whole(userId, "cities"),
    queryFn: async () => {
      const data = await getJson("/dating/cities");
      return list(data, text).filter(Boolean);
    },
    staleTime: CONTACTS_CITIES_CACHE_TIME_MS,
    gcTime: CONTACTS_CITIES_CACHE_TIME_MS,
  });
