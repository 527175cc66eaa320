import { type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Contact } from "core/directory/contact";
import {
  CONTACTS_CACHE_GC_TIME_MS,
  CONTACTS_CACHE_STALE_TIME_MS,
  contactsKeys,
  invalidateContactsCaches,
} from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { friendRequestService } from "./friendRequestService";

type UserId = number | undefined;

/** Everybody who is a friend of this person. */
export const friendsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: contactsKeys.whole(userId, "friends"),
    queryFn: contactService.getFriends,
    enabled: userId !== undefined,
    staleTime: CONTACTS_CACHE_STALE_TIME_MS,
    gcTime: CONTACTS_CACHE_GC_TIME_MS,
  });

/** Who wants to become one. */
export const friendRequestsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: contactsKeys.whole(userId, "requests"),
    queryFn: friendRequestService.getIncomingRequests,
    enabled: userId !== undefined,
    staleTime: 0,
  });

/** How two people stand now. Buttons follow at once; the lists are read again when they are next seen. */
export function noteFriendship(cache: QueryClient, userId: UserId, person: Contact, isFriend: boolean): void {
  const { queryKey } = friendsQuery(userId);
  const friends = cache.getQueryData(queryKey);
  if (!friends || friends.some(({ ID }) => ID === person.ID) === isFriend) return;
  void invalidateContactsCaches(cache);
  const others = friends.filter(({ ID }) => ID !== person.ID);
  cache.setQueryData(queryKey, isFriend ? [...others, person] : others);
}
