import { useSyncExternalStore } from "react";
import { navigationRef } from "./open";

/** Whether there is a screen below the current one. */
export function useCanGoBack(): boolean {
  return useSyncExternalStore(subscribe, canGoBack, canGoBack);
}

const canGoBack = () => navigationRef.isReady() && navigationRef.canGoBack();

function subscribe(listener: () => void): () => void {
  // A screen opened by a link is rendered before the navigator is ready.
  const stops = [navigationRef.addListener("ready", listener), navigationRef.addListener("state", listener)];
  return () => {
    for (const stop of stops) stop();
  };
}
