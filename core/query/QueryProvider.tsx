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
    // Another browser tab has changed the shared storage.
    const stopWatchingTabs = watchOtherTabs(() => queryClient.invalidateQueries({ queryKey: ["stored"] }));
    const stopFollowing = FEATURE_FLAGS.queryLayer ? followDevice() : undefined;
    return () => {
      stopWatchingTabs();
      stopFollowing?.();
    };
  }, []);
  return <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>;
}

/** Pauses queries while the device is offline, and polling while the app is in the background. */
function followDevice(): () => void {
  // Replaces TanStack Query's own listener, which would pause whenever a browser reports no internet connection.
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
