/*
 * Declares the screens of this feature and the parameters they take. The type and the list share
 * their keys, so callers and screens are checked against the same names.
 */
import type { RouteList } from "core/navigation/routes";

export type ConnectRoutes = {
  /**
   * The undefined alternative allows opening the screen without parameters.
   */
  ConnectHome: { filters?: ConnectFeedFilters } | undefined;
  ConnectFilters: { filters?: ConnectFeedFilters } | undefined;
  ConnectOpportunityDetails: { opportunityId: number };
  ConnectCommunityDetails: { communityId: number };
  ConnectProfileSetup: undefined;
  ConnectCreateOpportunity: undefined;
  /**
   * With an id, moderation is opened for one opportunity, as JoinCard does; without one, it has no
   * given opportunity.
   */
  ConnectModeration: { opportunityId?: number } | undefined;
};

export interface ConnectFeedFilters {
  city?: string;
  category?: string;
  entryLevel?: string;
  participationFormat?: string;
  newcomerOnly?: boolean;
  nearbyOnly?: boolean;
}

/**
 * Screens are loaded through import functions, so a module is fetched when its function is called.
 * The subject names the id parameter of a route.
 */
export const connectRoutes: RouteList<ConnectRoutes> = {
  ConnectHome: { screen: () => import("./home/ConnectHomeScreen") },
  ConnectFilters: { screen: () => import("./forms/ConnectFiltersScreen") },
  ConnectOpportunityDetails: {
    subject: "opportunityId",
    screen: () => import("./opportunity/ConnectOpportunityDetailsScreen"),
  },
  ConnectCommunityDetails: {
    subject: "communityId",
    screen: () => import("./community/ConnectCommunityDetailsScreen"),
  },
  ConnectProfileSetup: { screen: () => import("./forms/ConnectProfileSetupScreen") },
  ConnectCreateOpportunity: { screen: () => import("./forms/ConnectCreateOpportunityScreen") },
  ConnectModeration: {
    subject: "opportunityId",
    screen: () => import("./moderation/ConnectModerationScreen"),
  },
};
