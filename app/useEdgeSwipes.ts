import { open } from "core/navigation/open";
import { useUser } from "core/session/UserProvider";
import { useSettings } from "core/settings/SettingsProvider";
import { Dimensions } from "react-native";

/** How far from the window's side a swipe may begin. */
export const edgeWidth = 50;
const shortestSwipe = 50;

/** Takes where a sideways swipe began and ended: from the left edge to the portal, from the right one to the menu. */
export function useEdgeSwipes(): (from: number, to: number) => void {
  const { isLoggedIn } = useUser();
  const { isMenuOpen, setIsMenuOpen } = useSettings();
  return (from, to) => {
    // Asked for each time: the window may have been turned or resized.
    const { width } = Dimensions.get("window");
    const isFromLeft = from < edgeWidth && to - from > shortestSwipe;
    const isFromRight = from > width - edgeWidth && from - to > shortestSwipe;
    if (isFromLeft && isLoggedIn) open("Portal", { resetToGridAt: Date.now() });
    if (isFromRight && !isMenuOpen) setIsMenuOpen(true);
  };
}
