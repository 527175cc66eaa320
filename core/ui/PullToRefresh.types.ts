import type { ReactElement } from "react";
import type { ScrollViewProps } from "react-native";

export interface PullToRefreshProps {
  onRefresh: () => Promise<unknown>;
  /** Draws the scrolling view, which takes the given properties. */
  children: (
    scrolling: Pick<ScrollViewProps, "refreshControl" | "onScroll" | "scrollEventThrottle">,
  ) => ReactElement;
}
