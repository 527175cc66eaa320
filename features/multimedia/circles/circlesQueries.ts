import { type VideoCircleQuery, videoCirclesService } from "./videoCirclesService";

type UserId = number | undefined;

/** Under which keys video circles are kept, for those who change them. */
export const circlesKeys = {
  /** The portal's own few too. */
  all: (userId: UserId) => [userId, "circles"] as const,
  /** The feed under every filter. */
  feeds: (userId: UserId) => [userId, "circles", "feed"] as const,
  feed: (userId: UserId, query: VideoCircleQuery) => [userId, "circles", "feed", query] as const,
  mine: (userId: UserId) => [userId, "circles", "mine"] as const,
  tariffs: (userId: UserId) => [userId, "videoTariffs"] as const,
};

/** Those that somebody has published. */
export const ownCirclesQuery = (userId: UserId) => ({
  queryKey: circlesKeys.mine(userId),
  queryFn: async () => (await videoCirclesService.getMyVideoCircles(1, 50)).circles,
});
