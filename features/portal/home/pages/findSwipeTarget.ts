import type { PortalPageName } from "./SwitchLog";

const shortestWay = 24;
/** In points per second. A faster swipe may be shorter. */
const slowestFlick = 240;

/** Returns the page to which a swipe leads, or undefined if it was too short and too slow. */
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
