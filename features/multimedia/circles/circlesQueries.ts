import { type VideoCircleQuery, videoCirclesService } from "./videoCirclesService";

type UserId = number | undefined;

/** Query keys of video circles. */
export const circlesKeys = {
  /** Matches all queries, including those of the portal's widgets. */
  all: (userId: UserId) => [userId, "circles"] as const,
  /** Matches the feed with any filter. */
  feeds: (userId: UserId) => [userId, "circles", "feed"] as const,
  feed: (userId: UserId, query: VideoCircleQuery) => [userId, "circles", "feed", query] as const,
  mine: (userId: UserId) => [userId, "circles", "mine"] as const,
  tariffs: (userId: UserId) => [userId, "videoTariffs"] as const,
};

/** The user's own circles. */
export const ownCirclesQuery = (userId: UserId) => ({
  queryKey: circlesKeys.mine(userId),
  queryFn: async () => (await videoCirclesService.getMyVideoCircles(1, 50)).circles,
});
