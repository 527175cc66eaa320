import type { ReactElement } from "react";
import type { ScrollViewProps } from "react-native";

export interface PullToRefreshProps {
  onRefresh: () => Promise<unknown>;
  /** Renders the scroll view, which must take the given props. */
  children: (
    scrolling: Pick<ScrollViewProps, "refreshControl" | "onScroll" | "scrollEventThrottle">,
  ) => ReactElement;
}
