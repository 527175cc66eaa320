import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { connectService } from "./connectService";
import type { ConnectFeedFilters } from "./routes";

type UserId = number | undefined;

/** Under which keys volunteering is kept. Opportunities are seen in so many places that a change concerns them all. */
export const connectKeys = {
  all: (userId: UserId) => [userId, "connect"] as const,
  applications: (userId: UserId, opportunityId: number) =>
    [userId, "connect", "applications", opportunityId] as const,
};

export function useConnectFeed(filters: ConnectFeedFilters) {
  return useRead({
    queryKey: [...connectKeys.all(useUserId()), "feed", filters],
    queryFn: () => connectService.getFeed(filters),
  });
}

/** Read anew whenever it is opened: a coordinator may have answered. */
export function useOpportunityPage(opportunityId: number) {
  return useRead({
    queryKey: [...connectKeys.all(useUserId()), "opportunity", opportunityId],
    queryFn: () => connectService.getOpportunity(opportunityId),
    staleTime: 0,
  });
}
