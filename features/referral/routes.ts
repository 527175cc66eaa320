/*
 * Registers the invitation screen, whose module is imported only when the route asks for it.
 */
import type { RouteList } from "core/navigation/routes";

/**
 * The route takes no parameters.
 */
export type ReferralRoutes = { InviteFriends: undefined };

export const referralRoutes: RouteList<ReferralRoutes> = {
  InviteFriends: { screen: () => import("./InviteFriendsScreen"), background: "#0A0A14" },
};
