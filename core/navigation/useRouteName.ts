import { useSyncExternalStore } from "react";
import { navigationRef } from "./open";

/** The name of the screen on top, once there is one. */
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
