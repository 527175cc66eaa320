/*
 * Maps the friend requests route to a screen that is loaded by dynamic import.
 */
import type { RouteList } from "core/navigation/routes";

export type FriendsRoutes = { FriendRequests: undefined };

export const friendsRoutes: RouteList<FriendsRoutes> = {
  FriendRequests: { screen: () => import("./FriendRequestsScreen") },
};
