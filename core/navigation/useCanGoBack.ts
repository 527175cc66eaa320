import { useSyncExternalStore } from "react";
import { navigationRef } from "./open";

/** Whether another screen lies beneath the present one. */
export function useCanGoBack(): boolean {
  return useSyncExternalStore(subscribe, canGoBack, canGoBack);
}

const canGoBack = () => navigationRef.isReady() && navigationRef.canGoBack();

function subscribe(listener: () => void): () => void {
  // A link's screen is drawn before the navigator knows what lies beneath it.
  const stops = [navigationRef.addListener("ready", listener), navigationRef.addListener("state", listener)];
  return () => {
    for (const stop of stops) stop();
  };
}
