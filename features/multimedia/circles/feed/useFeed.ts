import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { showProblem } from "core/ui/showProblem";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { startCountdown, type TimedCircle, useUnexpired } from "../countdown";
import { type VideoCircleQuery, videoCirclesService } from "../videoCirclesService";

/** Query for the feed. Circles disappear when they expire. */
export function useFeed(wish: VideoCircleQuery) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const queryKey = circlesKeys.feed(useUserId(), wish);
  const query = useRead({
    queryKey,
    queryFn: async () => (await videoCirclesService.getVideoCircles(wish)).circles.map(startCountdown),
    // Always refetched, because circles expire within an hour.
    staleTime: 0,
  });
  const lasting = useUnexpired(query.data);

  const refetch = async () => {
    const { isError, data } = await query.refetch();
    if (isError && data) void showProblem(t("videoCircles.errorLoad"));
  };
  /** Adds a new circle to the cache, before the feed is refetched. */
  const putOnTop = (circle: VideoCircle) =>
    cache.setQueryData<TimedCircle[]>(queryKey, (circles = []) => [
      startCountdown(circle),
      ...circles.filter(({ id }) => id !== circle.id),
    ]);
  return { query: { ...query, refetch }, circles: wish.status === "active" ? lasting : query.data, putOnTop };
}
