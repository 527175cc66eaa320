import { useSyncExternalStore } from "react";
import { navigationRef } from "./open";

/** Name of the current route; undefined before the first one. */
export function useRouteName(): string | undefined {
  return useSyncExternalStore(subscribe, readName, readName);
}

const readName = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.name : undefined);

function subscribe(listener: () => void): () => void {
  const stops = [navigationRef.addListener("ready", listener), navigationRef.addListener("state", listener)];
  return () => {
    for (const stop of stops) stop();
  };
}
