import { type Query, type QueryClient, queryOptions } from "@tanstack/react-query";
import type { Contact } from "core/directory/contact";
import {
  CONTACTS_CACHE_GC_TIME_MS,
  CONTACTS_CACHE_STALE_TIME_MS,
  contactsKeys,
  renewContacts,
} from "core/directory/contactCaches";
import { contactService } from "core/directory/contactService";
import { friendRequestService } from "./friendRequestService";

type UserId = number | undefined;

/** All friends of the user. */
export const friendsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: contactsKeys.whole(userId, "friends"),
    queryFn: contactService.getFriends,
    enabled: userId !== undefined,
    staleTime: CONTACTS_CACHE_STALE_TIME_MS,
    gcTime: CONTACTS_CACHE_GC_TIME_MS,
  });

/** Incoming friend requests. */
export const friendRequestsQuery = (userId: UserId) =>
  queryOptions({
    queryKey: contactsKeys.whole(userId, "requests"),
    queryFn: friendRequestService.getIncomingRequests,
    enabled: userId !== undefined,
    staleTime: 0,
  });

/** A person's relationship with the signed-in user. */
export type Friendship = "friend" | "incoming_request" | "outgoing_request" | "none";

/**
 * Updates buttons and lists at once after a friendship has changed, here or on another device, and reloads the rest of
 * the directory. Does nothing if the change is already known.
 */
export async function noteFriendship(
  cache: QueryClient,
  userId: UserId,
  person: Contact,
  friendship: Friendship,
): Promise<void> {
  const { queryKey: friendsKey } = friendsQuery(userId);
  const { queryKey: requestsKey } = friendRequestsQuery(userId);
  const friends = cache.getQueryData(friendsKey);
  const requests = cache.getQueryData(requestsKey);
  const isFriend = friendship === "friend";
  const hasAsked = friendship === "incoming_request";
  const isInFriends = friends?.some(({ ID }) => ID === person.ID) ?? isFriend;
  const isInRequests = requests?.some(({ senderId }) => senderId === person.ID) ?? hasAsked;
  if (isInFriends === isFriend && isInRequests === hasAsked) {
    // Only a first request that is still loading may lack the change.
    const isUnread = ({ state }: Query) => state.data === undefined;
    const filter = {
      queryKey: ["contacts-meta", userId],
      fetchStatus: "fetching",
      predicate: isUnread,
    } as const;
    return cache.invalidateQueries(filter);
  }

  if (isInFriends !== isFriend)
    cache.setQueryData(friendsKey, (list = []) =>
      isFriend ? [...list, person] : list.filter(({ ID }) => ID !== person.ID),
    );
  if (!hasAsked)
    cache.setQueryData(requestsKey, (list) => list?.filter(({ senderId }) => senderId !== person.ID));
  await renewContacts(cache);
}
