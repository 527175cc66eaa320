import { log } from "core/log";
import { useRead } from "core/query/useRead";
import { useUserId } from "core/session/UserProvider";
import { withTimeout } from "core/withTimeout";
import { type CircleScope, type VideoCircle, videoCirclesService } from "features/multimedia";
import { Platform } from "react-native";

export interface CircleOptions {
  /** Loads nothing while the panel is hidden. */
  isVisible: boolean;
  /** Cache time in milliseconds. */
  cacheTtlMs: number;
}

/** Returns the newest circles, or none after a failure or timeout. All panels share the cache. */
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

/** Requests fewer circles on Android, with a shorter timeout, because many of these phones are slow. */
async function loadCircles(scope: CircleScope): Promise<VideoCircle[]> {
  const isAndroid = Platform.OS === "android";
  const startedAt = Date.now();
  const query = { status: "active", limit: isAndroid ? 4 : 5, scope } as const;
  const answer = videoCirclesService.getVideoCircles(query);
  const { circles } = await withTimeout(answer, isAndroid ? 900 : 1500, "circles_widget_timeout");
  log.info(`[circles_widget_fetch_ms] scope=${scope} ms=${Date.now() - startedAt}`);
  return circles.slice(0, isAndroid ? 3 : 4);
}
