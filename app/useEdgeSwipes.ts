import { open } from "core/navigation/open";
import { openLayers } from "core/navigation/openLayers";
import { useUser } from "core/session/UserProvider";
import { settingChanges } from "core/settings/changes";
import { useSetting } from "core/settings/useSetting";
import { Dimensions } from "react-native";

/** How far from the window's side a swipe may begin. */
export const edgeWidth = 50;
const shortestSwipe = 50;

/**
 * Takes where a sideways swipe began and ended: from the left edge to the portal, from the right one to the menu. Answers
 * whether it led anywhere.
 */
export function useEdgeSwipes(): (from: number, to: number) => boolean {
  const { isLoggedIn } = useUser();
  const isMenuOpen = useSetting("isMenuOpen");
  return (from, to) => {
    // Asked for each time: the window may have been turned or resized.
    const { width } = Dimensions.get("window");
    const isFromLeft = from < edgeWidth && to - from > shortestSwipe && isLoggedIn;
    const isFromRight = from > width - edgeWidth && from - to > shortestSwipe && !isMenuOpen;
    // What lies over the screen is closed first.
    if (openLayers.count() > 0) return false;
    if (isFromLeft) open("Portal", { resetToGridAt: Date.now() });
    if (isFromRight) settingChanges.setIsMenuOpen(true);
    return isFromLeft || isFromRight;
  };
}
