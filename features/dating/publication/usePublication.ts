import { useRead } from "core/query/useRead";
import { datingKeys } from "../datingKeys";
import { datingService } from "../datingService";

/** Returns the publication status of the user's profile, with the friends' approvals. */
export function usePublication(userId: number) {
  return useRead({
    queryKey: datingKeys.publication(userId),
    queryFn: async () => {
      const [status, approvals] = await Promise.all([
        datingService.getPublicationStatus(userId),
        datingService.getApprovals(userId),
      ]);
      return { ...status, ...approvals };
    },
  });
}
