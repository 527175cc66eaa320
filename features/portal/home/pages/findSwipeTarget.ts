import type { PortalPageName } from "./SwitchLog";

const shortestWay = 24;
/** In points a second: a flick may be shorter. */
const slowestFlick = 240;

/** Which page a swipe leads to, if it was long or fast enough. */
export function findSwipeTarget(
  page: PortalPageName,
  translationX: number,
  velocityX: number,
): PortalPageName | undefined {
  "worklet";
  if (Math.abs(translationX) < shortestWay && Math.abs(velocityX) < slowestFlick) return undefined;
  if (page === "portal") return translationX < 0 ? "widgets" : undefined;
  return translationX > 0 ? "portal" : undefined;
}
