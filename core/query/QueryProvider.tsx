import { focusManager, onlineManager, QueryClientProvider } from "@tanstack/react-query";
import { updateNetworkConnectivity } from "core/network/networkHealth";
import { migrateToFastStore } from "core/storage/migrateToFastStore";
import { watchAppState } from "platform/appState";
import { watchOtherTabs } from "platform/otherTabs";
import { watchConnectivity } from "platform/reachability";
import { type PropsWithChildren, useEffect } from "react";
import { Platform } from "react-native";
import { FEATURE_FLAGS } from "./featureFlags";
import { queryClient } from "./queryClient";

export function QueryProvider({ children }: PropsWithChildren) {
  useEffect(() => {
    void migrateToFastStore();
    // Another tab of this browser has changed what they share.
    const stopWatchingTabs = watchOtherTabs(() => queryClient.invalidateQueries({ queryKey: ["stored"] }));
    const stopFollowing = FEATURE_FLAGS.queryLayer ? followDevice() : undefined;
    return () => {
      stopWatchingTabs();
      stopFollowing?.();
    };
  }, []);
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}

/** Readings wait while the device is offline, and repeated ones while the app is out of sight. */
function followDevice(): () => void {
  // Takes the place of the cache's own watch, which would call a browser without internet offline.
  onlineManager.setEventListener((setOnline) =>
    watchConnectivity((connectivity) => {
      setOnline(connectivity.isConnected && connectivity.isInternetReachable !== false);
      updateNetworkConnectivity(connectivity);
    }),
  );
  const stopWatchingApp =
    Platform.OS === "web" ? () => {} : watchAppState((state) => focusManager.setFocused(state === "active"));
  return () => {
    onlineManager.setEventListener(() => undefined);
    stopWatchingApp();
  };
}
