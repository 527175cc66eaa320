/*
 * Gathers what the people directory shows: the chosen list, the friend requests, the places and
 * the numbers for the tabs. All three paged lists are set up, but only the one in view is enabled;
 * the others supply what the cache already holds. The pages are merged and then filtered with the
 * friends and blocked people, which are read separately. The search is used twice, in the paged
 * queries and in a local matcher.
 */
import { type InfiniteData, useQueryClient } from "@tanstack/react-query";
import type { Contact, ContactsPage } from "core/directory/contact";
import { renewContacts } from "core/directory/contactCaches";
import { usePlaceNames } from "core/location/placeNames";
import { useRead, useReadPages } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { friendRequestsQuery, friendsQuery } from "features/friends";
import { chooseContacts, countPlaces, mergeContactsPages, searchPeople } from "./contactLists";
import { blockedQuery, contactsQuery } from "./contactsQueries";

export type DirectoryView = "all" | "friends" | "requests" | "blocked";

interface Filters {
  view: DirectoryView;
  search: string;
  cities: string[];
}

/** The people of the chosen list, and the number of people in each list. */
export function useDirectory({ view, search, cities }: Filters) {
  const cache = useQueryClient();
  const userId = useUserId();
  // Requests have no paged list of their own, so the friends list stays active behind them.
  const kind = view === "requests" ? "friends" : view;
  const queries = {
    all: contactsQuery(userId, "all", search, cities),
    friends: contactsQuery(userId, "friends", search),
    blocked: contactsQuery(userId, "blocked", search),
  };
  // Hooks have to run in the same order on every render, so all three are called and the enabled
  // flag alone picks the one that loads by itself.
  const lists = {
    all: useReadPages({ ...queries.all, enabled: kind === "all" }),
    friends: useReadPages({ ...queries.friends, enabled: kind === "friends" }),
    blocked: useReadPages({ ...queries.blocked, enabled: kind === "blocked" }),
  };
  // The choice of cities doesn't depend on the filter.
  const everybody = useReadPages({ ...contactsQuery(userId, "all", ""), enabled: false });
  // Undefined until loaded. The count function tells that apart from an empty list, whereas the
  // filters below treat both as empty.
  const { data: knownFriends } = useRead(friendsQuery(userId));
  const { data: knownBlocked } = useRead(blockedQuery(userId));
  const requests = useRead(friendRequestsQuery(userId));

  const isFound = searchPeople(search, usePlaceNames());
  const [friends, blocked] = [knownFriends ?? [], knownBlocked ?? []];
  const friendIds = new Set(friends.map(({ ID }) => ID));
  const blockedIds = new Set(blocked.map(({ ID }) => ID));
  const found = mergeContactsPages(lists[kind].data?.pages);

  /** Reloads only the first page, as pulling to refresh happens at the top. */
  const refresh = async () => {
    // The trimming has to come before the renewal, because react-query refetches as many pages as
    // the cache holds: after four loaded pages, just one is left to request again.
    cache.setQueryData<InfiniteData<ContactsPage>>(queries[kind].queryKey, keepFirstPage);
    await renewContacts(cache);
  };
  return {
    query: { ...lists[kind], refetch: refresh },
    contacts: chooseContacts(found, { kind, userId, friends, blockedIds, cities, isFound }),
    requests: { ...requests, refetch: refresh },
    friendIds,
    places: everybody.data && countPlaces(mergeContactsPages(everybody.data.pages)),
    counts: {
      all: count(lists.all.data),
      friends: count(lists.friends.data, knownFriends?.filter(isFound)),
      blocked: count(lists.blocked.data, knownBlocked?.filter(isFound)),
      requests: requests.data?.length ?? 0,
    },
  };
}

type Pages = InfiniteData<ContactsPage>;

/**
 * Pages and page parameters are parallel arrays, so both are cut to the same length.
 */
const keepFirstPage = (data?: Pages): Pages | undefined =>
  data && { pages: data.pages.slice(0, 1), pageParams: data.pageParams.slice(0, 1) };

/** Returns the server's total or, if it sends none, the number of known people. Undefined until something is loaded. */
function count(data?: Pages, known?: Contact[]): number | undefined {
  if (!data && !known) return undefined;
  // A total of 0 falls through like a missing one. With 3 known matches and 2 merged people the
  // result is then 3, so a partly loaded list doesn't lower the number.
  return data?.pages[0]?.total || Math.max(known?.length ?? 0, mergeContactsPages(data?.pages).length);
}
