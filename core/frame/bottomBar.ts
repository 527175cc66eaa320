import { createLiveValue, useLiveValue } from "core/liveValue";

/** How high the bar is that lies below the screens; nothing while there is none. Its own code comes later than the frame's. */
export const bottomBar = createLiveValue<number>();

/** The room that screens leave for it. What the phone keeps free at its edge is not counted in. */
export const useBottomBarHeight = (): number => useLiveValue(bottomBar) ?? 0;
