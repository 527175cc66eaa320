import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { connectService } from "./connectService";
import type { ConnectFeedFilters } from "./routes";

type UserId = number | undefined;

/** Query keys of the volunteering area. Opportunities show in so many places that changes invalidate all of it. */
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

export const opportunityQuery = (userId: UserId, opportunityId: number) => ({
  queryKey: [...connectKeys.all(userId), "opportunity", opportunityId],
  queryFn: () => connectService.getOpportunity(opportunityId),
});

/** Always refetched, since a coordinator may have answered. */
export const useOpportunityPage = (opportunityId: number) =>
  useRead({ ...opportunityQuery(useUserId(), opportunityId), staleTime: 0 });
