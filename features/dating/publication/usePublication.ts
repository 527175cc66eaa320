import { useRead } from "core/query/useRead";
import { datingKeys } from "../datingKeys";
import { datingService } from "../datingService";

/** How far somebody's own profile has come on its way to others, and what friends say of it. */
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
