import type { ReactElement } from "react";

export interface PullToRefreshProps {
  onRefresh: () => Promise<unknown>;
  /** Draws the scrolling view, which takes the given properties. */
  children: (scrolling: object) => ReactElement;
}
