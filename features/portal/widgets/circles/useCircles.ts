import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { withTimeout } from "core/withTimeout";
import { type CircleScope, type VideoCircle, videoCirclesService } from "features/multimedia";
import { Platform } from "react-native";

export interface CircleOptions {
  /** Nothing is loaded for a panel that can't be seen. */
  isVisible: boolean;
  /** How long circles are shown without asking again, in milliseconds. */
  cacheTtlMs: number;
}

/** The newest circles; none where they can't be had soon. All panels share what was loaded. */
export function useCircles(scope: CircleScope, { isVisible, cacheTtlMs }: CircleOptions) {
  const { data, isLoading, isError, isFetching } = useRead({
    queryKey: [useUserId(), "circles", scope],
    queryFn: () => loadCircles(scope),
    enabled: isVisible,
    staleTime: cacheTtlMs,
    retry: false,
    networkMode: "always",
  });
  const hasFailed = isError && !isFetching;
  return { circles: (!hasFailed && data) || [], isLoading };
}

/** Android phones are often slow: they ask for less, and wait less for it. */
async function loadCircles(scope: CircleScope): Promise<VideoCircle[]> {
  const isAndroid = Platform.OS === "android";
  const startedAt = Date.now();
  const query = { status: "active", limit: isAndroid ? 4 : 5, scope } as const;
  const answer = videoCirclesService.getVideoCircles(query);
  const { circles } = await withTimeout(answer, isAndroid ? 900 : 1500, "circles_widget_timeout");
  log.info(`[circles_widget_fetch_ms] scope=${scope} ms=${Date.now() - startedAt}`);
  return circles.slice(0, isAndroid ? 3 : 4);
}
