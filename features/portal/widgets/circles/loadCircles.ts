/*
 * Fetches the circles of one scope through videoCirclesService and gives up after a time limit
 * that depends on the platform. A failure is logged and thrown again, so the caller decides what
 * to show instead.
 */
import { log } from "core/log";
import { withTimeout } from "core/withTimeout";
import { type CircleScope, type VideoCircle, videoCirclesService } from "features/multimedia";
import { Platform } from "react-native";

/** The newest circles, fewer and sooner on Android phones, which are often slow. */
export async function loadCircles(scope: CircleScope): Promise<VideoCircle[]> {
  const isAndroid = Platform.OS === "android";
  const startedAt = Date.now();
  try {
    const answer = videoCirclesService.getVideoCircles({
      status: "active",
      limit: isAndroid ? 4 : 5,
      scope,
    });
    const { circles } = await withTimeout(answer, isAndroid ? 900 : 1500, "circles_widget_timeout");
    log.info(`[circles_widget_fetch_ms] scope=${scope} ms=${Date.now() - startedAt}`);
    // Cuts the answer to one circle fewer than the limit sent: three of four on Android, four of
    // five elsewhere.
    return circles.slice(0, isAndroid ? 3 : 4);
  } catch (error) {
    log.failure(`[circles_widget_fetch_error] scope=${scope} message=`, error);
    throw error;
  }
}
