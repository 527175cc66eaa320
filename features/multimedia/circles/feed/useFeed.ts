import { useQueryClient } from "@tanstack/react-query";
import { useTranslation } from "core/language/useTranslation";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { showProblem } from "core/ui/showProblem";
import type { VideoCircle } from "../circleRecords";
import { circlesKeys } from "../circlesQueries";
import { startCountdown, type TimedCircle, useLasting } from "../countdown";
import { type VideoCircleQuery, videoCirclesService } from "../videoCirclesService";

/** The circles that answer a filter, each for as long as it lasts. */
export function useFeed(wish: VideoCircleQuery) {
  const { t } = useTranslation();
  const cache = useQueryClient();
  const queryKey = circlesKeys.feed(useUserId(), wish);
  const query = useRead({
    queryKey,
    queryFn: async () => (await videoCirclesService.getVideoCircles(wish)).circles.map(startCountdown),
    // Whoever comes back wants to see what is new: everything here is gone within the hour.
    staleTime: 0,
  });
  const lasting = useLasting(query.data);

  const refetch = async () => {
    const { isError, data } = await query.refetch();
    if (isError && data) void showProblem(t("videoCircles.errorLoad"));
  };
  /** Shows a new one at once, before the feed is read again. */
  const putOnTop = (circle: VideoCircle) =>
    cache.setQueryData<TimedCircle[]>(queryKey, (circles = []) => [
      startCountdown(circle),
      ...circles.filter(({ id }) => id !== circle.id),
    ]);
  return { query: { ...query, refetch }, circles: wish.status === "active" ? lasting : query.data, putOnTop };
}
