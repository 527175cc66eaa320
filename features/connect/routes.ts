import { notHereYet } from "core/navigation/notHereYet";
import type { RouteList } from "core/navigation/routes";

export type ConnectRoutes = {
  ConnectHome: { filters?: ConnectFeedFilters } | undefined;
  ConnectFilters: { filters?: ConnectFeedFilters } | undefined;
  ConnectOpportunityDetails: { opportunityId: number };
  ConnectCommunityDetails: { communityId: number };
  ConnectProfileSetup: undefined;
  ConnectCreateOpportunity: undefined;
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

export const connectRoutes: RouteList<ConnectRoutes> = {
  ConnectHome: { screen: notHereYet },
  ConnectFilters: { screen: notHereYet },
  ConnectOpportunityDetails: { subject: "opportunityId", screen: notHereYet },
  ConnectCommunityDetails: { subject: "communityId", screen: notHereYet },
  ConnectProfileSetup: { screen: notHereYet },
  ConnectCreateOpportunity: { screen: notHereYet },
  ConnectModeration: { subject: "opportunityId", screen: notHereYet },
};
