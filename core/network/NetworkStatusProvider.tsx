/*
 * Passes the module-level network state on to React: the provider keeps the latest snapshot in
 * state, and the hook hands it to components with the functions for reporting and clearing
 * failures.
 */
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from "react";
import {
  clearNetworkFailure,
  getNetworkRuntimeSnapshot,
  type NetworkRuntimeSnapshot,
  reportNetworkFailure,
  subscribeNetworkRuntime,
} from "./networkHealth";

const NetworkStatusContext = createContext<NetworkRuntimeSnapshot | null>(null);

export function NetworkStatusProvider({ children }: PropsWithChildren) {
  const [snapshot, setSnapshot] = useState(getNetworkRuntimeSnapshot);
  // Subscribing calls the listener at once, which catches a change between the first render and
  // this effect. The returned unsubscribe function serves as cleanup.
  useEffect(() => subscribeNetworkRuntime(setSnapshot), []);
  return <NetworkStatusContext value={snapshot}>{children}</NetworkStatusContext>;
}

export function useNetworkStatus() {
  const snapshot = useContext(NetworkStatusContext);
  if (!snapshot) throw new Error("useNetworkStatus must be used within a NetworkStatusProvider");
  return { ...snapshot, reportNetworkFailure, clearNetworkFailure };
}
