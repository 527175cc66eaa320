import { open } from "core/navigation/open";
import { openLayers } from "core/navigation/openLayers";
import { useUser } from "core/session/UserProvider";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { Dimensions } from "react-native";

/** Width of the zones at the window's edges in which a swipe may begin. */
export const edgeWidth = 50;
const shortestSwipe = 50;

/**
 * Returns a handler for a sideways swipe: from the left edge it opens the portal, from the right one the menu. The
 * handler returns whether it opened anything.
 */
export function useEdgeSwipes(): (from: number, to: number) => boolean {
  const { isLoggedIn } = useUser();
  const isMenuOpen = useSetting("isMenuOpen");
  return (from, to) => {
    // Read at each swipe: the window may have been rotated or resized.
    const { width } = Dimensions.get("window");
    const isFromLeft = from < edgeWidth && to - from > shortestSwipe && isLoggedIn;
    const isFromRight = from > width - edgeWidth && from - to > shortestSwipe && !isMenuOpen;
    // Sheets and dialogs have to be closed first.
    if (openLayers.count() > 0) return false;
    if (isFromLeft) open("Portal", { resetToGridAt: Date.now() });
    if (isFromRight) settingChanges.setIsMenuOpen(true);
    return isFromLeft || isFromRight;
  };
}
