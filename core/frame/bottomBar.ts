import { createLiveValue, useLiveValue } from "core/liveValue";

/**
 * Height of the tab bar below the screens; undefined while there is none. Its component loads later than the screen
 * frame.
 */
export const bottomBar = createLiveValue<number>();

/** Space that screens leave for the tab bar, without the safe area. */
export const useBottomBarHeight = (): number => useLiveValue(bottomBar) ?? 0;
