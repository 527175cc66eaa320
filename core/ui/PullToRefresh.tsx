/*
 * Supplies the system's refresh control to the scroll view that `children` renders, and shows it
 * as busy until the promise of `onRefresh` settles.
 */
import { useState } from "react";
import { RefreshControl } from "react-native";
import type { PullToRefreshProps } from "./PullToRefresh.types";
import { useTheme } from "./useTheme";

/** Pull-to-refresh for a scroll view. */
export function PullToRefresh({ onRefresh, children }: PullToRefreshProps) {
  const { colors } = useTheme();
  const [isRefreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    // The content shows the error itself.
    const end = () => setRefreshing(false);
    // Handling both outcomes ends the spinner after a failure, too, and leaves no unhandled
    // rejection.
    onRefresh().then(end, end);
  };
  return children({
    refreshControl: (
      <RefreshControl
        refreshing={isRefreshing}
        onRefresh={refresh}
        tintColor={colors.accent}
        colors={[colors.accent]}
      />
    ),
  });
}
